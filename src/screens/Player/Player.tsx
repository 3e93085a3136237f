import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import { DialogView } from 'src/components/dialogs/DialogView';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { COLOR } from 'src/config/colors';
import { isAndroid } from 'src/platform/os';
import type { VideoHandle } from 'src/platform/video';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { SCREEN } from 'src/services/navigation/screens';
import { PiPState } from 'src/services/playback/playerConstants';
import { selectPageStylingByIntent } from 'src/store/config/selectors';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { ScreenProps, StackNavigation } from '../screenProps';
import { ActionBannerNetwork } from './ActionBannerNetwork';
import { AdCounter } from './adCounter/AdCounter';
import { CastPoster } from './CastPoster';
import { PlayerAccessDenied } from './kit/streamSession/PlayerAccessDenied';
import { NextEpisodeOffer } from './NextEpisodeOffer';
import { PlaybackInternetConnectionView } from './PlaybackInternetConnectionView';
import { PlayerControls } from './PlayerControls';
import { PlayerVideo } from './PlayerVideo';
import { SelectAudioAndSubtitles } from './trackMenu/SelectAudioAndSubtitles';
import { usePlayerSession } from './usePlayerSession';

const selectPageStyle = selectPageStylingByIntent('TV_PLAYER');

/** Plays the store's item on the full screen. The session contains all logic; this component only renders its state. */
function FullScreenPlayer({ navigation }: ScreenProps<SCREEN.PLAYER> & { navigation: StackNavigation }) {
  const video = useRef<VideoHandle>(null);
  const { session, player, state, binge } = usePlayerSession(navigation, video);
  const translate = useTranslate();
  const pageStyle = useSelector(selectPageStyle);
  const { derived } = player;
  const { bodyColor = COLOR.WHITE, backgroundColor } = pageStyle;
  const isInPip = state.pipState === PiPState.OPEN;
  const close = () => player.closePlayer();
  const title = useSelector(selectPlayerConfig).videoItem?.title;
  const { setOptions } = useNavigation();
  // On iPhones without a home button, the bar at the lower edge disappears while nobody touches the screen.
  useEffect(() => setOptions({ title, autoHideHomeIndicator: true }), [setOptions, title]);
  const { hideBanner } = useActionBanner();
  // A banner of an earlier screen would cover the title and the slider.
  useEffect(hideBanner, [hideBanner]);

  if (state.isClosing) return <View style={[styles.screen, { backgroundColor }]} />;
  if (state.isDeviceLimit) {
    return (
      <PlayerAccessDenied
        bodyColor={bodyColor}
        error={state.concurrencyError}
        isVod={derived.isVodAsset}
        onPress={close}
      />
    );
  }
  return (
    <View style={styles.screen}>
      {derived.isCasting ? <CastPoster /> : !derived.isBlocked && <PlayerVideo ref={video} player={player} />}
      {/*
       * On Android, the whole app is in the small window, where the controls have no room. On iOS, only the video is, and
       * the controls must be there as soon as the viewer returns to the app.
       */}
      {!state.isOverlayHidden && !(isAndroid() && isInPip) && (
        <PlayerControls
          session={session}
          pageStyle={pageStyle}
          onNextEpisode={binge.onPressBingeWatchingNextAsset}
          video={video}
        />
      )}
      {state.adBreak.isAdBreakPlaying && !isInPip && (
        <AdCounter {...state.adBreak} isAboveControls={state.isOverlayShown && !derived.liveChannel?.antiFFW} />
      )}
      <SelectAudioAndSubtitles
        {...state.tracks}
        isVisible={state.isVisible}
        onClose={player.onCloseSubtitle}
        onAudioTrackPress={player.onAudioTrackPress}
        onTextTrackPress={player.onTextTrackPress}
        bodyColor={bodyColor}
      />
      {!state.isBingeDismissed && <NextEpisodeOffer player={player} binge={binge} bodyColor={bodyColor} />}
      <PlaybackInternetConnectionView
        pageStyle={pageStyle}
        onCancel={close}
        // Pauses the video when the connection is lost. The session resumes it as soon as the connection is back, but
        // this view notices the connection a moment later. Without the check of `isOnline`, the view would pause the
        // video again.
        onConnectionLost={state.isOnline || state.pausedByUser || derived.isCasting ? undefined : player.onPlayPause}
      />
      {state.castError?.shouldDisplay && (
        <DialogView
          title={`${translate(UI_TEXT_KEYS.ERR_CODE)}${state.castError.errorCode}`}
          description={state.castError.translationKey}
          actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
          actionButtonOnPress={close}
          textStyle={{ color: bodyColor }}
        />
      )}
      {state.isUnplayable && (
        <DialogView
          title={UI_TEXT_KEYS.DETAILS_ERROR_TITLE}
          description={UI_TEXT_KEYS.DETAILS_ERROR_BODY}
          errorCode="A016"
          actionButtonTitle={UI_TEXT_KEYS.CLOSE_BUTTON}
          actionButtonOnPress={close}
          textStyle={{ color: bodyColor }}
          showTappableErrorURL
        />
      )}
      <ActionBannerNetwork pageStyle={pageStyle} />
    </View>
  );
}

export const Player = withErrorBoundary(FullScreenPlayer);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLOR.BLACK } });
