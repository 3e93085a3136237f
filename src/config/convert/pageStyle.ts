import { COLOR, isLightColor } from 'src/config/colors';
import type { CCQCcPageStyle } from 'src/config/libraryAliases';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import type { LayoutConfig, PageStyling } from 'src/config/types';
import { getEditorialItemBackground } from './deviceImage';

const LIGHT_PAGE_STYLING = { ...DEFAULT_PAGE_STYLING, bodyColor: COLOR.BLACK, foregroundColor: COLOR.WHITE };

/**
 * Returns the style of a page. Values that the page's own style lacks come from the default style. Colours that are
 * missing there, too, are the built-in ones that are readable on the page's background.
 */
export function getPageStyle(style: CCQCcPageStyle | null, fallback: CCQCcPageStyle): PageStyling {
  const chosen = <Field extends keyof CCQCcPageStyle>(field: Field) => style?.[field] || fallback[field] || undefined;
  const url = (field: 'backgroundImage' | 'logo') =>
    getEditorialItemBackground(style?.[field]) ?? getEditorialItemBackground(fallback[field]) ?? undefined;
  const markers = chosen('contentMarkers');
  const backgroundColor = chosen('backgroundColor') ?? DEFAULT_PAGE_STYLING.backgroundColor;
  const builtIn = isLightColor(backgroundColor) ? LIGHT_PAGE_STYLING : DEFAULT_PAGE_STYLING;
  const color = (field: Extract<keyof PageStyling, `${string}Color`>) => chosen(field) ?? builtIn[field];
  return {
    title: chosen('title'),
    backgroundColor,
    backgroundImage: url('backgroundImage'),
    bodyColor: color('bodyColor'),
    blackColor: color('blackColor'),
    errorColor: color('errorColor'),
    foregroundColor: color('foregroundColor'),
    increasedTopMargin: chosen('increasedTopMargin') ?? false,
    logo: url('logo'),
    primaryColor: color('primaryColor'),
    successColor: color('successColor'),
    warningColor: color('warningColor'),
    whiteColor: color('whiteColor'),
    contentMarkers: markers && {
      backgroundColor: markers.backgroundColor ?? undefined,
      fontColor: markers.fontColor ?? undefined,
      borderColor: markers.borderColor ?? undefined,
    },
    isDefault: chosen('isDefault') ?? false,
  };
}

export const convertLayoutConfig = (style: CCQCcPageStyle): Partial<LayoutConfig> => ({
  title: style.title ?? undefined,
  logo: getEditorialItemBackground(style.logo) ?? undefined,
  primary: style.primaryColor ?? undefined,
  background: style.backgroundColor ?? undefined,
  error_color: style.errorColor ?? undefined,
  background_image: getEditorialItemBackground(style.backgroundImage) ?? undefined,
  advanced: style.isDefault,
});
