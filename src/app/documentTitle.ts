import { translateTitle } from 'src/services/locale/translationSetup';
import type { RouteParams } from 'src/services/navigation/screens';

const APP_NAME = 'Tavorin';

/**
 * Returns the title of the browser's tab. Screen readers read it first, and it names the page in the browser's history.
 * Without this, it would be the name of the route.
 */
export function documentTitle(options?: { title?: string }, route?: { params?: object }): string {
  const { item, moduleConfig, name, title }: RouteParams = route?.params ?? {};
  const page = options?.title || item?.title || translateTitle(moduleConfig?.title || name || title);
  return page ? `${page} – ${APP_NAME}` : APP_NAME;
}
