import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { whiteTransparent } from 'src/config/colors';
import { convertHMS } from 'src/services/time/convertHMS';
import { unblockPin } from 'src/store/user/actions';
import { selectPinState } from 'src/store/user/selectors';
import { startCountdown } from './startCountdown';

/**
 * Shows the time until the PIN can be entered again, and lifts the lock when that time is over. If the dialog is closed
 * then, the lock is lifted when the dialog is opened again.
 */
export function PinTimer() {
  const dispatch = useDispatch();
  const { blockedUntil } = useSelector(selectPinState);
  const [seconds, setSeconds] = useState(0);
  useEffect(
    () => startCountdown(blockedUntil ?? 0, { onSeconds: setSeconds, onEnd: () => dispatch(unblockPin()) }),
    [blockedUntil, dispatch],
  );
  return (
    <StyledText role="timer" center numberOfLines={1} style={styles.time}>
      {convertHMS(seconds, true)}
    </StyledText>
  );
}

const styles = StyleSheet.create({
  time: { fontFamily: Fonts.main.bold, fontSize: 64, color: whiteTransparent(1), fontVariant: ['tabular-nums'] },
});
