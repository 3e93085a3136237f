import { isTablet } from 'src/platform/screen/scaling';

const PORTRAIT_TEMPLATES = ['PORTRAIT', 'BANNER_S'];

/** The `imageContext` of a request. It tells the back end how to crop the pictures for a row or collection. */
export function getImageTypeByMethod(method: string | undefined, template: string | undefined): string {
  const isPortrait = PORTRAIT_TEMPLATES.includes(template ?? '') || (template === 'BANNER_XXL' && !isTablet);
  return (method === 'search' ? 'search' : 'list') + (isPortrait ? 'Portrait' : 'Landscape');
}
