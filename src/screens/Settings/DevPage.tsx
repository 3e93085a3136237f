import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { buildSettings } from 'src/environments/buildSettings';
import { Env } from 'src/environments/env';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { getConfig, setDevModeActive } from 'src/store/config/actions';
import {
  logout,
  setCollectLogsActive,
  setUserDevModeActive,
  setUserPreviewModeAvtive,
  setUserSelectedEnv,
} from 'src/store/user/actions';
import {
  selectCollectLogsActive,
  selectIfUserIsGuest,
  selectUserHasDevModeAvtive,
  selectUserHasPreviewModeActive,
  selectUserSelectedEnv,
} from 'src/store/user/selectors';
import { useFileLogger } from 'src/tracking/log/useFileLogger';
import type { TimedEvent } from 'src/tracking/timing/timings';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenProps } from '../screenProps';
import { SettingsList, type SettingsSection } from './SettingsList';
import { useSettingsHeader } from './useSettingsHeader';

/** A change that waits for the developer to confirm it. */
interface PendingChange {
  hint: string;
  apply: () => void;
}

const environmentTitles: [Env, string][] = [
  [Env.PROD, TEXTS.SCREEN_DEV_PRODUCTION_TITLE],
  [Env.PRE_PROD, TEXTS.SCREEN_DEV_PRE_PRODUCTION_TITLE],
  [Env.STAGE, TEXTS.SCREEN_DEV_STAGE_TITLE],
];

export function DevPage({ navigation }: ScreenProps<SCREEN.DEV_PAGE>) {
  useSettingsHeader();
  const dispatch = useDispatch();
  const { getLogData, deleteLogData } = useFileLogger();
  const [pending, setPending] = useState<PendingChange>();
  const [log, setLog] = useState<TimedEvent[]>([]);
  const isGuest = useSelector(selectIfUserIsGuest);
  const hasPreview = useSelector(selectUserHasPreviewModeActive);
  const hasDeveloperOptions = useSelector(selectUserHasDevModeAvtive);
  const collectsLogs = useSelector(selectCollectLogsActive);
  const environment = useSelector(selectUserSelectedEnv);

  const switchPreview = () => {
    dispatch(setUserPreviewModeAvtive(!hasPreview));
    dispatch(getConfig({ isGuest, applyNewConditions: false }));
  };
  const chooseEnvironment = (chosen: Env) => {
    const startsOver = true;
    dispatch(setUserSelectedEnv(chosen));
    dispatch(logout(navigation, false, startsOver));
  };
  const leaveDeveloperOptions = () => {
    dispatch(setDevModeActive(false));
    dispatch(setUserDevModeActive(false));
    if (environment === buildSettings.ENV) {
      navigation.goBack();
      return;
    }
    dispatch(logout(navigation));
    redirectTo(SCREEN.SPLASH_ANIMATION_SCREEN);
  };

  const sections: SettingsSection[] = [
    {
      id: 'preview',
      rows: [
        {
          id: 'preview',
          title: TEXTS.SCREEN_DEV_PREVIEW,
          isOn: hasPreview,
          onSwitch: (isOn) =>
            setPending({ hint: isOn ? TEXTS.ENABLE_PREV_MODE : TEXTS.DISABLE_PREV_MODE, apply: switchPreview }),
        },
      ],
    },
    {
      id: 'environment',
      title: TEXTS.SCREEN_DEV_ENV_SECTION_TITLE,
      rows: environmentTitles.map(([id, title]) => ({
        id,
        title,
        isSelected: id === environment,
        onPress:
          id === environment
            ? undefined
            : () => setPending({ hint: `${TEXTS.SETTING_ENV} ${title}`, apply: () => chooseEnvironment(id) }),
      })),
    },
    {
      id: 'options',
      rows: [
        {
          id: 'options',
          title: TEXTS.SCREEN_DEV_OPTION_TRIGGER,
          isOn: hasDeveloperOptions,
          onSwitch: () => setPending({ hint: TEXTS.DESABLE_DEV_MODE, apply: leaveDeveloperOptions }),
        },
      ],
    },
    {
      id: 'logs',
      title: TEXTS.SCREEN_LOGS_SECTION_TITLE,
      rows: [
        {
          id: 'collect',
          title: TEXTS.SCREEN_COLLECT_LOGS_TRIGGER,
          isOn: collectsLogs,
          onSwitch: () => dispatch(setCollectLogsActive(!collectsLogs)),
        },
        {
          id: 'show',
          title: TEXTS.SCREEN_LOGS_SHOW_LOGS_TITLE,
          onPress: async () => setLog((await getLogData().catch(() => undefined)) ?? []),
        },
        {
          id: 'delete',
          title: TEXTS.SCREEN_LOGS_DELETE_TITLE,
          onPress: () =>
            setPending({
              hint: TEXTS.SCREEN_LOGS_DELETE_HINT,
              apply: () => {
                deleteLogData();
                setLog([]);
              },
            }),
        },
        ...log.map(({ eventName, startTime, duration }) => ({
          id: `${eventName} ${startTime}`,
          title: eventName,
          subtitle: new Date(startTime).toLocaleString(),
          value: `${duration} s`,
        })),
      ],
    },
  ];

  return (
    <SettingsList sections={sections}>
      {pending && (
        <DialogView
          title="Are you sure?"
          description={pending.hint}
          actionButtonTitle="Confirm"
          actionButtonOnPress={() => {
            setPending(undefined);
            pending.apply();
          }}
          cancelButtonTitle={TEXTS.CANCEL_BUTTON}
          cancelButtonBordered
          cancelButtonOnPress={() => setPending(undefined)}
        />
      )}
    </SettingsList>
  );
}
