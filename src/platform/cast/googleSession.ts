import type { CastSession as GoogleSession } from 'react-native-google-cast';
import { googleClient } from './googleClient';
import { suspension } from './suspension';
import type { CastSession } from './types';

/** A receiver normally reports its status within a tenth of a second. */
const MAX_STATUS_WAIT_MS = 1000;

/**
 * Converts Google's session to our interface. While the connection to the receiver is interrupted, Google suspends the
 * session. Callers can go on using the same object, and their commands are sent when the session resumes.
 */
export function googleSession(session: GoogleSession) {
  const suspended = suspension();
  const { client, requestStatus, release } = googleClient(session.getClient(), suspended);
  const channels = new Map<string, ReturnType<GoogleSession['addChannel']>>();
  let latestChange = 0;

  async function sendMessage(namespace: string, message: object) {
    const channel = channels.get(namespace) ?? session.addChannel(namespace);
    channels.set(namespace, channel);
    await (await channel).sendMessage(message);
  }

  return {
    id: session.id,
    async open(): Promise<CastSession> {
      const device = await session.getCastDevice();
      // A new session doesn't know yet what the receiver plays. Without this, the client would replace it by mistake.
      await Promise.race([requestStatus(), new Promise((resolve) => setTimeout(resolve, MAX_STATUS_WAIT_MS))]);
      return {
        device: { deviceId: device?.deviceId ?? '', friendlyName: device?.friendlyName ?? '' },
        client,
        getVolume: () => session.getVolume(),
        setVolume: (volume) => suspended.whenResumed(async () => session.setVolume(volume)),
        sendMessage: (namespace, message) => suspended.whenResumed(() => sendMessage(namespace, message)),
      };
    },
    isSuspended: suspended.isOn,
    suspend() {
      latestChange += 1;
      suspended.begin();
    },
    /**
     * Requests the receiver's status first, and only then sends the delayed commands. A command applies to the media in
     * the last known status, and the receiver may play other media by now.
     */
    async resume() {
      const thisChange = latestChange;
      await requestStatus();
      if (thisChange === latestChange) suspended.resume();
    },
    end() {
      suspended.abandon();
      release();
    },
  };
}
