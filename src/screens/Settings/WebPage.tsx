import { useEffect } from 'react';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { commonStyles } from 'src/components/theme/commonStyles';
import { WebPageView } from 'src/platform/webView';
import type { SCREEN } from 'src/services/navigation/screens';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_EXTERNAL_URL_TRIGGERED } from 'src/tracking/events/eventNames';
import type { ScreenProps } from '../screenProps';

export function WebPage({ route }: ScreenProps<SCREEN.WEB>) {
  const { uri = '', linkType } = route.params;
  const track = useTracking();
  useHeaderConfig({ needsClose: false, needsCast: false });
  useEffect(
    () => track(SWRVE_EXTERNAL_URL_TRIGGERED, { url_string: uri, link_type: linkType }),
    [track, uri, linkType],
  );
  return <WebPageView url={uri} style={commonStyles.flex} />;
}
