import { useCallback, useEffect, useRef } from 'react';
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { useDispatch, useSelector } from 'react-redux';
import { ActionBanner } from 'src/components/banner/ActionBanner';
import type { PageStyling } from 'src/config/types';
import { useReachability } from 'src/platform/reachability';
import { setVideoHintDismissed } from 'src/store/user/actions';
import { selectIsVideoHintDismissed } from 'src/store/user/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

const SHOWN_MS = 5000;

/** Tells the user where to set the video quality. It appears once, at the first playback with mobile data. */
export function ActionBannerNetwork({ pageStyle }: { pageStyle: PageStyling }) {
  const dispatch = useDispatch();
  const reachability = useReachability();
  const isShown = !useSelector(selectIsVideoHintDismissed) && reachability.type === 'cellular';
  const swipe = useRef<SwipeableMethods>(null);

  const dismiss = useCallback(() => {
    dispatch(setVideoHintDismissed());
    swipe.current?.close();
  }, [dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the network restarts the hint's timer
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(dismiss, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown, reachability, dismiss]);

  if (!isShown) return null;
  return (
    <ActionBanner
      ref={swipe}
      textKey={UI_TEXT_KEYS.VIDEO_QUALITY_HINT}
      pageStyle={pageStyle}
      closeBannerAction={dismiss}
    />
  );
}
