import { useEffect } from 'react';
import { commonStyles } from 'src/components/theme/commonStyles';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { WebPageView } from 'src/platform/webView';
import type { SCREEN } from 'src/services/navigation/screens';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_EXTERNAL_URL_TRIGGERED } from 'src/tracking/events/eventNames';
import type { ScreenProps } from '../screenProps';
import { useSettingsHeader } from './useSettingsHeader';

export function WebPage({ route }: ScreenProps<SCREEN.WEB>) {
  const { uri = '', linkType } = route.params;
  useSettingsHeader();
  const track = useTracking();
  const reportVisit = useStableCallback(() =>
    track(SWRVE_EXTERNAL_URL_TRIGGERED, { url_string: uri, link_type: linkType }),
  );
  useEffect(() => reportVisit(), []);
  return <WebPageView url={uri} style={commonStyles.flex} />;
}
