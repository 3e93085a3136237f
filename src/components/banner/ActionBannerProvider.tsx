import { type PropsWithChildren, useEffect, useMemo, useRef, useState } from 'react';
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { ActionBanner } from './ActionBanner';
import { ActionBannerContext, type ActionBannerControls, type ActionBannerOptions } from './useActionBanner';

const DEFAULT_DURATION_MS = 5000;

/** Holds the client's only banner and renders it above the navigation. A new message replaces the visible one. */
export function ActionBannerProvider({ children }: PropsWithChildren) {
  const [shown, setShown] = useState<ActionBannerOptions>();
  const latest = useRef<ActionBannerOptions>(undefined);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const swipe = useRef<SwipeableMethods>(null);

  const controls = useMemo<ActionBannerControls>(() => {
    const hideBanner = () => {
      latest.current?.onClose?.();
      setShown(undefined);
      swipe.current?.close();
      clearTimeout(hideTimer.current);
    };
    const showBanner = (options: ActionBannerOptions) => {
      latest.current = options;
      setShown(options);
      if (options.autoHide === false) return;
      clearTimeout(hideTimer.current);
      hideTimer.current = setTimeout(hideBanner, options.autoHideDuration ?? DEFAULT_DURATION_MS);
    };
    return { showBanner, hideBanner };
  }, []);

  useEffect(() => () => clearTimeout(hideTimer.current), []);

  return (
    <ActionBannerContext value={controls}>
      {children}
      {shown && (
        <ActionBanner
          ref={swipe}
          textKey={shown.message}
          Icon={shown.icon}
          pageStyle={shown.pageStyle}
          fillColor={shown.fillColor}
          closeBannerAction={controls.hideBanner}
        />
      )}
    </ActionBannerContext>
  );
}
