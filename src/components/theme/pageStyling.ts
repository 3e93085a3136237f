import { COLOR } from './colors';

/** How a page looks: every screen takes its colours from the style of the page it shows. */
export interface PageStyling {
  title: string;
  isDefault: boolean;
  logo: string;
  increasedTopMargin: boolean;
  backgroundImage: string;
  backgroundColor: string;
  blackColor: string;
  bodyColor: string;
  errorColor: string;
  foregroundColor: string;
  primaryColor: string;
  successColor: string;
  warningColor: string;
  whiteColor: string;
  contentMarkers: { fontColor: string; backgroundColor: string; borderColor: string };
}

/** One shared record: readers recognise the fallback style by its identity. */
export const DEFAULT_PAGE_STYLING: PageStyling = {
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
