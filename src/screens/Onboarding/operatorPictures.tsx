import { StyleSheet } from 'react-native';
import { useTestProps } from 'src/platform/accessibility';
import { Image, type ImageProps } from 'src/platform/image';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

interface OperatorLogoProps extends Pick<ImageProps, 'style' | 'contentPosition' | 'testID'> {
  url?: string;
}

/**
 * Shows the operator's logo. Without an address, the space of the logo stays empty, so that nothing below it moves when
 * the logo appears.
 */
export function OperatorLogo({ url, testID, ...imageProps }: OperatorLogoProps) {
  const testProps = useTestProps();
  return <Image {...imageProps} {...testProps(testID)} source={url ? { uri: url } : null} contentFit="contain" />;
}

/** All start-up screens use this size. Each one fades into the next, and the logo must not move. */
export const startUpLogoSize = { width: widthPercentageToDP(181, 272), height: heightPercentageToDP(36, 54) };

interface BackgroundPictureProps extends Pick<ImageProps, 'onLoadEnd'> {
  url?: string;
}

/** Fills its parent view. */
export const BackgroundPicture = ({ url, onLoadEnd }: BackgroundPictureProps) =>
  url ? <Image source={{ uri: url }} contentFit="cover" onLoadEnd={onLoadEnd} style={StyleSheet.absoluteFill} /> : null;
