import { useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * Returns the current value of an animation for use in a render. Each change renders the calling component again, so
 * call this in small components only.
 */
export function useSharedValueState<Value extends string | number>(
  shared: SharedValue<Value> | undefined,
  atFirst: Value,
): Value {
  const [shown, setShown] = useState(atFirst);
  useAnimatedReaction(
    () => shared?.value ?? atFirst,
    (next, last) => {
      if (next !== last) scheduleOnRN(setShown, next);
    },
    [shared, atFirst],
  );
  return shown;
}
