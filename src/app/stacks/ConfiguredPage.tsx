import { CCQCcPageIntent } from 'src/config/libraryAliases';

import { ModularPage } from 'src/screens/ModularPage/ModularPage';
import type { ScreenProps } from 'src/screens/screenProps';
import type { SCREEN } from 'src/services/navigation/screens';
import { LaterScreen } from '../laterScreens/LaterScreen';

const { name: GUIDE } = CCQCcPageIntent.EPG;

/**
 * A page of the configuration. It shows the programme guide if that is the page's intent, or else the page's modules.
 */
export function ConfiguredPage(props: ScreenProps<SCREEN.PAGE>) {
  const isGuide = props.route.params?.moduleConfig?.intent === GUIDE;
  return isGuide ? <LaterScreen route={{ name: GUIDE }} /> : <ModularPage {...props} />;
}
