import { useCallback, useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { COLOR, whiteTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { convertToObject } from 'src/store/core/convertToObject';
import { selectChannelIds, selectChannels } from 'src/store/stripe/selectors';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { ChannelCell } from './cells/ChannelCell';
import { GapCell } from './cells/GapCell';
import { HourCell } from './cells/HourCell';
import { MissingDataCell } from './cells/MissingDataCell';
import { ProgramCell } from './cells/ProgramCell';
import type { RenderMarker } from './engine/TimeBar';
import { BAR_HEIGHT } from './guideConfig';
import { NowMarkerIcon, PrimeTimeMarkerIcon } from './guideIcons';
import type { GridCell, GuideProgram } from './model/gridCells';
import type { GuideChannel } from './model/guideRecords';
import { liveLink, liveLinkFromRoot } from './model/playLinks';

interface GuideCellsOptions {
  pageStyle: PageStyling;
  setFavorite: (channelId: string, isFavorite: boolean) => void;
  openProgram: (program: GuideProgram) => void;
  openLink: (link: string) => void;
  scrollToNow: () => void;
}

/**
 * Returns the functions that render the content of the grid. They are memoized, because a new function renders all
 * cells again.
 */
export function useGuideCells({ pageStyle, setFavorite, openProgram, openLink, scrollToNow }: GuideCellsOptions) {
  const channelIds = useSelector(selectChannelIds);
  const { items: channels } = useSelector(selectChannels);
  const channelNamed = useCallback((id = '') => convertToObject(channels, 'id')[id]?.title, [channels]);
  const translate = useTranslate();

  const playChannel = useCallback(
    (channelId: string) => {
      TimeTrackingService.startTrackTime(
        EventName.PLAY,
        { type: 'LIVE OTT', info: 'Channel start' },
        NewRelicKPIKeys.PLAY_LIVE_OTT_CHANNEL_START,
      );
      openLink(liveLink(channelId));
    },
    [openLink],
  );
  const renderChannelCell = useCallback(
    (channel: GuideChannel) => (
      <ChannelCell channel={channel} pageStyle={pageStyle} onFavoriteChange={setFavorite} onPlay={playChannel} />
    ),
    [pageStyle, setFavorite, playChannel],
  );
  const renderProgramCell = useCallback(
    (program: GuideProgram, _rowIndex: number, selected: boolean, live: boolean) => (
      <ProgramCell
        program={program}
        channelName={channelNamed(program.channelId)}
        selected={selected}
        live={live}
        handlePress={openProgram}
      />
    ),
    [openProgram, channelNamed],
  );
  const renderMissingDataCell = useCallback(
    (rowIndex: number, _selected: boolean, _live: boolean, { id }: GridCell) => (
      <GapCell
        channelId={channelIds[rowIndex]}
        cellId={id}
        channelName={channelNamed(channelIds[rowIndex])}
        onPress={() => {
          const channelId = channelIds[rowIndex];
          if (channelId) openLink(liveLinkFromRoot(channelId));
        }}
      />
    ),
    [channelIds, channelNamed, openLink],
  );
  const renderNowMarker: RenderMarker = useCallback(
    (onMarkerLayout) => (
      <Pressable
        role="button"
        aria-label={translate('EPG_NOW_JUMPER')}
        style={styles.marker}
        onLayout={onMarkerLayout}
        onPress={scrollToNow}
      >
        <NowMarkerIcon width={16} height={16} fill={COLOR.nowTimeline} />
      </Pressable>
    ),
    [scrollToNow, translate],
  );
  return useMemo(
    () => ({
      renderChannelCell,
      renderProgramCell,
      renderMissingDataCell,
      renderNoDataRow: renderMissingDataCell,
      renderNowMarker,
      ...unchanging,
    }),
    [renderChannelCell, renderProgramCell, renderMissingDataCell, renderNowMarker],
  );
}

const unchanging = {
  renderLoadingRow: () => <MissingDataCell textKey="EPG_LOADING" />,
  renderHourCell: (time: number) => <HourCell time={time} />,
  renderNowLine: () => <View style={styles.nowLine} />,
  renderPrimeTimeMarker: ((onMarkerLayout) => (
    <View style={styles.marker} onLayout={onMarkerLayout}>
      <PrimeTimeMarkerIcon width={14} height={14} fill={COLOR.primary} />
    </View>
  )) satisfies RenderMarker,
};

const styles = StyleSheet.create({
  nowLine: { width: 0, marginTop: BAR_HEIGHT, borderLeftWidth: 1, borderLeftColor: whiteTransparent(0.5) },
  marker: { marginTop: BAR_HEIGHT - 18, justifyContent: 'flex-end' },
});
