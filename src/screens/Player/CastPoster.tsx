import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { placeHolderPortrait } from 'src/components/images/Images';
import { BaseTileImage } from 'src/components/tiles/images/BaseTileImage';
import { useCastState } from 'src/platform/cast';
import { selectCastItem } from 'src/store/player/selectors';

/** Shows the item's picture in place of the video while a receiver plays it. */
export function CastPoster() {
  const picture = useSelector(selectCastItem)?.images?.gallery_16_9;
  const isConnected = useCastState() === 'CONNECTED';
  if (!picture || !isConnected) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <BaseTileImage source={picture} style={styles.picture} resizeMode="cover" placeHolder={placeHolderPortrait} />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
