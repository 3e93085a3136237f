import { useEffect, useRef } from 'react';
import type { RecyclingListHandle } from 'src/platform/recyclingList/types';
import { screenWidth } from 'src/platform/screen/scaling';
import { snapInterval } from './calculateSnapOffsets';
import { isScrolledPastEnd } from './isScrolledPastEnd';
import { Ribbon, type RibbonProps } from './Ribbon';

/**
 * A row that can lose tiles while it is visible. When a list gets shorter, Android may leave it scrolled past its new
 * end, so this component scrolls back to the last tile.
 */
export function FavoritesRibbon(props: RibbonProps) {
  const { items = [], moduleStyle } = props;
  const list = useRef<RecyclingListHandle>(null);
  const firstVisible = useRef(0);
  const countBefore = useRef(items.length);
  const count = items.length;
  const interval = snapInterval(moduleStyle);

  useEffect(() => {
    const before = countBefore.current;
    countBefore.current = count;
    const onScreen = Math.round(screenWidth / interval);
    if (count > 0 && isScrolledPastEnd({ before, now: count, firstVisible: firstVisible.current, onScreen })) {
      list.current?.scrollToIndex({ index: count - 1, animated: true });
    }
  }, [count, interval]);

  return (
    <Ribbon
      {...props}
      ref={list}
      forceFlatlist
      onRest={(offset) => {
        firstVisible.current = Math.floor(offset / interval);
      }}
    />
  );
}
