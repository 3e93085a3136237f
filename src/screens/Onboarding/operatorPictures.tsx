import { Image, type ImageProps } from 'expo-image';
import { StyleSheet } from 'react-native';

interface OperatorLogoProps extends Pick<ImageProps, 'style' | 'contentPosition' | 'testID'> {
  address?: string;
}

/** Without an address the logo's place stays free, so that nothing below it moves. */
export const OperatorLogo = ({ address, testID, ...imageProps }: OperatorLogoProps) => (
  <Image
    {...imageProps}
    source={address ? { uri: address } : null}
    contentFit="contain"
    testID={testID}
    accessibilityLabel={testID}
  />
);

interface BackgroundPictureProps extends Pick<ImageProps, 'onLoadEnd'> {
  address?: string;
}

/** Fills the view that it stands in. */
export const BackgroundPicture = ({ address, onLoadEnd }: BackgroundPictureProps) =>
  address ? (
    <Image source={{ uri: address }} contentFit="cover" onLoadEnd={onLoadEnd} style={StyleSheet.absoluteFill} />
  ) : null;
