import { StyleSheet, View } from 'react-native';

/**
 * Enlarges the touch area of the small button that contains this view, without moving anything. It replaces `hitSlop`,
 * which doesn't work in browsers.
 */
export const HitSlop = () => <View style={styles.area} />;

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
