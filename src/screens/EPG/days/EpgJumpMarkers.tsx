import { type RefObject, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { moveReaderFocus } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { ticker$ } from 'src/services/time/ticker';
import type { GridConfig } from '../engine/gridConfig';
import { scrollPositionToTime } from '../engine/scrollPositionToTime';
import { ArrowDirection } from './arrowDirection';
import { EpgJumpPrimeTimeMarker, EpgJumpToDayMarker, EpgNowJumpMarker } from './JumpMarkerShapes';
import { type JumpTarget, jumpMarkers } from './jumpMarkers';

const NOW_STEP_MS = 30_000;

interface EpgJumpMarkersProps {
  config: Pick<GridConfig, 'hourWidth' | 'channelWidth' | 'timebarHeight'>;
  visible?: boolean;
  scrollPos: number;
  /** The start of the day in the guide, in local time. */
  selectedDate: number;
  prevDateLabel: string;
  nextDateLabel: string;
  /** The hour at which prime time begins, by the device's clock. */
  primeTime: number;
  /** The button with the day. It gets the focus after a press on a marker, because that marker then disappears. */
  dayButton: RefObject<View | null>;
  onPressNextDateJumpMarker: () => void;
  onPressPrevDateJumpMarker: () => void;
  onPressNowJumpMarker: () => void;
  onPressPrimeTimeJumpMarker: () => void;
}

/** The buttons at both ends of the time bar that lead to another day, to the current time or to prime time. */
export function EpgJumpMarkers({ visible = true, config, scrollPos, selectedDate, ...props }: EpgJumpMarkersProps) {
  const { hourWidth, channelWidth, timebarHeight } = config;
  const { width } = useWindowDimensions();
  const [nowMs, setNowMs] = useState(Date.now);
  useEffect(() => {
    const ticker = ticker$(NOW_STEP_MS).subscribe(() => setNowMs(Date.now()));
    return () => ticker.unsubscribe();
  }, []);
  if (!visible) return null;

  const timeAt = (offset: number) => scrollPositionToTime(selectedDate, offset / hourWidth);
  const { left, right } = jumpMarkers({
    nowMs,
    dayStartMs: selectedDate,
    leftMs: timeAt(scrollPos),
    rightMs: timeAt(scrollPos + width - channelWidth),
    primeTime: props.primeTime,
  });
  const jump = (go: () => void) => () => {
    go();
    keyboardFocus.moveTo(props.dayButton.current);
    moveReaderFocus(props.dayButton.current);
  };
  const markerTo = (target: JumpTarget | undefined, direction: ArrowDirection) => {
    switch (target) {
      case 'previousDay':
        return (
          <EpgJumpToDayMarker dateLabel={props.prevDateLabel} onPressMarker={jump(props.onPressPrevDateJumpMarker)} />
        );
      case 'nextDay':
        return (
          <EpgJumpToDayMarker
            dateLabel={props.nextDateLabel}
            direction={direction}
            onPressMarker={jump(props.onPressNextDateJumpMarker)}
          />
        );
      case 'now':
        return <EpgNowJumpMarker direction={direction} onPressMarker={jump(props.onPressNowJumpMarker)} />;
      case 'primeTime':
        return (
          <EpgJumpPrimeTimeMarker
            primeTime={props.primeTime}
            direction={direction}
            onPressMarker={jump(props.onPressPrimeTimeJumpMarker)}
          />
        );
      default:
        return null;
    }
  };
  return (
    <>
      <View style={[styles.slot, { left: 2 + channelWidth, height: timebarHeight }]}>
        {markerTo(left, ArrowDirection.LEFT)}
      </View>
      <View style={[styles.slot, { right: 2, height: timebarHeight }]}>{markerTo(right, ArrowDirection.RIGHT)}</View>
    </>
  );
}

const styles = StyleSheet.create({
  slot: { position: 'absolute', top: 0, justifyContent: 'center', alignItems: 'center' },
});
