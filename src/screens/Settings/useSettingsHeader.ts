import { useHeaderConfig } from 'src/components/header/useHeaderConfig';

/** A back arrow and the page's title, which the route names. */
export const useSettingsHeader = (titleTestID?: string) =>
  useHeaderConfig({ needsClose: false, needsCast: false, titleTestID });
