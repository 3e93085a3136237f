/*
 * Gives `createModuleStyles` the device's tablet flag and screen scaling, so callers needn't.
 */
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { createModuleStyles } from './createModuleStyles';

export const getModuleStyle = createModuleStyles(isTablet, { widthPercentageToDP, heightPercentageToDP });
