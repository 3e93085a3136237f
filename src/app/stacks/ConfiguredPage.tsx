import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { LIVE_TV_CONFIG } from 'src/environments/builtInPages';
import { ModularPage } from 'src/screens/ModularPage/ModularPage';
import type { ScreenProps } from 'src/screens/screenProps';
import type { SCREEN } from 'src/services/navigation/screens';
import { LazyScreen } from '../lazyScreens/LazyScreen';

const { name: GUIDE } = CCQCcPageIntent.EPG;

/**
 * A page of the configuration. It shows the programme guide if that is the page's intent, or else the page's modules.
 * The built-in TV page has no intent, but consists only of the guide.
 */
export function ConfiguredPage(props: ScreenProps<SCREEN.PAGE>) {
  const page = props.route.params?.moduleConfig;
  const isGuide = page?.intent === GUIDE || page?.id === LIVE_TV_CONFIG.id;
  return isGuide ? <LazyScreen route={{ name: GUIDE }} /> : <ModularPage {...props} />;
}
