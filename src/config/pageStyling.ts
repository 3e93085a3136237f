import type { PageStyling } from 'src/config/types';
import { COLOR } from './colors';

/**
 * Always use this object itself, never a copy: `src/components/theme/pageStyle.ts` recognises the default style by
 * comparing with `!==`.
 */
export const DEFAULT_PAGE_STYLING: Required<PageStyling> = {
  title: '',
  isDefault: true,
  logo: '',
  increasedTopMargin: false,
  backgroundImage: '',
  backgroundColor: COLOR.background,
  blackColor: COLOR.BLACK,
  bodyColor: COLOR.WHITE,
  errorColor: COLOR.error,
  foregroundColor: COLOR.CYAN_BLUE,
  primaryColor: COLOR.primary,
  successColor: COLOR.success,
  warningColor: COLOR.WARNING,
  whiteColor: COLOR.WHITE,
  contentMarkers: { fontColor: COLOR.WHITE, backgroundColor: COLOR.primary, borderColor: COLOR.primary },
};
