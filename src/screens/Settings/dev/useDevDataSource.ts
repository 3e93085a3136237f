import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import {
  selectCollectLogsActive,
  selectUserHasDevModeAvtive,
  selectUserHasPreviewModeActive,
  selectUserSelectedEnv,
} from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';

export interface DevRow {
  id: string;
  title: string;
  /** The row has a switch. Only the switch can be pressed, not the row. */
  switchButton?: boolean;
  switchEnabled?: boolean;
  tappable?: boolean;
  selected?: boolean;
  /** The text of the dialog in which the developer confirms the change. */
  hint?: string;
  hintEnable?: string;
  hintDisable?: string;
}

interface DevSection {
  id: string;
  sectionTitle?: string;
  items: DevRow[];
}

/** The rows of the developer page. The id of an environment's row is the environment itself. */
export function useDevDataSource(): DevSection[] {
  const hasPreview = useSelector(selectUserHasPreviewModeActive);
  const hasDeveloperOptions = useSelector(selectUserHasDevModeAvtive);
  const collectsLogs = useSelector(selectCollectLogsActive);
  const environment = useSelector(selectUserSelectedEnv);

  return useMemo(() => {
    const switchRow = (title: string, switchEnabled: boolean, hints?: Partial<DevRow>): DevRow => ({
      id: title,
      title,
      switchButton: true,
      tappable: false,
      switchEnabled,
      ...hints,
    });
    const environmentRow = (id: string, title: string): DevRow => ({
      id,
      title,
      tappable: true,
      selected: id === environment,
      hint: `${TEXTS.SETTING_ENV} ${title}`,
    });
    const pressable = (title: string, hint?: string): DevRow => ({ id: title, title, tappable: true, hint });

    return [
      {
        id: 'preview',
        items: [
          switchRow(TEXTS.SCREEN_DEV_PREVIEW, hasPreview, {
            hintEnable: TEXTS.ENABLE_PREV_MODE,
            hintDisable: TEXTS.DISABLE_PREV_MODE,
          }),
        ],
      },
      {
        id: 'backend',
        sectionTitle: TEXTS.SCREEN_DEV_ENV_SECTION_TITLE,
        items: [
          environmentRow(TEXTS.SCREEN_DEV_PRODUCTION, TEXTS.SCREEN_DEV_PRODUCTION_TITLE),
          environmentRow(TEXTS.SCREEN_DEV_PRE_PRODUCTION, TEXTS.SCREEN_DEV_PRE_PRODUCTION_TITLE),
          environmentRow(TEXTS.SCREEN_DEV_STAGE, TEXTS.SCREEN_DEV_STAGE_TITLE),
        ],
      },
      {
        id: 'devmode',
        items: [
          switchRow(TEXTS.SCREEN_DEV_OPTION_TRIGGER, hasDeveloperOptions, { hintDisable: TEXTS.DESABLE_DEV_MODE }),
        ],
      },
      {
        id: 'logs',
        sectionTitle: TEXTS.SCREEN_LOGS_SECTION_TITLE,
        items: [
          switchRow(TEXTS.SCREEN_COLLECT_LOGS_TRIGGER, collectsLogs),
          pressable(TEXTS.SCREEN_LOGS_SHOW_LOGS_TITLE),
          pressable(TEXTS.SCREEN_LOGS_DELETE_TITLE, TEXTS.SCREEN_LOGS_DELETE_HINT),
        ],
      },
    ];
  }, [hasPreview, hasDeveloperOptions, collectsLogs, environment]);
}
