import { useEffect } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { useCastDevices } from 'src/components/cast/useCastDevices';
import { useMultisender } from 'src/components/data/useMultisender';
import { PlayerModal } from 'src/components/player/PlayerModal';
import { COLOR } from 'src/config/colors';
import { cast, useCastState } from 'src/platform/cast';
import { isAndroid } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { useTranslate } from 'src/services/locale/useTranslate';
import { removeCastItem } from 'src/store/player/actions';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { hideCastModal, showCastModal } from 'src/store/user/actions';
import { selectCastModalVisibility, selectIfLogoutRequestPending } from 'src/store/user/selectors';
import { CAST_TEXT_KEYS } from 'src/translations/keys/castTextKeys';
import { CastDialogViews } from './CastDialogViews';
import { castDialogContent } from './castDialogContent';
import { castDialogStyles as styles } from './castDialogStyles';
import { disconnectReceiver } from './disconnectReceiver';
import { useCastReconnection } from './useCastReconnection';
import { useReceiver } from './useReceiver';

/**
 * How long the panel takes to close. The session starts only after that, because a new session changes the screen below
 * the panel.
 */
const CLOSED_MS = 300;

/**
 * The dialog that lists the cast receivers, connects to one and shows what it plays. The store decides when it is
 * visible, because it can open above every screen.
 */
export function CastModal({ bodyColor = COLOR.WHITE }: { bodyColor?: string }) {
  const dispatch = useDispatch();
  const isWanted = useSelector(selectCastModalVisibility);
  const isPlayerOpen = useSelector(selectIfPlayerModalVisible);
  const { isConnected } = useReachability();
  const state = useCastState();
  const devices = useCastDevices(isWanted);
  const { bottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const { session, media, volume, changeVolume } = useReceiver(isWanted);
  const forgetReceiver = useCastReconnection(isConnected);

  const hide = () => dispatch(hideCastModal());
  const { openMultisenderCast } = useMultisender({
    client: session?.client,
    setIsModalVisible: (isVisible) => dispatch(isVisible ? showCastModal() : hideCastModal()),
    shouldNavigate: !isPlayerOpen,
  });

  const connect = (deviceId: string) => {
    hide();
    // Errors are ignored: if the receiver doesn't respond, the user can open the list again and choose another one.
    setTimeout(() => cast.startSession(deviceId).catch(() => {}), CLOSED_MS);
  };
  const disconnect = useStableCallback(() => {
    hide();
    forgetReceiver();
    disconnectReceiver().catch(() => {});
    dispatch(removeCastItem());
  });

  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  useEffect(() => {
    // Stops the playback on the receiver at a sign-out. Otherwise it would continue with the user's account, and the
    // user could no longer stop it.
    if (isLoggingOut) disconnect();
  }, [isLoggingOut]);

  const name = useTranslate()(CAST_TEXT_KEYS.CAST_DIALOG_NOT_CONNECTED_TITLE);
  const content = castDialogContent(state, devices.length > 0, !!media?.mediaInfo);
  // Without a connection no receiver can be reached, and the app shows another dialog for that.
  const isShown = isWanted && isConnected === true;
  return (
    <PlayerModal aria-label={name} isVisible={isShown} onBack={hide}>
      <View style={styles.container}>
        <Pressable accessible={false} tabIndex={-1} onPress={hide} style={styles.backdrop} />
        <View
          aria-label={name}
          style={[styles.panel, width > height && styles.lyingPanel, isAndroid() && { paddingBottom: 16 + bottom }]}
        >
          <CastDialogViews
            content={content}
            color={bodyColor}
            devices={devices}
            receiverName={session?.device.friendlyName}
            mediaTitle={media?.mediaInfo?.metadata?.title as string | undefined}
            volume={volume}
            onVolume={changeVolume}
            onConnect={connect}
            onOpenMedia={() => void openMultisenderCast().catch(() => {})}
            onDisconnect={disconnect}
            onClose={hide}
          />
        </View>
      </View>
    </PlayerModal>
  );
}
