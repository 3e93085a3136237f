import { type SharedValue, useDerivedValue } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { osName } from 'src/platform/os';
import { secondsToTime } from 'src/services/time/secondsToTime';
import { selectPlayerSetting } from 'src/store/config/selectors';
import { elapsedTime, type PositionInputs, remainingTime } from './positionTimes';

/** All values are in seconds. Points in time are given in seconds since the epoch. */
interface PositionTrackProps {
  sliderValue: SharedValue<number>;
  minSliderValue?: number;
  maxSliderValue?: number;
  timeShiftDuration?: number;
  pausedStartTimestamp?: number;
  startTimeStamp?: number;
  endTimeStamp?: number;
  videoDuration?: number;
  isStartOver?: boolean;
  /** Whether a start-over stream begins some time before the programme. */
  needsPrepadding?: boolean;
}

/**
 * Returns the elapsed and the remaining time, which are shown at the two ends of the slider. They are shared values, so
 * they follow a drag without a new render of the player.
 */
export function usePositionTrack({
  sliderValue,
  minSliderValue = 0,
  maxSliderValue = 0,
  timeShiftDuration,
  pausedStartTimestamp,
  startTimeStamp = 0,
  endTimeStamp = 0,
  videoDuration,
  isStartOver = false,
  needsPrepadding = false,
}: PositionTrackProps) {
  const { start_over_pre_padding_time } = useSelector(selectPlayerSetting);
  const inputs: Omit<PositionInputs, 'position'> = {
    os: osName(),
    min: minSliderValue,
    max: maxSliderValue,
    timeShiftDuration,
    pausedSince: pausedStartTimestamp,
    programStart: startTimeStamp,
    programEnd: endTimeStamp,
    videoDuration,
    isStartOver,
    prePadding: isStartOver && needsPrepadding ? (start_over_pre_padding_time ?? 0) / 1000 : 0,
  };
  const elapsedTimeAnimatedText = useDerivedValue(() =>
    secondsToTime(Math.round(elapsedTime({ ...inputs, position: sliderValue.value }, Date.now() / 1000))),
  );
  const remainingTimeAnimatedText = useDerivedValue(() =>
    secondsToTime(Math.round(remainingTime({ ...inputs, position: sliderValue.value }, Date.now() / 1000))),
  );
  return { elapsedTimeAnimatedText, remainingTimeAnimatedText };
}
