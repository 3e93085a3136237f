import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { StyledText } from 'src/components/text/StyledText';
import { Image, type ImageStyle } from 'src/platform/image';

interface ChannelLogoProps {
  logo?: string;
  name?: string;
  logoStyle: StyleProp<ImageStyle>;
  nameStyle: StyleProp<TextStyle>;
}

/** A channel's logo, or its name if there is no logo or it can't be loaded. */
export function ChannelLogo({ logo, name, logoStyle, nameStyle }: ChannelLogoProps) {
  // The address of the logo that couldn't be loaded. A flag isn't enough: lists reuse this component for other
  // channels, and their logos must still be tried.
  const [failedLogo, setFailedLogo] = useState('');
  if (!logo || logo === failedLogo) {
    return (
      <StyledText center numberOfLines={2} style={nameStyle}>
        {name}
      </StyledText>
    );
  }
  return (
    <Image
      source={logo}
      contentFit="contain"
      recyclingKey={logo}
      onError={() => setFailedLogo(logo)}
      style={logoStyle}
    />
  );
}
