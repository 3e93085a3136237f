import { getDRMLevel } from 'src/platform/appOpener';
import { isAndroid, isIos } from 'src/platform/os';
import type { FairplayDrm, VideoDrm, WidevineDrm } from 'src/platform/video/types';
import type { PlayerFailure } from 'src/services/errors/playerErrors';
import { isApiError } from 'src/services/http/ApiError';
import { selectEnvConfig } from 'src/store/config/selectors';
import { store } from 'src/store/core/store';
import { refreshSession } from 'src/store/user/refreshSession';
import { selectAccessToken } from 'src/store/user/selectors';
import { getLicenseStreamData, licenseUrl } from './getLicenseStreamData';
import { readPlaylist } from './readPlaylist';

/**
 * Tells the video component how to get a stream's licence. The settings are undefined while they are being prepared,
 * and the stream opens only after that. They are an empty object if the stream needs no licence.
 */
export type DRMSettings = VideoDrm | Record<string, never> | undefined;

interface DRMPorts {
  onChange(DRM: DRMSettings): void;
  setErrorMessage(failure: PlayerFailure): void;
}

const MAX_RETRIES = 3;

/** Whether an HLS playlist lists variants of the stream. The playlists of all protected streams do. */
const hasVariants = (playlist: string) => /^#.*EXT-X-STREAM-INF:/m.test(playlist);

/** Prepares the licences for the streams of a player. */
export function createDRMSettings({ onChange, setErrorMessage }: DRMPorts) {
  let latestCall = 0;

  function showError(call: number, error: unknown, code: number) {
    // If the user has chosen another stream in the meantime, this error no longer matters.
    if (call !== latestCall) return;
    setErrorMessage({ error: { localizedDescription: (error as Error).message, code } });
  }

  /**
   * Requests a licence, and returns undefined if it was refused for good. A refusal with the status 401 may only mean that
   * the session has expired, so the session is then renewed, but not for a request that has already been retried. Each
   * request counts its own retries: later ones, for example after the connection was lost, may find it expired again.
   */
  async function license(
    call: number,
    streamId: string,
    spc: string,
    key: string,
    retries = 0,
  ): Promise<string | undefined> {
    const state = store.getState();
    const accessToken = selectAccessToken(state);
    // Streams with several keys request their licences together, so another request may already have renewed it.
    const renewSession = async () =>
      selectAccessToken(store.getState()) !== accessToken || refreshSession({ configLoadNeeded: false });
    try {
      const granted = await getLicenseStreamData({
        streamId,
        drmType: 'fairplay',
        spcString: spc,
        accessToken,
        envConfig: selectEnvConfig(state),
        key,
      });
      // A response without a licence counts as a failed request, which is retried below. Returning undefined would end
      // the attempts without an error message.
      if (!granted) throw new Error('The response contains no licence.');
      return granted;
    } catch (error) {
      const status = isApiError(error) ? error.response?.status : undefined;
      if (status === 403 || (status === 401 && (retries > 0 || !(await renewSession())))) {
        showError(call, error, -status);
        return undefined;
      }
      if (status !== 401 && retries >= MAX_RETRIES) throw error;
      return license(call, streamId, spc, key, retries + 1);
    }
  }

  async function fairplay(call: number, streamId: string, url: string): Promise<FairplayDrm | Record<string, never>> {
    const playlist = await readPlaylist(url);
    // If the request has failed, the stream may still need a licence. The player keeps these settings when it opens the
    // stream again, and a stream without protection also plays with them.
    if (playlist !== undefined && !hasVariants(playlist)) return {};
    const { BASE_URL } = selectEnvConfig(store.getState());
    return {
      type: 'fairplay',
      certificateUrl: `${BASE_URL}/drm/fairplay/certificate.cer`,
      licenseServer: licenseUrl(BASE_URL, 'fairplay', streamId),
      getLicense: (spc, _contentId, keyUrl) => license(call, streamId, spc, keyUrl.replace(/^skd:\/\//, '')),
    };
  }

  async function widevine(streamId: string): Promise<WidevineDrm> {
    const widevineLevel = isAndroid() ? await getDRMLevel().catch(() => null) : null;
    const state = store.getState();
    return {
      type: 'widevine',
      sso: selectAccessToken(state),
      ...(widevineLevel && { widevineLevel }),
      licenseServer: licenseUrl(selectEnvConfig(state).BASE_URL, 'widevine', streamId),
    };
  }

  return {
    /** Call this for each stream, with its final address. The result arrives through `onChange`. */
    async getDRM(streamId: string | undefined, url: string | undefined): Promise<void> {
      latestCall += 1;
      const thisCall = latestCall;
      onChange(undefined);
      if (!streamId || !url) return;
      const settings = isIos() ? await fairplay(thisCall, streamId, url) : await widevine(streamId);
      if (thisCall === latestCall) onChange(settings);
    },
    release() {
      latestCall += 1;
    },
  };
}
