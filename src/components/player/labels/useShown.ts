import { useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** What an animation has come to, for a drawing. Only the component that asks is drawn anew: let it be a small one. */
export function useShown<Value extends string | number>(shared: SharedValue<Value> | undefined, atFirst: Value): Value {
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
