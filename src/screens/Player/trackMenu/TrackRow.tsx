import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { CheckIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { lightGrey } from 'src/config/colors';
import { option } from 'src/platform/accessibility';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { getCorrectTitle } from '../kit/tracks/getCorrectTitle';
import type { MediaTrack } from '../kit/tracks/types';

const { AUDIO_TRACK, SUBTITLE } = APPIUM_KEYS.AUDIO_AND_SUBTITLES;

interface TrackRowProps {
  track: MediaTrack;
  isAudio: boolean;
  isSelected: boolean;
  bodyColor?: string;
  onPress: (track: MediaTrack) => void;
}

export function TrackRow({ track, isAudio, isSelected, bodyColor, onPress }: TrackRowProps) {
  const { width, height } = useWindowDimensions();
  // The player is always in landscape, except in a browser window in portrait. There the columns are narrow, and the
  // text needs more lines.
  const maxLines = isTablet || height > width ? undefined : 2;
  const testID = `${isAudio ? AUDIO_TRACK : SUBTITLE}${track.language ?? 'off'}`;
  return (
    <Pressable
      {...option(isSelected)}
      testID={isTablet ? testID : undefined}
      onPress={() => onPress(track)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <StyledText numberOfLines={maxLines} style={[styles.text, isSelected && styles.selected]}>
        <LocalizedText textKey={getCorrectTitle(track.title, track.language, isAudio) ?? ''} />
      </StyledText>
      {isSelected && <CheckIcon fill={bodyColor} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: isTablet ? 48 : widthPercentageToDP(48), flexDirection: 'row', alignItems: 'center', gap: 8 },
  pressed: isTablet ? { backgroundColor: lightGrey(0.1) } : { opacity: 0.5 },
  text: {
    flex: 1,
    color: lightGrey(isTablet ? 0.5 : 0.7),
    fontFamily: Fonts.main.regular,
    fontSize: isTablet ? 16 : widthPercentageToDP(16),
  },
  selected: { color: lightGrey() },
});
