import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/components/theme/scaling';
import { createModuleStyles } from './createModuleStyles';

export const getModuleStyle = createModuleStyles(isTablet, { widthPercentageToDP, heightPercentageToDP });
