import { type RefObject, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { createSkipping } from 'src/components/player/seek/createSkipping';
import { skipIntervals } from 'src/components/player/seek/skipIntervals';
import { initialSkipState, type SkipInputs, skipButtons } from 'src/components/player/seek/skipRules';
import type { RemoteMediaClient } from 'src/platform/cast';
import { useLatest } from 'src/platform/react/useLatest';
import type { VideoHandle } from 'src/platform/video';
import { selectPlayerConfigSetting } from 'src/store/config/selectors';

interface SkippingProps extends Omit<SkipInputs, 'pausedByUser' | 'skipBackInterval' | 'skipForwardInterval'> {
  playerRef: RefObject<VideoHandle | null>;
  setPlayerCurrentTime(seconds: number): void;
  pausedByUser?: boolean;

  // The options below belong to this hook's contract, but nothing passes them. Only the full-screen player casts, and
  // it uses `createSkipping` directly.
  setPlayerPausedTimeStamp?(epochSeconds: number): void;
  setShouldMoveThumbCheck?(shouldMove: boolean): void;
  /** True while a cast receiver plays instead of the video. */
  isConnectedState?: boolean;
  client?: RemoteMediaClient;
}

/** Seeking and skipping for a player that keeps its state in a React component. */
export function useSkippings(props: SkippingProps) {
  const { skip_back_interval, skip_forward_interval } = skipIntervals(useSelector(selectPlayerConfigSetting));
  const [state, setState] = useState(initialSkipState);
  const { pausedByUser = false } = props;
  const inputs: SkipInputs = {
    ...props,
    pausedByUser,
    skipBackInterval: skip_back_interval,
    skipForwardInterval: skip_forward_interval,
  };

  const latest = useLatest({ props, inputs });
  const [skipping] = useState(() =>
    createSkipping({
      read: () => latest.current.inputs,
      showPosition(seconds) {
        // The user may press a skip button again before the next render, and that skip must start from the new
        // position.
        latest.current.inputs.playerCurrentTime = seconds;
        latest.current.props.setPlayerCurrentTime(seconds);
      },
      setShouldMoveThumb: (shouldMove) => latest.current.props.setShouldMoveThumbCheck?.(shouldMove),
      setPausedSince: (epochSeconds) => latest.current.props.setPlayerPausedTimeStamp?.(epochSeconds),
      seekVideo: (position, tolerance) => latest.current.props.playerRef.current?.seek(position, tolerance),
      seekReceiver() {
        const { isConnectedState, client } = latest.current.props;
        if (!isConnectedState || !client) return undefined;
        return (position, resumeState) => void client.seek({ position, resumeState }).catch(() => {});
      },
      onChange: setState,
    }),
  );
  useEffect(() => skipping.onPauseChange(pausedByUser), [skipping, pausedByUser]);
  useEffect(() => skipping.release, [skipping]);

  const { handleSkip, handleSeekStart, handleSeekComplete, handleProgress, handleChangePlayerTimeBySliding } = skipping;
  return {
    ...state,
    ...skipButtons(state, inputs),
    skip_back_interval,
    skip_forward_interval,
    setIsSeeking: skipping.setIsSeeking,
    handleSkip,
    handleSeekStart,
    handleSeekComplete,
    handleProgress,
    handleChangePlayerTimeBySliding,
  };
}
