import { detailsRequest } from 'src/components/data/detailsRequest';
import { loadDetails } from 'src/components/data/loadDetails';
import { getDRMLevel } from 'src/platform/appOpener';
import { type CastLoadRequest, type CastMediaInfo, type CastState, cast } from 'src/platform/cast';
import { deviceInfo } from 'src/platform/device';
import { isAndroid, isIos, osName } from 'src/platform/os';
import { isVodData } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import { hasExpired } from 'src/services/data-manager/session';
import { UUID } from 'src/services/device/randomText';
import { PLAYER_ERRORS, type PlayerErrorRecord } from 'src/services/errors/playerErrors';
import { selectEnvConfig } from 'src/store/config/selectors';
import { store } from 'src/store/core/store';
import { setPlayer } from 'src/store/player/actions';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectChannelById } from 'src/store/stripe/selectors';
import { refreshSession } from 'src/store/user/refreshSession';
import {
  selectAccessToken,
  selectConvivaMonitoringSystem,
  selectLanguage,
  selectNPAWMonitoringSystem,
  selectUserCountryCode,
  selectUserData,
  selectUserEntitlementTag,
} from 'src/store/user/selectors';
import { getCatchupPsumUrl, getLivePsumUrl } from '../usePlayerPsum';
import { type CastSender, liveLoadRequest, onDemandLoadRequest } from './castLoadRequests';

type CastError = PlayerErrorRecord & { shouldDisplay?: boolean };

interface CastingPorts {
  /**
   * Returns the attributes that every error record contains (see `useNewRelicBase`). The receiver adds them to the
   * errors that it reports.
   */
  newRelicBase(): object | undefined;
  onError(castError: CastError): void;
}

/**
 * How long to wait before a channel is sent to the receiver. A receiver that has just been connected can't load a
 * channel immediately.
 */
const LIVE_WAIT_MS = 300;
const MAX_LOOKUPS = 3;
const LIVE_LOOKUP_FAILED = 996;
const CATCHUP_LOOKUP_FAILED = 998;

const client = () => cast.getCurrentSession()?.client;

/**
 * Finds a channel by its id, with the DASH stream that receivers need. On iOS, the channels that the phone plays have
 * other streams, so the channel comes from a separate list.
 */
const castChannel = (id: string | undefined) => selectChannelById(id, isIos())(store.getState());

/**
 * Returns the media that the receiver plays. Media that has ended, or that the receiver can't open, doesn't count,
 * because it must be sent again.
 */
async function playingMedia(): Promise<CastMediaInfo | null | undefined> {
  const status = await client()?.getMediaStatus();
  return status?.playerState === 'PLAYING' || status?.playerState === 'PAUSED' ? status.mediaInfo : undefined;
}

const drmLevel = () => (isAndroid() ? getDRMLevel().catch(() => null) : Promise.resolve(null));

/** Returns what a receiver needs to know. It can't renew the session itself, so it must not get an expired token. */
async function currentSender(newRelicBase: object | undefined): Promise<CastSender> {
  const session = selectUserData(store.getState());
  if (session && hasExpired(session, Date.now())) await refreshSession({ configLoadNeeded: false });
  const state = store.getState();
  return {
    accessToken: selectAccessToken(state),
    language: selectLanguage(state),
    countryCode: selectUserCountryCode(state),
    deviceId: deviceInfo.uniqueId,
    deviceOs: osName(),
    sessionId: UUID(),
    envConfig: selectEnvConfig(state),
    conviva: selectConvivaMonitoringSystem(state),
    npaw: selectNPAWMonitoringSystem(state),
    newRelicBase,
  };
}

/**
 * Sends what the player shows to the connected cast receiver. Only the latest item counts: an older one that is still
 * being prepared is dropped.
 */
