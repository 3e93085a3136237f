import type { PageStyling } from 'src/config/types';
import { COLOR } from './colors';

/** Shared, never copied: other code compares a style with this record to recognise the fallback. */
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
