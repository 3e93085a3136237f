import { useHeaderConfig } from 'src/components/header/useHeaderConfig';

/** Shows a header with a back arrow and the page's title, which comes from the route. */
export const useSettingsHeader = (titleTestID?: string) =>
  useHeaderConfig({ needsClose: false, needsCast: false, titleTestID });
