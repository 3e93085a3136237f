import { memo, type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { compositorLayer } from '../grid/compositorLayer';
import { hoursInMilliseconds } from '../model/timeOffsets';
import { EPGAlignment, type GridConfig } from './gridConfig';
import { type MarkerBounds, markerPosition } from './markerPosition';

/**
 * Renders a marker. Its outermost view must get `onMarkerLayout` as its `onLayout`, because the time bar needs the
 * marker's width.
 */
export type RenderMarker = (onMarkerLayout: (event: LayoutChangeEvent) => void) => ReactNode;

interface TimeBarProps {
  config: GridConfig;
  startTime: number;
  x: SharedValue<number>;
  xNowOffset: SharedValue<number>;
  xPrimeTimeOffset: number;
  renderCell: (time: number) => ReactNode;
  renderNowMarker?: RenderMarker;
  renderPrimeTimeMarker?: RenderMarker;
  onNowMarkerPress?: () => void;
  showNowMarker: boolean;
}

/** The hours above the grid, with markers at the current time and at prime time. */
export function TimeBar(props: TimeBarProps) {
  const { config, startTime, x, xNowOffset, xPrimeTimeOffset, renderCell, showNowMarker } = props;
  const { timebarHeight, channelWidth, hoursCount, hourWidth } = config;
  const [barWidth, setBarWidth] = useState(0);
  const [markerWidth, setMarkerWidth] = useState(0);
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: -x.value }] }));
  const primeTime = useDerivedValue(() => xPrimeTimeOffset);

  const { stickyMarker, stickyMarkerPadding, markerToLineAlignment } = config;
  const alignments = {
    [EPGAlignment.start]: markerWidth,
    [EPGAlignment.center]: markerWidth / 2,
    [EPGAlignment.end]: 0,
  };
  const bounds = {
    barWidth,
    markerWidth,
    channelWidth,
    leftAdjustment: alignments[markerToLineAlignment],
    stickyPadding: stickyMarker ? stickyMarkerPadding : undefined,
  };
  const markerProps = {
    x,
    bounds,
    onPress: props.onNowMarkerPress,
    onMarkerLayout: ({ nativeEvent }: LayoutChangeEvent) => setMarkerWidth(nativeEvent.layout.width),
  };

  return (
    <View
      style={[styles.bar, { height: timebarHeight }]}
      onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[compositorLayer, styles.hours, { left: channelWidth }, place]}>
        {Array.from({ length: hoursCount }, (_, hour) => startTime + hoursInMilliseconds(hour)).map((time) => (
          <TimeBarHourCell key={time} time={time} width={hourWidth} renderContent={renderCell} />
        ))}
      </Animated.View>
      <TimeMarker {...markerProps} offset={primeTime} renderMarker={props.renderPrimeTimeMarker} />
      {showNowMarker && <TimeMarker {...markerProps} offset={xNowOffset} renderMarker={props.renderNowMarker} />}
    </View>
  );
}

interface HourCellProps {
  time: number;
  width: number;
  renderContent: (time: number) => ReactNode;
}

const TimeBarHourCell = memo(function TimeBarHourCell({ time, width, renderContent }: HourCellProps) {
  return <View style={{ width, justifyContent: 'center' }}>{renderContent(time)}</View>;
});

interface TimeMarkerProps {
  x: SharedValue<number>;
  /** The distance of the marker's time from the start of the grid. */
  offset: Readonly<SharedValue<number>>;
  bounds: MarkerBounds;
  renderMarker?: RenderMarker;
  onMarkerLayout: (event: LayoutChangeEvent) => void;
  onPress?: () => void;
}

function TimeMarker({ x, offset, bounds, renderMarker, onMarkerLayout, onPress }: TimeMarkerProps) {
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: markerPosition(offset.value - x.value, bounds) }],
  }));
  return (
    <Animated.View style={[compositorLayer, styles.marker, place]}>
      {/* Screen readers can't reach what is inside an accessible element, so only a marker with `onPress` is one. */}
      <Pressable
        accessible={!!onPress}
        tabIndex={onPress ? 0 : -1}
        disabled={!onPress}
        onPress={onPress}
        style={{ marginLeft: -bounds.leftAdjustment }}
      >
        {renderMarker?.(onMarkerLayout)}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  hours: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
  marker: { position: 'absolute', top: 0, left: 0, bottom: 0, justifyContent: 'center' },
});
