import type { CCQCcPageStyle } from 'src/config/libraryAliases';
import type { LayoutConfig, PageStyling } from 'src/config/types';
import { getEditorialItemBackground } from './deviceImage';

/** Returns the style of a page. Values that the page's own style lacks come from the default style. */
export function getPageStyle(style: CCQCcPageStyle | null, fallback: CCQCcPageStyle): PageStyling {
  const chosen = <Field extends keyof CCQCcPageStyle>(field: Field) => style?.[field] || fallback[field] || undefined;
  const address = (field: 'backgroundImage' | 'logo') =>
    getEditorialItemBackground(style?.[field]) ?? getEditorialItemBackground(fallback[field]) ?? undefined;
  const markers = chosen('contentMarkers');
  return {
    title: chosen('title'),
    backgroundColor: chosen('backgroundColor'),
    backgroundImage: address('backgroundImage'),
    bodyColor: chosen('bodyColor'),
    blackColor: chosen('blackColor'),
    errorColor: chosen('errorColor'),
    foregroundColor: chosen('foregroundColor'),
    increasedTopMargin: chosen('increasedTopMargin') ?? false,
    logo: address('logo'),
    primaryColor: chosen('primaryColor'),
    successColor: chosen('successColor'),
    warningColor: chosen('warningColor'),
    whiteColor: chosen('whiteColor'),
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
