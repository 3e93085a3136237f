import { useEffect, useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector, useStore } from 'react-redux';
import { commonStyles } from 'src/components/theme/commonStyles';
import { hideBootSplash } from 'src/platform/bootSplash';
import { useReachability } from 'src/platform/reachability';
import {
  selectIfConfigRequestPending,
  selectIfConfigRequestSuccess,
  selectLayoutConfig,
} from 'src/store/config/selectors';
import type { ClientStore } from 'src/store/core/store';
import { selectIfLogoutRequestPending, selectUserData } from 'src/store/user/selectors';
import { OperatorLogo, startUpLogoSize } from './operatorPictures';
import { createStartUp } from './splash/createStartUp';
import { LogoVideo } from './splash/LogoVideo';
import { useSplash } from './splash/useSplash';
import type { StartUpScreenProps } from './startUpNavigation';

/** How long the last picture of the video stays visible. */
const LAST_FRAME_MS = 250;

export function SplashAnimationScreen({ navigation }: StartUpScreenProps) {
  useStartUp({ navigation });
  const hasSession = useSelector(selectUserData) !== null;
  const { logo } = useSelector(selectLayoutConfig);

  if (!hasSession) return <GuestSplash navigation={navigation} />;
  return (
    <SafeAreaView style={[commonStyles.flex, commonStyles.centerItems]}>
      {logo && <OperatorLogo url={logo} style={startUpLogoSize} />}
    </SafeAreaView>
  );
}

function useStartUp({ navigation }: StartUpScreenProps) {
  const store = useStore() as ClientStore;
  const { isConnected } = useReachability();
  const isLogoutPending = useSelector(selectIfLogoutRequestPending);
  const [startUp] = useState(() => createStartUp({ store, navigation, onShow: hideBootSplash }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the client also starts again after a logout
  useEffect(() => startUp.run(isConnected), [startUp, isConnected, isLogoutPending]);
  useEffect(() => startUp.stop, [startUp]);
}

/** Plays the logo video. Opens the next screen when the video has ended and the configuration has loaded. */
function GuestSplash({ navigation }: StartUpScreenProps) {
  const { handleToWelcomeScreen } = useSplash({ navigation });
  const [isVideoOver, setIsVideoOver] = useState(false);
  const isConfigPending = useSelector(selectIfConfigRequestPending);
  const isConfigLoaded = useSelector(selectIfConfigRequestSuccess) && !isConfigPending;

  useEffect(() => {
    if (!isVideoOver || !isConfigLoaded) return;
    const timer = setTimeout(handleToWelcomeScreen, LAST_FRAME_MS);
    return () => clearTimeout(timer);
  }, [isVideoOver, isConfigLoaded, handleToWelcomeScreen]);

  return <LogoVideo onEnd={() => setIsVideoOver(true)} />;
}
