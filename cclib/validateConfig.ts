import type { CCLogger } from './ccLogger';
import { ConfigType } from './configConfiguration';
import { FailureReason } from './failureReason';
import type { ConfigResponse } from './loadResult';
import type { CcConfig } from './model/ccConfig';
import { CcMenuType, CcPageIntent } from './model/enumerations';

interface Check {
  readonly passes: (config: CcConfig) => boolean;
  readonly complaint: string;
  readonly reason: new () => FailureReason;
}

const CHECKS: readonly Check[] = [
  {
    passes: ({ pages }) => pages.length > 0,
    complaint: 'No pages found',
    reason: FailureReason.InvalidConfigEmptyPages,
  },
  {
    passes: ({ menus }) => menus.length > 0,
    complaint: 'No menus found',
    reason: FailureReason.InvalidConfigEmptyMenu,
  },
  {
    passes: ({ modules }) => modules.length > 0,
    complaint: 'No modules found',
    reason: FailureReason.InvalidConfigEmptyModules,
  },
  {
    passes: ({ pages }) => pages.some(({ intent }) => intent === CcPageIntent.HOME),
    complaint: 'Home page is missing',
    reason: FailureReason.InvalidConfigMainPageMissing,
  },
  {
    passes: ({ menus }) => menus.some(({ menuType }) => menuType === CcMenuType.MAIN),
    complaint: 'Main menu is missing',
    reason: FailureReason.InvalidConfigMainMenuMissing,
  },
];

/**
 * Returns why a host can't start with this user's MAIN configuration, or null if it can. For other types, the result is
 * always null.
 */
export function validateConfig({ config }: ConfigResponse, logger: CCLogger, type: ConfigType): FailureReason | null {
  const failed = type === ConfigType.MAIN ? CHECKS.find(({ passes }) => !passes(config)) : undefined;
  if (!failed) return null;
  logger.logMessage(`Invalid configuration: ${failed.complaint}`);
  return new failed.reason();
}
