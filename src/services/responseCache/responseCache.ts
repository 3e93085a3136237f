import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import { getSession } from 'src/services/http/session';
import { required } from 'src/services/records/required';
import { withTimeout } from 'src/services/time/withTimeout';

/** The services whose last good reply is stored on the device. A sign-out deletes these replies. */
export const CACHED_SERVICES = [
  'segments',
  'texts',
  'profiles',
  'channels',
  'purchases',
  'places',
  'consents',
] as const;
export type CachedService = (typeof CACHED_SERVICES)[number];

interface CacheEntry {
  viewer: string;
  /**
   * The stored replies. The key is what a reply depends on besides the viewer, such as a language or profile. It is
   * empty if there is only one reply.
   */
  replies: Record<string, unknown>;
}

interface NetworkFirstOptions<Value> {
  service: CachedService;
  /** What the reply depends on besides the viewer, such as a language or profile. */
  varyBy?: string;
  request: () => Promise<unknown>;
  /** Checks and converts a fresh or stored reply. Returns undefined if the reply can't be used. */
  read: (data: unknown) => Value | undefined;
  /**
   * True if the start of the client waits for the reply. If none arrives within five seconds, the stored reply is used.
   * A reply that arrives later is stored for the next time.
   */
  isUrgent?: boolean;
  /** The value to return if the request fails and no reply is stored. */
  fallback?: Value;
}

/** Replies are written a few seconds later, because writing a long list during a start would delay the first page. */
const WRITE_AFTER_MS = 3000;

/** The timers of replies that are not written yet, by service and `varyBy`. */
const pendingWrites = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Sends a request to a service. If the request fails or its reply can't be read, this returns the last good reply that
 * the same viewer had. If there is none, it returns `fallback`, and without that it rejects with the request's error.
 */
export async function networkFirst<Value>(
  options: NetworkFirstOptions<Value>,
): Promise<{ value: Value; isFresh: boolean }> {
  const viewer = getSession().getViewer();
  const last = async () => {
    const value = (await getCachedResponse(options.service, options.read, options.varyBy)) ?? options.fallback;
    return value === undefined || getSession().getViewer() !== viewer ? undefined : { value, isFresh: false };
  };
  const fresh = fetchAndCache(options, viewer);
  try {
    const isLate = options.isUrgent && !(await withTimeout(fresh));
    return (isLate && (await last())) || (await fresh);
  } catch (error) {
    const known = await last();
    if (!known) throw error;
    return known;
  }
}

async function fetchAndCache<Value>(
  { service, varyBy = '', request, read }: NetworkFirstOptions<Value>,
  viewer: string,
) {
  const value = required(read(await request()), `usable reply about ${service}`);
  const name = `${service} ${varyBy}`;
  clearTimeout(pendingWrites.get(name));
  const write = () => {
    if (getSession().getViewer() === viewer) void cacheResponse(service, value, varyBy);
  };
  pendingWrites.set(name, setTimeout(write, WRITE_AFTER_MS));
  return { value, isFresh: true };
}

/** The last good reply that this viewer had. Undefined if there is none, or if it can't be read. */
export async function getCachedResponse<Value>(
  service: CachedService,
  read: (data: unknown) => Value | undefined,
  varyBy = '',
): Promise<Value | undefined> {
  await writeQueue;
  const kept = (await readCache(service))[varyBy];
  return kept === undefined ? undefined : read(kept);
}

/** Writes and deletions run one after another. Otherwise, two at the same time could overwrite each other. */
let writeQueue: Promise<unknown> = Promise.resolve();

const enqueueWrite = (write: () => Promise<unknown>): Promise<void> => {
  const run = writeQueue.then(write).then(
    () => {},
    (error) => warn('lastReplies', error),
  );
  writeQueue = run;
  return run;
};

/**
 * Stores a reply on the device at once. An earlier reply that is still waiting to be written is dropped, because it may
 * lack a change that the viewer has made since then. Never rejects: the client needs the stored reply only if the
 * service fails.
 */
export const cacheResponse = (service: CachedService, value: unknown, varyBy = '') => {
  clearTimeout(pendingWrites.get(`${service} ${varyBy}`));
  const viewer = getSession().getViewer();
  return enqueueWrite(async () => {
    const replies = { ...(await readCache(service)), [varyBy]: value };
    if (getSession().getViewer() !== viewer) return;
    await keyValueStorage.setItem(storageKey(service), JSON.stringify({ viewer, replies } satisfies CacheEntry));
  });
};

export const clearResponseCache = () =>
  enqueueWrite(() => Promise.all(CACHED_SERVICES.map((service) => keyValueStorage.removeItem(storageKey(service)))));

const storageKey = (service: CachedService) => `lastReply:${service}`;

/** Replies that belong to another user, country or environment are ignored. */
async function readCache(service: CachedService): Promise<Record<string, unknown>> {
  try {
    const kept: Partial<CacheEntry> = JSON.parse((await keyValueStorage.getItem(storageKey(service))) ?? '{}');
    return kept.viewer === getSession().getViewer() ? { ...kept.replies } : {};
  } catch {
    return {};
  }
}
