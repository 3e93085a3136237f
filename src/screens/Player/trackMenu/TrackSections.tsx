import { type ReactNode, useId } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { isAudioTrackSelected, isTextTrackSelected } from './isTrackSelected';
import { TrackRow } from './TrackRow';
import type { TrackMenuProps } from './trackMenuProps';

const SCREEN_AUDIO_SUBTITLES_AUDIO_LANGUAGE = 'SCREEN_AUDIO_SUBTITLES_AUDIO_LANGUAGE';
const SCREEN_SETTINGS_SUBTITLES_LANGUAGE = 'SCREEN_SETTINGS_SUBTITLES_LANGUAGE';

interface TrackSectionsProps extends Omit<TrackMenuProps, 'isVisible' | 'onClose'> {
  columnStyle: StyleProp<ViewStyle>;
}

/** The audio tracks and, beside them, the subtitles. */
export function TrackSections({
  audioTracks = [],
  textTracks = [],
  selectedAudioTrack,
  selectedTextTrack,
  onAudioTrackPress,
  onTextTrackPress,
  bodyColor,
  columnStyle,
}: TrackSectionsProps) {
  const id = useId();
  const column = (title: string, rows: ReactNode) => (
    <ScrollView
      role="radiogroup"
      aria-labelledby={`${id}${title}`}
      style={columnStyle}
      showsVerticalScrollIndicator={false}
      bounces={false}
    >
      <StyledText nativeID={`${id}${title}`} role="heading" style={[styles.title, { color: bodyColor }]}>
        <LocalizedText textKey={title} />
      </StyledText>
      {rows}
    </ScrollView>
  );
  return (
    <>
      {column(
        SCREEN_AUDIO_SUBTITLES_AUDIO_LANGUAGE,
        audioTracks.map((track) => (
          <TrackRow
            key={track.index ?? track.id}
            isAudio
            track={track}
            isSelected={isAudioTrackSelected(track, selectedAudioTrack)}
            bodyColor={bodyColor}
            onPress={onAudioTrackPress}
          />
        )),
      )}
      {column(
        SCREEN_SETTINGS_SUBTITLES_LANGUAGE,
        textTracks.map((track) => (
          <TrackRow
            key={track.index ?? track.id ?? 'off'}
            isAudio={false}
            track={track}
            isSelected={isTextTrackSelected(track, selectedTextTrack, textTracks.length)}
            bodyColor={bodyColor}
            onPress={onTextTrackPress}
          />
        )),
      )}
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 8, fontFamily: Fonts.main.bold, fontSize: isTablet ? 20 : widthPercentageToDP(20) },
});
