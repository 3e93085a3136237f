import { StyleSheet, View } from 'react-native';

/** Makes a small button that it stands in as large as a finger needs, and moves nothing. Browsers know no `hitSlop`. */
export const TouchArea = () => <View style={styles.area} />;

const SIZE = 44;

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: SIZE,
    height: SIZE,
    marginTop: -SIZE / 2,
    marginLeft: -SIZE / 2,
  },
});
