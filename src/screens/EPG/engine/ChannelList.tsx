import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { DrawnWindow } from 'src/components/grid/useDrawnWindow';
import type { GridConfig } from './gridConfig';

interface ChannelListProps<Channel> {
  config: GridConfig;
  channels: readonly Channel[];
  drawn: DrawnWindow;
  y: SharedValue<number>;
  renderCell: (channel: Channel) => ReactNode;
  onCellPress?: (channel: Channel) => void;
}

/** The column of channels. It moves with the grid's rows. */
export function ChannelList<Channel extends { id: string }>(props: ChannelListProps<Channel>) {
  const { config, channels, drawn, y, renderCell, onCellPress } = props;
  const { timebarHeight, channelWidth, rowHeight, padding } = config;
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: -y.value }] }));
  return (
    <View style={[styles.column, { top: timebarHeight, width: channelWidth }]}>
      <Animated.View style={[{ height: channels.length * (rowHeight + padding) }, place]}>
        {channels.slice(drawn.firstRow, drawn.lastRow + 1).map((channel, index) => (
          <ChannelCellRenderer
            key={channel.id}
            top={(drawn.firstRow + index) * (rowHeight + padding)}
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
  const style = [styles.cell, { height, transform: [{ translateY: top }] }];
  if (!onCellPress) return <View style={style}>{renderCell(channel)}</View>;
  return (
    <Pressable style={style} onPress={() => onCellPress(channel)}>
      {renderCell(channel)}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  column: { position: 'absolute', left: 0, bottom: 0, overflow: 'hidden' },
  cell: { position: 'absolute', top: 0, left: 0, right: 0, justifyContent: 'center', overflow: 'hidden' },
});
