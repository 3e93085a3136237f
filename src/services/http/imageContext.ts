import { isTablet } from 'src/platform/screen/scaling';

const PORTRAIT_TEMPLATES = ['PORTRAIT', 'BANNER_S'];

/** Tells the back end which crop of the pictures a row or collection shows. */
export function getImageTypeByMethod(method: string | undefined, template: string | undefined): string {
  const isPortrait = PORTRAIT_TEMPLATES.includes(template ?? '') || (template === 'BANNER_XXL' && !isTablet);
  return (method === 'search' ? 'search' : 'list') + (isPortrait ? 'Portrait' : 'Landscape');
}
