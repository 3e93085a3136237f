import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import { getSession } from 'src/services/http/session';
import { required } from 'src/services/records/required';
import { withTimeout } from 'src/services/time/withTimeout';

/**
 * The services whose last good response is stored on the device. A sign-out deletes these responses. The names are part
 * of the storage keys, so the bookmarks are still called `places`: under a new name, the stored ones would not be
 * found.
 */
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
   * The stored responses. The key is what a response depends on besides the viewer, such as a language or profile. It
   * is empty if there is only one response. The field can't be renamed, because it is part of what is stored on the
   * device.
   */
  replies: Record<string, unknown>;
}

interface NetworkFirstOptions<Value> {
  service: CachedService;
  /** What the response depends on besides the viewer, such as a language or profile. */
  varyBy?: string;
  request: () => Promise<unknown>;
  /** Checks and converts a fresh or stored response. Returns undefined if the response can't be used. */
  read: (data: unknown) => Value | undefined;
  /**
   * True if the start of the client waits for the response. If none arrives within five seconds, the stored one is
   * used. A response that arrives later is stored for the next time.
   */
  isUrgent?: boolean;
  /** The value to return if the request fails and no response is stored. */
  fallback?: Value;
}

/** Responses are written a few seconds later, because writing a long list during a start would delay the first page. */
const WRITE_AFTER_MS = 3000;

/** The timers of responses that are not written yet, by service and `varyBy`. */
const pendingWrites = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Sends a request to a service. If the request fails or its response can't be read, this returns the last good response
 * that the same viewer had. If there is none, it returns `fallback`, and without that it rejects with the request's
 * error.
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
  const value = required(read(await request()), `usable response about ${service}`);
  const name = `${service} ${varyBy}`;
  clearTimeout(pendingWrites.get(name));
  const write = () => {
    if (getSession().getViewer() === viewer) void cacheResponse(service, value, varyBy);
  };
  pendingWrites.set(name, setTimeout(write, WRITE_AFTER_MS));
  return { value, isFresh: true };
}

/** The last good response that this viewer had. Undefined if there is none, or if it can't be read. */
export async function getCachedResponse<Value>(
  service: CachedService,
  read: (data: unknown) => Value | undefined,
  varyBy = '',
): Promise<Value | undefined> {
  await writeQueue;
  const stored = (await readCache(service))[varyBy];
  return stored === undefined ? undefined : read(stored);
}

/** Writes and deletions run one after another. Otherwise, two at the same time could overwrite each other. */
let writeQueue: Promise<unknown> = Promise.resolve();

const enqueueWrite = (write: () => Promise<unknown>): Promise<void> => {
  const run = writeQueue.then(write).then(
    () => {},
    (error) => warn('responseCache', error),
  );
  writeQueue = run;
  return run;
};

/**
 * Stores a response on the device at once. An earlier response that is still waiting to be written is dropped, because
 * it may lack a change that the viewer has made since then. Never rejects: the client needs the stored response only if
 * the service fails.
 */
export const cacheResponse = (service: CachedService, value: unknown, varyBy = '') => {
  clearTimeout(pendingWrites.get(`${service} ${varyBy}`));
  const viewer = getSession().getViewer();
  return enqueueWrite(async () => {
    const responses = { ...(await readCache(service)), [varyBy]: value };
    if (getSession().getViewer() !== viewer) return;
    await keyValueStorage.setItem(
      storageKey(service),
      JSON.stringify({ viewer, replies: responses } satisfies CacheEntry),
    );
  });
};

export const clearResponseCache = () =>
  enqueueWrite(() => Promise.all(CACHED_SERVICES.map((service) => keyValueStorage.removeItem(storageKey(service)))));

const storageKey = (service: CachedService) => `lastReply:${service}`;

/** Responses that belong to another user, country or environment are ignored. */
async function readCache(service: CachedService): Promise<Record<string, unknown>> {
  try {
    const stored: Partial<CacheEntry> = JSON.parse((await keyValueStorage.getItem(storageKey(service))) ?? '{}');
    return stored.viewer === getSession().getViewer() ? { ...stored.replies } : {};
  } catch {
    return {};
  }
}
