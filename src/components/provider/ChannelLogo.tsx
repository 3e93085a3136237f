import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { StyledText } from 'src/components/text/StyledText';
import { Image, type ImageStyle } from 'src/platform/picture';

interface ChannelLogoProps {
  logo?: string;
  name?: string;
  logoStyle: StyleProp<ImageStyle>;
  nameStyle: StyleProp<TextStyle>;
}

/** A channel's logo, or its name where there is none to see. */
export function ChannelLogo({ logo, name, logoStyle, nameStyle }: ChannelLogoProps) {
  // Lists show one channel after another in the same component.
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
