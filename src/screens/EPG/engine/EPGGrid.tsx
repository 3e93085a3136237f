import { type ReactNode, type Ref, type RefObject, useMemo, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { CellPlane } from 'src/components/grid/CellPlane';
import { useGridScroll } from 'src/components/grid/useGridScroll';
import { tvRemote } from 'src/platform/tvRemote';
import { createProgramsGrid, type GuidePrograms } from '../model/createProgramsGrid';
import type { GuideProgram } from '../model/gridCells';
import { convertTimeToOffset } from '../model/timeOffsets';
import { CellSelectionProvider } from './CellSelection';
import { ChannelList } from './ChannelList';
import type { NeedProgramsForChannels } from './DataRequester';
import { DEFAULT_CONFIG, type GridConfig } from './gridConfig';
import { NowIndicatorLine } from './NowIndicatorLine';
import { type RenderMarker, TimeBar } from './TimeBar';
import { useDataRequester } from './useDataRequester';
import { type EPGGridHandle, useGridHandle } from './useGridHandle';
import { useNowOffset } from './useNowOffset';
import { useRenderCell } from './useRenderCell';
import { useScrollReport } from './useScrollReport';
import { useTvRemote } from './useTvRemote';

interface EPGGridProps<Channel> {
  ref?: Ref<EPGGridHandle>;
  /** What the grid is called, for those who reach it by key and don't see it. */
  label?: string;
  style?: ViewStyle;
  /** Taken once, when the grid is first drawn. */
  config: Partial<GridConfig>;
  channels: readonly Channel[];
  /** By channel id. A channel without a list is still loading; one with an empty list has no programmes. */
  programs: GuidePrograms;
  /** The grid's first instant. It belongs to the next `programs` that come with it or after it. */
  startTime: number;
  /** How many hours it holds; else as many as `config` says. */
  hoursCount?: number;
  /** The instant at which prime time begins. */
  primeTimeHour?: number;
  horizontalScrollEnabled?: boolean;
  verticalScrollEnabled?: boolean;
  isActive?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  onHorizontalScroll?: (offset: number) => void;
  onVerticalScroll?: (offset: number) => void;
  /** Without it, cells leave presses to their content. */
  onProgramSelected?: (program: GuideProgram) => void;
  /** The select key of a television's remote. */
  onProgramPressTV?: (program: GuideProgram) => void;
  /** Whether a television's focus is inside the grid. */
  isGridFocusedRef?: RefObject<boolean>;
  onChannelPress?: (channel: Channel) => void;
  onNowMarkerPress?: () => void;
  needProgramsForChannels?: NeedProgramsForChannels;
  renderTopLeftAccessoryView?: () => ReactNode;
  renderChannelCell: (channel: Channel) => ReactNode;
  renderHourCell: (time: number) => ReactNode;
  renderProgramCell: (program: GuideProgram, rowIndex: number, selected: boolean, live: boolean) => ReactNode;
  renderMissingDataCell: (rowIndex: number, selected: boolean, live: boolean) => ReactNode;
  renderLoadingRow: (rowIndex: number, selected: boolean, live: boolean) => ReactNode;
  renderNoDataRow: (rowIndex: number, selected: boolean, live: boolean) => ReactNode;
  renderNowLine?: () => ReactNode;
  renderNowMarker?: RenderMarker;
  renderPrimeTimeMarker?: RenderMarker;
}

/** Channels by time, with programmes between them. All that is seen of it is drawn by the screen around it. */
export const EPGGrid = <Channel extends { id: string }>(props: EPGGridProps<Channel>) => (
  <CellSelectionProvider>
    <EPGComponent {...props} />
  </CellSelectionProvider>
);

function EPGComponent<Channel extends { id: string }>(props: EPGGridProps<Channel>) {
  const { channels, programs, startTime, isActive = true, onLayout, onHorizontalScroll, onVerticalScroll } = props;
  const [fixedConfig] = useState(() => ({ ...DEFAULT_CONFIG, ...props.config }));
  const { hoursCount = fixedConfig.hoursCount } = props;
  const config = useMemo(() => ({ ...fixedConfig, hoursCount }), [fixedConfig, hoursCount]);
  const { hourWidth, channelWidth, timebarHeight, padding } = config;
  const pitch = config.rowHeight + padding;
  const width = hourWidth * hoursCount;

  // Another day's programmes follow their start time later: until then the old ones stay where they belong.
  const programsStart = useRef({ programs, startTime });
  if (programsStart.current.programs !== programs) programsStart.current = { programs, startTime };
  // A channel's star or name moves no programme.
  const channelIds = channels.map(({ id }) => id).join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the ids stand for the channels.
  const { data, layouts } = useMemo(
    () => createProgramsGrid(channels, programs, programsStart.current.startTime, config),
    [channelIds, programs, config],
  );

  const scroll = useGridScroll({
    content: { width, height: channels.length * pitch },
    frame: { left: channelWidth, top: timebarHeight },
    decelerationRate: config.decelerationRate,
    keyStep: { width: hourWidth / 2, height: pitch },
    isHorizontalEnabled: props.horizontalScrollEnabled ?? !tvRemote.isTv,
    isVerticalEnabled: props.verticalScrollEnabled,
  });
  const aheadOnTv = props.config.renderAheadOffsetHorizontal ?? config.tvHorizontalScrollAmount;
  const ahead = {
    x: tvRemote.isTv ? aheadOnTv : config.renderAheadOffsetHorizontal,
    y: config.renderAheadOffsetVertical,
  };
  const { requester, onRowsDrawn } = useDataRequester({ ...props, config, data, isActive, scroll });
  const { x, y } = scroll;
  const { xNowOffset, showNowMarker } = useNowOffset(startTime, config);
  useScrollReport(x, onHorizontalScroll, requester);
  useScrollReport(y, onVerticalScroll, requester);
  const { scrollByTime } = useGridHandle({ ref: props.ref, config, scroll, startTime, channels, data });
  const preferredId = useTvRemote({ ...props, config, scroll, isActive, scrollByTime });

  const renderCell = useRenderCell({ ...props, config, scroll, requester, preferredId });
  const rowStyle = useMemo(() => ({ height: config.rowHeight, backgroundColor: config.skeletonCellsColor }), [config]);
  return (
    <GestureDetector gesture={scroll.gesture}>
      <View
        ref={scroll.view}
        collapsable={false}
        tabIndex={0}
        role="group"
        aria-label={props.label}
        style={[styles.grid, props.style]}
      >
        <View
          style={[
            styles.cells,
            { marginTop: timebarHeight, marginLeft: channelWidth, backgroundColor: config.paddingColor },
          ]}
        >
          <CellPlane
            scroll={scroll}
            ahead={ahead}
            onRowsDrawn={props.needProgramsForChannels && onRowsDrawn}
            data={data}
            layouts={layouts}
            rowHeight={pitch}
            width={width}
            renderCell={renderCell}
            rowStyle={rowStyle}
            onLayout={onLayout}
          />
        </View>
        {showNowMarker && (
          <NowIndicatorLine
            x={x}
            xNowOffset={xNowOffset}
            channelWidth={channelWidth}
            renderLine={props.renderNowLine}
          />
        )}
        <TimeBar
          config={config}
          startTime={startTime}
          x={x}
          xNowOffset={xNowOffset}
          xPrimeTimeOffset={convertTimeToOffset(startTime, props.primeTimeHour ?? startTime, hourWidth)}
          renderCell={props.renderHourCell}
          renderNowMarker={props.renderNowMarker}
          renderPrimeTimeMarker={props.renderPrimeTimeMarker}
          onNowMarkerPress={props.onNowMarkerPress}
          showNowMarker={showNowMarker}
        />
        <ChannelList
          config={config}
          channels={channels}
          scroll={scroll}
          renderCell={props.renderChannelCell}
          onCellPress={props.onChannelPress}
        />
        <View style={[styles.corner, { width: channelWidth, height: timebarHeight }]}>
          {props.renderTopLeftAccessoryView?.()}
        </View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  grid: { flex: 1, overflow: 'hidden' },
  cells: { flex: 1 },
  corner: { position: 'absolute', top: 0, left: 0 },
});
