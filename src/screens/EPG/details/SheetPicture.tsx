import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { hexColorToRGBA } from 'src/config/colors';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById } from 'src/store/stripe/selectors';

interface SheetPictureProps {
  details?: ContentMetadata;
  channelId?: string;
  backgroundColor?: string;
}

const size = { imageWidth: 1104, imageHeight: 621 };

export function SheetPicture({ details, channelId, backgroundColor }: SheetPictureProps) {
  const logo = useSelector(selectChannelLogoById(channelId));
  const { sizedImage, cover_16_9 } = details?.images ?? {};
  const fade = [hexColorToRGBA(backgroundColor, 0.9), hexColorToRGBA(backgroundColor, 0)] as const;
  return (
    <View style={styles.frame}>
      <Image source={getUrlForImage(sizedImage ?? cover_16_9, size)} contentFit="cover" style={styles.picture} />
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
  picture: { width: '100%', height: '100%' },
  logo: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: widthPercentageToDP(16, 20),
    aspectRatio: isTablet ? 68 / 42 : 40 / 27,
  },
});
