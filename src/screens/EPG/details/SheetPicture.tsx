import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { DetailPageImage } from 'src/components/hero/DetailPageImage';
import { hexColorToRGBA } from 'src/config/colors';
import { linearGradient } from 'src/platform/gradient';
import { Image } from 'src/platform/image';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useIsShortWindow } from 'src/platform/screen/useIsShortWindow';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById } from 'src/store/stripe/selectors';

interface SheetPictureProps {
  details?: ContentMetadata;
  channelId?: string;
  backgroundColor?: string;
}

export function SheetPicture({ details, channelId, backgroundColor }: SheetPictureProps) {
  const logo = useSelector(selectChannelLogoById(channelId));
  const isShort = useIsShortWindow();
  const dark = hexColorToRGBA(backgroundColor, 0.9);
  const clear = hexColorToRGBA(backgroundColor, 0);
  return (
    <View style={[styles.frame, isShort && styles.shortFrame]}>
      <DetailPageImage item={details} hasGradient={false} rootStyle={styles.picture} />
      {/* The first gradient darkens the upper right corner behind the logo, the second one the lower edge. */}
      <View style={[StyleSheet.absoluteFill, linearGradient(`249.4deg, ${dark}, ${clear} 47%`)]} />
      <View style={[StyleSheet.absoluteFill, linearGradient(`0deg, ${dark}, ${clear} 30%`)]} />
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
  shortFrame: { maxWidth: 240, alignSelf: 'center' },
  picture: { width: '100%' },
  logo: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: widthPercentageToDP(16, 20),
    aspectRatio: isTablet ? 68 / 42 : 40 / 27,
  },
});
