import { isUpright } from 'src/config/createModuleStyles';
import { isTablet } from 'src/platform/screen/scaling';

/** The `imageContext` of a request. It tells the back end how to crop the pictures for a row or collection. */
export function getImageTypeByMethod(method: string | undefined, template: string | undefined): string {
  return (method === 'search' ? 'search' : 'list') + (isUpright(template, isTablet) ? 'Portrait' : 'Landscape');
}
