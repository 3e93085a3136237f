import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { ChannelLogo } from 'src/components/provider/ChannelLogo';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import type { PageStyling } from 'src/config/types';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ChannelMetadata } from 'src/services/content/types';
import { selectChannelLogoById } from 'src/store/stripe/selectors';

interface ChannelCardProps {
  item: ChannelMetadata;
  pageStyle?: PageStyling;
}

/** A channel's logo, or its name where there is none, and its number. */
export function ChannelCard({ item, pageStyle }: ChannelCardProps) {
  const logo = useSelector(selectChannelLogoById(item.id));
  const color = pageStyle?.bodyColor;
  return (
    <>
      <ChannelLogo logo={logo} name={item.title} logoStyle={styles.logo} nameStyle={[styles.title, { color }]} />
      <StyledText maxFontSizeMultiplier={MAX_NUMBER_SCALE} style={[styles.number, { color }]}>
        {item.channel_no}
      </StyledText>
    </>
  );
}

/** Larger letters would cover the logo. */
const MAX_NUMBER_SCALE = 1.5;

const text = { fontFamily: Fonts.main.bold, fontSize: 12, lineHeight: 16 } as const;

const styles = StyleSheet.create({
  logo: { width: widthPercentageToDP(40, 68), aspectRatio: isTablet ? 68 / 42 : 40 / 27 },
  title: { ...text, marginHorizontal: 8 },
  number: { ...text, position: 'absolute', top: 8, left: 8 },
});
