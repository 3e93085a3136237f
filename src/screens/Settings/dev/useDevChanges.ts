import { useDispatch, useSelector } from 'react-redux';
import { buildSettings } from 'src/environments/buildSettings';
import { Env } from 'src/environments/env';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { getConfig, setDevModeActive } from 'src/store/config/actions';
import { logout, setUserDevModeActive, setUserPreviewModeAvtive, setUserSelectedEnv } from 'src/store/user/actions';
import { selectIfUserIsGuest, selectUserSelectedEnv } from 'src/store/user/selectors';
import { useFileLogger } from 'src/tracking/log/useFileLogger';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenNavigation } from '../../screenProps';
import type { DevRow } from './useDevDataSource';

/** Returns a function that applies the change of a row, after the developer has confirmed it. */
export function useDevChanges(navigation: ScreenNavigation) {
  const dispatch = useDispatch();
  const { deleteLogData } = useFileLogger();
  const isGuest = useSelector(selectIfUserIsGuest);
  const environment = useSelector(selectUserSelectedEnv);

  const endDeveloperOptions = () => {
    dispatch(setDevModeActive(false));
    dispatch(setUserDevModeActive(false));
    if (environment === buildSettings.ENV) {
      leaveScreen(navigation);
      return;
    }
    // Without developer options, the client uses the environment of its build again. The session may belong to another
    // environment, so the user is signed out.
    dispatch(logout(navigation));
    redirectTo(SCREEN.SPLASH_ANIMATION_SCREEN);
  };
  const switchPreview = (isOn: boolean) => {
    dispatch(setUserPreviewModeAvtive(isOn));
    dispatch(getConfig({ isGuest, applyNewConditions: false }));
  };
  const changeEnvironment = (chosen: Env) => {
    const isAuthError = false;
    const startsOver = true;
    dispatch(setUserSelectedEnv(chosen));
    dispatch(logout(navigation, isAuthError, startsOver));
  };

  return ({ id, switchEnabled }: DevRow) => {
    switch (id) {
      case TEXTS.SCREEN_DEV_OPTION_TRIGGER:
        return endDeveloperOptions();
      case TEXTS.SCREEN_DEV_PREVIEW:
        return switchPreview(!switchEnabled);
      case TEXTS.SCREEN_LOGS_DELETE_TITLE:
        return deleteLogData();
      case Env.PROD:
      case Env.PRE_PROD:
      case Env.STAGE:
        return changeEnvironment(id);
    }
  };
}
