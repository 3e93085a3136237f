import { StyleSheet, View } from 'react-native';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { Image } from 'src/platform/picture';
import { landscapeAspectRatio } from 'src/platform/screen/scaling';

const { PLAYER } = APPIUM_KEYS;

interface ChannelLineProps {
  color?: string;
  logoUrl?: string;
  number?: number | string;
  name?: string;
}

export function ChannelLine({ color, logoUrl, number, name }: ChannelLineProps) {
  return (
    <View style={styles.line}>
      {number !== undefined && (
        <StyledText
          testID={PLAYER.CHANNEL_NUMBER}
          accessibilityLabel={PLAYER.CHANNEL_NUMBER}
          numberOfLines={1}
          style={[styles.number, { color }]}
        >
          {number}
        </StyledText>
      )}
      {logoUrl ? (
        <Logo url={logoUrl} />
      ) : (
        name && (
          <StyledText numberOfLines={1} style={styles.name}>
            {name}
          </StyledText>
        )
      )}
    </View>
  );
}

function Logo({ url }: { url: string }) {
  const aspectRatio = useImageAspectRatio(url) || landscapeAspectRatio;
  return (
    <Image
      testID={PLAYER.CHANNEL_LOGO}
      accessibilityLabel={PLAYER.CHANNEL_LOGO}
      source={url}
      contentFit="contain"
      style={[styles.logo, { aspectRatio }]}
    />
  );
}

const styles = StyleSheet.create({
  line: { height: 32, marginBottom: 8, flexDirection: 'row', alignItems: 'center', gap: 8, pointerEvents: 'none' },
  number: { fontSize: 14 },
  name: { flexShrink: 1, color: 'white', fontFamily: Fonts.main.bold, fontSize: 14 },
  logo: { height: 24 },
});
