import { memo, type ReactNode, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { compositorLayer } from '../grid/compositorLayer';
import { recycledSlots } from '../grid/recycledSlots';
import type { GridScroll } from '../grid/useGridScroll';
import { useRenderedRows } from '../grid/useRenderedRange';
import type { GridConfig } from './gridConfig';

interface ChannelListProps<Channel> {
  config: GridConfig;
  channels: readonly Channel[];
  scroll: GridScroll;
  renderCell: (channel: Channel) => ReactNode;
  onCellPress?: (channel: Channel) => void;
}

/** The column of channels. It scrolls together with the rows of the grid. */
export function ChannelList<Channel extends { id: string }>(props: ChannelListProps<Channel>) {
  const { config, channels, scroll, renderCell, onCellPress } = props;
  const { timebarHeight, channelWidth, rowHeight, padding } = config;
  const { y } = scroll;
  const pitch = rowHeight + padding;
  const { firstRow, lastRow } = useRenderedRows(scroll, config.renderAheadOffsetVertical, pitch, channels.length);
  const slots = useRef(new Map<number, number>());
  slots.current = recycledSlots(slots.current, firstRow, lastRow);
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: -y.value }] }));
  return (
    <View style={[styles.column, { top: timebarHeight, width: channelWidth }]}>
      <Animated.View style={[compositorLayer, { height: channels.length * pitch }, place]}>
        {channels.slice(firstRow, lastRow + 1).map((channel, index) => (
          <ChannelCellRenderer
            key={slots.current.get(firstRow + index)}
            top={(firstRow + index) * pitch}
            height={rowHeight}
            channel={channel}
            renderCell={renderCell as ChannelCellProps['renderCell']}
            onCellPress={onCellPress as ChannelCellProps['onCellPress']}
          />
        ))}
      </Animated.View>
    </View>
  );
}

interface ChannelCellProps {
  top: number;
  height: number;
  channel: object;
  renderCell: (channel: object) => ReactNode;
  onCellPress?: (channel: object) => void;
}

const ChannelCellRenderer = memo(function ChannelCellRenderer(props: ChannelCellProps) {
  const { top, height, channel, renderCell, onCellPress } = props;
  const style = [styles.cell, { height, top }];
  if (!onCellPress) return <View style={style}>{renderCell(channel)}</View>;
  return (
    <Pressable style={style} onPress={() => onCellPress(channel)}>
      {renderCell(channel)}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  column: { position: 'absolute', left: 0, bottom: 0, overflow: 'hidden' },
  cell: { position: 'absolute', left: 0, right: 0, justifyContent: 'center', overflow: 'hidden' },
});
