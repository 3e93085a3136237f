import { type RefObject, useEffect, useState, useSyncExternalStore } from 'react';
import { useBookmarkDataManager } from 'src/components/bookmarks/useBookmarkDataManager';
import { useMultisender } from 'src/components/data/useMultisender';
import { airPlay } from 'src/platform/airPlay';
import { getDRMLevel } from 'src/platform/appOpener';
import { appState } from 'src/platform/appState';
import { audience } from 'src/platform/audience';
import { cast, useCastSession } from 'src/platform/cast';
import { onHardwareBack } from 'src/platform/hardwareBack';
import { pictureInPicture } from 'src/platform/pictureInPicture';
import { reachability } from 'src/platform/reachability';
import { useLatest } from 'src/platform/react/useLatest';
import type { VideoHandle } from 'src/platform/video';
import { viewStatistics } from 'src/platform/viewStatistics';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { prevNameRef, redirectTo, replaceWithTabScreen } from 'src/services/navigation/navigation';
import type { DetailsParams } from 'src/services/navigation/routeParams';
import { SCREEN } from 'src/services/navigation/screens';
import { onAfterHidePlayerModal, onBeforeShowPlayerModal } from 'src/services/orientation/playerModal';
import { store } from 'src/store/core/store';
import { selectNPAWMonitoringSystem } from 'src/store/user/selectors';
import { useTrackingPlayback } from 'src/tracking/context/useTrackingPlayback';
import { recordError } from 'src/tracking/monitoring/recordError';
import { useNewRelicBase } from 'src/tracking/monitoring/useNewRelicBase';
import type { StackNavigation } from '../screenProps';
import { createCasting } from './casting/createCasting';
import { npawStatistics } from './npawStatistics';
import { connectKit } from './session/connectKit';
import { createPlayerSession } from './session/createPlayerSession';
import type { Player } from './session/player';
import { getCatchupPsumUrl, getLivePsumUrl } from './usePlayerPsum';

const INTERNAL_ERROR = APPLICATION_ERRORS.AG99.messageErrorCode;

function subscribeToDevice(player: Player): () => void {
  const updateCastState = () => {
    const castSession = cast.getCurrentSession() ?? undefined;
    const castState = cast.getCastState();
    player.set({
      castSession,
      castClient: castSession?.client,
      isCastConnected: castState === 'CONNECTED' || castState === null,
    });
  };
  updateCastState();
  const endings = [
    reachability.subscribe(({ isConnected }) => player.set({ isOnline: isConnected ?? player.state.isOnline })),
    appState.subscribe((name) => player.set({ appState: name })),
    cast.onSessionChanged(updateCastState),
    cast.onCastStateChanged(updateCastState),
    airPlay.subscribe((hasAirPlay) => player.set({ hasAirPlay })),
    onHardwareBack(() => {
      player.closePlayer();
      return true;
    }),
  ];
  player.set({ hasAirPlay: airPlay.isConnected() });
  return () => {
    for (const end of endings) end();
  };
}

/**
 * Creates the player's session, and connects it with the device and the rest of the app while the screen is mounted.
 */
export function usePlayerSession(navigation: StackNavigation, video: RefObject<VideoHandle | null>) {
  const track = useTrackingPlayback();
  const { setBookmarkData } = useBookmarkDataManager();
  const { newRelicBase } = useNewRelicBase();

  const { openMultisenderCast } = useMultisender({
    client: useCastSession()?.client,
    setIsModalVisible: () => {},
    shouldNavigate: false,
  });
  const openReceiversItem = useLatest(openMultisenderCast);

  const [{ session, kit, casting }] = useState(() => {
    const kit = connectKit(() => session.player);
    const casting = createCasting({
      newRelicBase: () => ({ newRelicBase: session.player.state.newRelicBase }),
      onError: (castError) => session.player.set({ castError }),
    });
    const session = createPlayerSession({
      store,
      video: {
        isThere: () => !!video.current,
        seek: (position, tolerance) => video.current?.seek(position, tolerance),
      },
      cast: { ...casting, openMultisenderCast: () => void openReceiversItem.current() },
      kit: kit.port,
      playout: { getDRMLevel, getLivePsumUrl, getCatchupPsumUrl },
      pictureInPicture,
      audience,
      navigation: {
        isFocused: navigation.isFocused,
        canGoBack: navigation.canGoBack,
        goBack: navigation.goBack,
        openRoot: () => redirectTo(SCREEN.ROOT),
        replaceWithDetails: (item) => replaceWithTabScreen(SCREEN.DETAILS, { item, isFromPlayer: true }),
        cameFromDetails: ({ id }) => {
          // The page can't follow the player to an episode that its series doesn't list.
          const { shownEpisode = { id } }: Partial<DetailsParams> = navigation.getState().routes.at(-2)?.params ?? {};
          return prevNameRef.current === SCREEN.DETAILS && shownEpisode.id === id;
        },
      },
      saveBookmark: (bookmark, isCheckpoint) => void setBookmarkData(bookmark, isCheckpoint),
      track,
      reportView() {
        const system = selectNPAWMonitoringSystem(store.getState());
        const { state, derived } = session.player;
        if (system?.enabled) viewStatistics.reportView(npawStatistics(system.userId, state, derived));
      },
      enterFullScreen: onBeforeShowPlayerModal,
      leaveFullScreen: onAfterHidePlayerModal,
      reportInternalError: (error) =>
        recordError(INTERNAL_ERROR, '', String(error), INTERNAL_ERROR, session.player.state.newRelicBase, true),
    });
    return { session, kit, casting };
  });

  useEffect(() => {
    const stopUpdates = session.subscribe(kit.update);
    const close = session.open();
    const unsubscribeFromDevice = subscribeToDevice(session.player);
    return () => {
      unsubscribeFromDevice();
      close();
      stopUpdates();
      kit.release();
      casting.release();
    };
  }, [session, kit, casting]);

  useEffect(() => session.player.set({ newRelicBase }), [session, newRelicBase]);

  const state = useSyncExternalStore(session.subscribe, session.getState);
  return { session, player: session.player, state, binge: kit.binge };
}
