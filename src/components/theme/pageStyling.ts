import type { PageStyling } from 'src/config/types';
import { COLOR } from './colors';

/** One shared record: readers recognise the fallback style by its identity. */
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
