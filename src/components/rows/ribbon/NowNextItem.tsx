/*
 * Connects a channel's record to its touchable tile. The programmes to show are worked out once
 * here and go both to the label and to the tile, so that what a screen reader says matches what is
 * visible.
 */
import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';
import { nowNextName } from 'src/components/tiles/nowNext/nowNextName';
import { ProgramNowNextRibbon } from 'src/components/tiles/nowNext/ProgramNowNextRibbon';
import { useShownPrograms } from 'src/components/tiles/nowNext/useShownPrograms';
import type { NowNextData } from 'src/services/content/types';
import { selectChannelById } from 'src/store/stripe/selectors';
import { RibbonTouchable } from './RibbonTouchable';

/**
 * The label and children are left out because the component sets them itself.
 */
interface NowNextItemProps extends Omit<ComponentProps<typeof RibbonTouchable>, 'label' | 'children'> {
  record: NowNextData;
  tile: Omit<ComponentProps<typeof ProgramNowNextRibbon>, 'channelId' | 'shown'>;
}

/** A channel's tile. Its name for screen readers changes with the current programme. */
export function NowNextItem({ record, tile, ...touchable }: NowNextItemProps) {
  const shown = useShownPrograms(record);
  // The channel may not be in the store, in which case the name is made without its title.
  const channel = useSelector(selectChannelById(record.channel_id));
  return (
    <RibbonTouchable {...touchable} label={nowNextName(shown, channel?.title)}>
      <ProgramNowNextRibbon {...tile} channelId={record.channel_id} shown={shown} />
    </RibbonTouchable>
  );
}
