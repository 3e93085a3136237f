import { memo } from 'react';
import { useSelector } from 'react-redux';
import { CastHint } from 'src/components/cast/hint/CastHint';
import { ScreenCastButton } from 'src/components/cast/ScreenCastButton';
import { useCastDevices } from 'src/components/cast/useCastDevices';
import { useOpenCastDialog } from 'src/components/cast/useOpenCastDialog';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { isIos } from 'src/platform/os';
import { selectIfSignedIn } from 'src/store/user/selectors';
import { ROOT_BUTTONS_WIDTH, RootHeaderButtons } from './RootHeaderButtons';

/**
 * Memoized, because headers are rendered again whenever their page changes its size, which doesn't concern the buttons.
 */
export const RootNavigationHeaderRight = memo(function RootNavigationHeaderRight() {
  const isSignedIn = useSelector(selectIfSignedIn);
  const hasDevices = useCastDevices().length > 0;
  const canCast = isSignedIn && (hasDevices || isIos());
  return canCast ? <RootNavigationHeaderRightWithCast /> : <RootNavigationHeaderRightNoCast />;
});

export const RootNavigationHeaderRightNoCast = () => <RootHeaderButtons />;

export function RootNavigationHeaderRightWithCast() {
  const openCastDialog = useOpenCastDialog();
  return (
    <>
      <RootHeaderButtons avatarTestID={APPIUM_KEYS.PROFILES.AVATAR}>
        <ScreenCastButton onPress={openCastDialog} />
      </RootHeaderButtons>
      <CastHint buttonInset={ROOT_BUTTONS_WIDTH} />
    </>
  );
}

/**
 * For the header options of a navigator. The navigator calls this function instead of rendering it as a component, so
 * the function itself must not use hooks.
 */
export const renderRootHeaderRight = () => <RootNavigationHeaderRight />;
