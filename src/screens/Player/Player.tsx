import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { DialogView } from 'src/components/dialogs/DialogView';
import { CloseIcon } from 'src/components/images/icons';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { LoginRequiredDialog } from 'src/components/login/LoginRequiredDialog';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { COLOR } from 'src/config/colors';
import { type VideoFailure, VideoView } from 'src/platform/video';
import type { ContentMetadata } from 'src/services/content/types';
import type { SCREEN } from 'src/services/navigation/screens';
import { hidePlayer } from 'src/store/player/actions';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectChannelById } from 'src/store/stripe/selectors';
import { selectIfGeoblocked, selectIfUserIsGuest, selectUserCountryCode } from 'src/store/user/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { ScreenProps } from '../screenProps';
import { refusalOf, streamOf } from './playback';

/** Full-screen playback of what the store holds. All playback comes through here, so that limits are checked here. */
export function Player({ navigation }: ScreenProps<SCREEN.PLAYER>) {
  const { videoItem } = useSelector(selectPlayerConfig);
  const dispatch = useDispatch();
  const { top, left } = useSafeAreaInsets();

  useEffect(
    () => () => {
      dispatch(hidePlayer());
    },
    [dispatch],
  );

  const close = () => navigation.goBack();
  return (
    <View style={styles.screen}>
      {/* The screen opens before its item is there. */}
      {videoItem ? <Playback key={videoItem.id} item={videoItem} onClose={close} /> : <LoadingCircle />}
      <SvgIconButton
        Svg={CloseIcon}
        fill={COLOR.WHITE}
        onPress={close}
        testID={APPIUM_KEYS.PLAYER.CLOSE}
        style={[styles.close, { top: top + 16, left: left + 16 }]}
      />
    </View>
  );
}

function Playback({ item, onClose }: { item: ContentMetadata; onClose: () => void }) {
  const store = useStore<StoreState>();
  const isGuest = useSelector(selectIfUserIsGuest);
  const isGeoblocked = useSelector(selectIfGeoblocked);
  const countryCode = useSelector(selectUserCountryCode);
  const profile = useSelector(selectActiveProfile);
  // Chosen once: a programme that ends while it is watched keeps its stream.
  const [uri] = useState(() => {
    const state = store.getState();
    return streamOf(selectPlayerConfig(state), (id) => selectChannelById(id)(state), Date.now());
  });
  const [isWaiting, setIsWaiting] = useState(true);
  const [failure, setFailure] = useState<VideoFailure>();

  const refusal = refusalOf(item, { isGuest, isGeoblocked, countryCode, profile });
  if (refusal === 'login') return <LoginRequiredDialog show item={item} onCancel={onClose} />;
  if (refusal) return <DialogView {...refusalTexts[refusal]} actionButtonOnPress={onClose} />;
  if (!uri || failure) {
    const { errorCode, code } = failure?.error ?? {};
    return (
      <DialogView
        title={UI_TEXT_KEYS.DETAILS_ERROR_TITLE}
        description="PLAYER_ERROR_PG01"
        errorCode={['PG01', errorCode ?? code].filter(Boolean).join(' - ')}
        actionButtonTitle={UI_TEXT_KEYS.CLOSE_BUTTON}
        actionButtonOnPress={onClose}
      />
    );
  }
  return (
    <>
      <VideoView
        source={uri}
        style={StyleSheet.absoluteFill}
        onLoad={() => setIsWaiting(false)}
        onBuffer={setIsWaiting}
        onError={setFailure}
        onEnd={onClose}
      />
      {isWaiting && <LoadingCircle />}
    </>
  );
}

const refusalTexts = {
  blackout: {
    title: UI_TEXT_KEYS.BLACKOUT_PROGRAM_ERROR_TITLE,
    actionButtonTitle: UI_TEXT_KEYS.BLACKOUT_PROGRAM_CLOSE_BUTTON,
  },
  ageLimit: {
    title: UI_TEXT_KEYS.PROFILE_BLOCK_PROGRAM_ERROR_MESSAGE,
    actionButtonTitle: UI_TEXT_KEYS.CLOSE_BUTTON,
  },
};

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.BLACK },
  close: { position: 'absolute' },
});
