import { StyleSheet } from 'react-native';
import { useIdentify } from 'src/platform/assistance';
import { Image, type ImageProps } from 'src/platform/picture';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

interface OperatorLogoProps extends Pick<ImageProps, 'style' | 'contentPosition' | 'testID'> {
  address?: string;
}

/**
 * Shows the operator's logo. Without an address, the space of the logo stays empty, so that nothing below it moves when
 * the logo appears.
 */
export function OperatorLogo({ address, testID, ...imageProps }: OperatorLogoProps) {
  const identity = useIdentify()(testID);
  return <Image {...imageProps} {...identity} source={address ? { uri: address } : null} contentFit="contain" />;
}

/** All start-up screens use this size. Each one fades into the next, and the logo must not move. */
export const startUpLogoSize = { width: widthPercentageToDP(181, 272), height: heightPercentageToDP(36, 54) };

interface BackgroundPictureProps extends Pick<ImageProps, 'onLoadEnd'> {
  address?: string;
}

/** Fills its parent view. */
export const BackgroundPicture = ({ address, onLoadEnd }: BackgroundPictureProps) =>
  address ? (
    <Image source={{ uri: address }} contentFit="cover" onLoadEnd={onLoadEnd} style={StyleSheet.absoluteFill} />
  ) : null;