export function createCasting({ newRelicBase, onError }: CastingPorts) {
  let latestCall = 0;
  /** The number of the latest call of `stopOwnMedia`. */
  let latestStop: number | undefined;
  /**
   * The details of the last film, episode or past programme that was cast. They contain a stream for receivers, which
   * an iPhone can't play. So on iOS, the details are loaded again when casting ends.
   */
  let castDetails: ContentMetadata | undefined;

  /**
   * Requests a stream address up to three times. Returns undefined if the service has none. The receiver then gets the
   * address that the item already contains.
   */
  async function lookUp(request: (level: string | null) => Promise<string | undefined>, failure: number) {
    for (let attempt = 0; attempt < MAX_LOOKUPS; attempt += 1) {
      const url = await request(await drmLevel());
      if (url) return url;
    }
    const record = PLAYER_ERRORS[failure];
    if (record) onError({ ...record, shouldDisplay: false });
    return undefined;
  }

  async function load(item: ContentMetadata, request: CastLoadRequest, isLatest: () => boolean) {
    const receiver = client();
    // Errors of `stop` are ignored, because the previous media may have ended already. Errors of `loadMedia` are
    // ignored, because the receiver itself reports whether it plays.
    await receiver?.stop().catch(() => {});
    if (!isLatest()) return;
    store.dispatch(setPlayer({ videoItem: item }));
    receiver?.loadMedia(request).catch(() => {});
  }

  async function castLive(item: ContentMetadata, isLatest: () => boolean) {
    const media = await playingMedia();
    await new Promise((resolve) => setTimeout(resolve, LIVE_WAIT_MS));
    const channel = castChannel(item.channel_id ?? item.id);
    if (!isLatest() || !channel) return;
    if (media?.streamType === 'LIVE' && media.contentId === String(channel.streamId)) return;
    const url = channel.psum
      ? await lookUp((level) => getLivePsumUrl(channel.id, 'DASH', level, false), LIVE_LOOKUP_FAILED)
      : undefined;
    const sender = await currentSender(newRelicBase());
    if (isLatest()) await load(channel, liveLoadRequest(item, channel, url, sender), isLatest);
  }

  async function detailsFor(item: ContentMetadata, isForCast: boolean): Promise<ContentMetadata> {
    const state = store.getState();
    const entitlementTag = selectUserEntitlementTag(state);
    const source = detailsRequest(item, {
      countryCode: selectUserCountryCode(state),
      language: selectLanguage(state),
      profile: selectActiveProfile(state),
    });
    // There is no `source` for a programme from the guide, because the programme already contains all details.
    return source ? loadDetails(item, source, entitlementTag, isForCast) : item;
  }

  function getOnDemandUrl(details: ContentMetadata, channel: ChannelMetadata | undefined) {
    const isVod = isVodData(details);
    if (isVod && !channel?.psum) return undefined;
    return lookUp(
      async (level) => (isVod ? undefined : getCatchupPsumUrl(details.id, 'DASH', level)),
      CATCHUP_LOOKUP_FAILED,
    );
  }

  async function castOnDemand(item: ContentMetadata, startSeconds: number, isLatest: () => boolean) {
    const playing = (await playingMedia())?.customData?.assetId;
    if (!isLatest() || (playing && playing === item.id)) return;
    const details = await detailsFor(item, true);
    const channel = castChannel(details.channel_id);
    if (!isLatest() || (!isVodData(details) && !channel)) return;
    castDetails = details;
    const url = await getOnDemandUrl(details, channel);
    const sender = await currentSender(newRelicBase());
    if (isLatest()) await load(details, onDemandLoadRequest(details, channel, url, startSeconds, sender), isLatest);
  }

  /**
   * Starts `work`. As soon as `startCast` is called again, `isLatest` returns false, and the older `work` must stop. If
   * the receiver or a request fails, the player stays as it is, and the user can choose again.
   */
  function startCast(work: (isLatest: () => boolean) => Promise<void>) {
    latestCall += 1;
    const thisCall = latestCall;
    work(() => thisCall === latestCall).catch(() => {});
  }

  const unsubscribe = cast.onCastStateChanged((state: CastState) => {
    const item = castDetails;
    if (state === 'CONNECTED' || !item) return;
    castDetails = undefined;
    const shown = selectPlayerConfig(store.getState()).videoItem;
    // The user may have changed to another item since then.
    if (!isIos() || (shown && shown.id !== item.id)) return;
    startCast(async (isLatest) => {
      const videoItem = await detailsFor(item, false);
      if (isLatest()) store.dispatch(setPlayer({ videoItem }));
    });
  });

  return {
    castItem: (item: ContentMetadata, startSeconds: number) =>
      startCast((isLatest) => castOnDemand(item, startSeconds, isLatest)),
    castLiveItem: (item: ContentMetadata) => startCast((isLatest) => castLive(item, isLatest)),
    /** Stops what this phone has sent, even if it is still being prepared. What another phone has sent continues. */
    stopOwnMedia() {
      startCast(async (isLatest) => {
        const status = await client()?.getMediaStatus();
        // While the receiver opens media, its status may not say yet who has sent it. Then it was probably this phone.
        const { deviceId = deviceInfo.uniqueId } = status?.mediaInfo?.customData ?? {};
        if (isLatest() && deviceId === deviceInfo.uniqueId) await client()?.stop();
      });
      latestStop = latestCall;
    },
    /** Despite its name, this keeps the session and only stops the receiver's media. */
    terminateSession: () =>
      void client()
        ?.stop()
        .catch(() => {}),
    release() {
      // The player calls `stopOwnMedia` when it closes. That must still reach the receiver.
      if (latestCall !== latestStop) latestCall += 1;
      unsubscribe();
    },
  };
}
