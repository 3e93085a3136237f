import { type ReactNode, type Ref, type RefObject, useMemo, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { tvRemote } from 'src/platform/tvRemote';
import { useGridScroll } from '../grid/useGridScroll';
import { VirtualizedGrid } from '../grid/VirtualizedGrid';
import { createProgramsGrid, type GuidePrograms } from '../model/createProgramsGrid';
import type { GuideProgram } from '../model/gridCells';
import { convertTimeToOffset } from '../model/timeOffsets';
import { CellSelectionProvider } from './CellSelection';
import { ChannelList } from './ChannelList';
import type { NeedProgramsForChannels } from './DataRequester';
import type { RenderContent } from './GridCells';
import { GridTurnsProvider } from './GridTurns';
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
  /** The name of the grid for screen readers. */
  label?: string;
  style?: ViewStyle;
  /** Read once, when the grid mounts. Later changes have no effect. */
  config: Partial<GridConfig>;
  channels: readonly Channel[];
  /** By channel id. A channel without a list is still loading; one with an empty list has no programmes. */
  programs: GuidePrograms;
  /**
   * The time at which the grid begins. After a change, the cells stay in place until `programs` changes as well,
   * because the programmes of the new day arrive later.
   */
  startTime: number;
  /** How many hours the grid contains. The default is the value in `config`. */
  hoursCount?: number;
  /** Despite its name, not an hour, but the time at which prime time begins, in milliseconds since the epoch. */
  primeTimeHour?: number;
  horizontalScrollEnabled?: boolean;
  verticalScrollEnabled?: boolean;
  isActive?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  onHorizontalScroll?: (offset: number) => void;
  onVerticalScroll?: (offset: number) => void;
  /** Called when a programme is pressed. Without this function, the content of the cells must handle presses itself. */
  onProgramSelected?: (program: GuideProgram) => void;
  /** Called for the select key of a television's remote control. */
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
  renderMissingDataCell: RenderContent;
  renderLoadingRow: RenderContent;
  renderNoDataRow: RenderContent;
  renderNowLine?: () => ReactNode;
  renderNowMarker?: RenderMarker;
  renderPrimeTimeMarker?: RenderMarker;
}

/**
 * A scrolling table of programmes: one row for each channel, with the time running from left to right. The screen that
 * uses it renders the content of all cells.
 */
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

  // Remembers the start time that belongs to `programs`. When the user chooses another day, `startTime` changes before
  // the new programmes have loaded, but the old ones must stay where they are.
  const programsStart = useRef({ programs, startTime });
  if (programsStart.current.programs !== programs) programsStart.current = { programs, startTime };
  // The cells are created again when the list of channels changes, but not when a channel only gets a star or another
  // name.
  const channelIds = channels.map(({ id }) => id).join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: `channelIds` represents the channels.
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
  const overscanOnTv = props.config.renderAheadOffsetHorizontal ?? config.tvHorizontalScrollAmount;
  const overscan = {
    x: tvRemote.isTv ? overscanOnTv : config.renderAheadOffsetHorizontal,
    y: config.renderAheadOffsetVertical,
  };
  const { requester, onRowsRendered } = useDataRequester({ ...props, config, data, isActive, scroll });
  const { x, y } = scroll;
  const { xNowOffset, showNowMarker } = useNowOffset(startTime, config);
  useScrollReport(x, onHorizontalScroll, requester);
  useScrollReport(y, onVerticalScroll, requester);
  const { scrollByTime } = useGridHandle({ ref: props.ref, config, scroll, startTime, channels, data });
  const preferredId = useTvRemote({ ...props, config, scroll, isActive, scrollByTime });

  const renderCell = useRenderCell({ ...props, config, scroll, requester, preferredId });
  const rowStyle = useMemo(() => ({ height: config.rowHeight, backgroundColor: config.skeletonCellsColor }), [config]);
  return (
    <GridTurnsProvider scroll={scroll} pitch={pitch} channels={channels} data={data} layouts={layouts}>
      <GestureDetector gesture={scroll.gesture}>
        <View
          ref={scroll.view}
          collapsable={false}
          tabIndex={0}
          role="group"
          aria-label={props.label}
          style={[styles.grid, props.style]}
        >
          {/* The first child, so that the Tab key reaches the corner before the many cells. */}
          <View style={[styles.corner, { width: channelWidth, height: timebarHeight }]}>
            {props.renderTopLeftAccessoryView?.()}
          </View>
          <View
            style={[
              styles.cells,
              { marginTop: timebarHeight, marginLeft: channelWidth, backgroundColor: config.paddingColor },
            ]}
          >
            <VirtualizedGrid
              scroll={scroll}
              overscan={overscan}
              onRowsRendered={props.needProgramsForChannels && onRowsRendered}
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
        </View>
      </GestureDetector>
    </GridTurnsProvider>
  );
}

const styles = StyleSheet.create({
  grid: { flex: 1, overflow: 'hidden' },
  cells: { flex: 1 },
  corner: { zIndex: 1, position: 'absolute', top: 0, left: 0 },
});
