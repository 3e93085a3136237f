import { StyleSheet, View } from 'react-native';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { useTestProps } from 'src/platform/accessibility';
import { Image } from 'src/platform/image';
import { landscapeAspectRatio } from 'src/platform/screen/scaling';

const { PLAYER } = APPIUM_KEYS;

interface ChannelLineProps {
  color?: string;
  logoUrl?: string;
  number?: number | string;
  name?: string;
}

export function ChannelLine({ color, logoUrl, number, name }: ChannelLineProps) {
  const testProps = useTestProps();
  return (
    <View style={styles.line}>
      {number !== undefined && (
        <StyledText {...testProps(PLAYER.CHANNEL_NUMBER)} numberOfLines={1} style={[styles.number, { color }]}>
          {number}
        </StyledText>
      )}
      {logoUrl ? (
        <Logo url={logoUrl} channel={name} />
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

function Logo({ url, channel }: { url: string; channel?: string }) {
  const testProps = useTestProps();
  const aspectRatio = useImageAspectRatio(url) || landscapeAspectRatio;
  return (
    <Image
      accessible
      {...testProps(PLAYER.CHANNEL_LOGO, channel)}
      source={url}
      contentFit="contain"
      style={[styles.logo, { aspectRatio }]}
    />
  );
}

const styles = StyleSheet.create({
  line: { height: 32, marginBottom: 8, flexDirection: 'row', alignItems: 'center', gap: 8, pointerEvents: 'none' },
  number: { fontFamily: Fonts.main.regular, fontSize: 14 },
  name: { flexShrink: 1, color: 'white', fontFamily: Fonts.main.bold, fontSize: 14 },
  logo: { height: 24 },
});
