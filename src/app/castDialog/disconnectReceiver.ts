import { cast } from 'src/platform/cast';
import { deviceInfo } from 'src/platform/device';

/** Ends the session and stops what this phone has sent to the receiver. What another phone has sent continues. */
export async function disconnectReceiver(): Promise<void> {
  const client = cast.getCurrentSession()?.client;
  const status = await client?.getMediaStatus().catch(() => null);
  const isOurs = status?.mediaInfo?.customData?.deviceId === deviceInfo.uniqueId;
  await cast.endCurrentSession(isOurs);
  // Errors are ignored: the media may have already stopped when the session ended.
  if (isOurs) await client?.stop().catch(() => {});
}
