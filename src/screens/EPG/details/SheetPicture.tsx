import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { DetailPageImage } from 'src/components/hero/DetailPageImage';
import { hexColorToRGBA } from 'src/config/colors';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById } from 'src/store/stripe/selectors';

interface SheetPictureProps {
  details?: ContentMetadata;
  channelId?: string;
  backgroundColor?: string;
}

export function SheetPicture({ details, channelId, backgroundColor }: SheetPictureProps) {
  const logo = useSelector(selectChannelLogoById(channelId));
  const fade = [hexColorToRGBA(backgroundColor, 0.9), hexColorToRGBA(backgroundColor, 0)] as const;
  return (
    <View style={styles.frame}>
      <DetailPageImage item={details} hasGradient={false} rootStyle={styles.picture} />
      <LinearGradient colors={fade} start={{ x: 1, y: 0 }} end={{ x: 0.5, y: 1 / 3 }} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={fade} start={{ x: 0, y: 1 }} end={{ x: 0, y: 0.7 }} style={StyleSheet.absoluteFill} />
      {logo ? <Image source={logo} contentFit="contain" style={styles.logo} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    maxWidth: 368,
    aspectRatio: 16 / 9,
    borderRadius: 10,
    overflow: 'hidden',
    boxShadow: '0 3px 4.65px rgba(0, 0, 0, 0.29)',
  },
  picture: { width: '100%' },
  logo: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: widthPercentageToDP(16, 20),
    aspectRatio: isTablet ? 68 / 42 : 40 / 27,
  },
});
