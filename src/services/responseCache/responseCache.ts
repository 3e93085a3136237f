import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import { createResponseOrder } from 'src/services/http/responseOrder';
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

/**
 * What is stored under one key. Each language or profile has an entry of its own, because a household's bookmarks
 * together take so long to write that the player would stutter.
 */
interface CacheEntry {
  viewer: string;
  /**
   * The stored response, by what it depends on besides the viewer, such as a language or profile. That text is empty if
   * there is only one response. Earlier versions stored the responses for all languages or profiles in one entry. The
   * field can't be renamed, because it is part of what is stored on the device.
   */
  replies: Record<string, unknown>;
  /** In a service's main entry: the languages or profiles that have an entry of their own. */
  others?: string[];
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
   * returned.
   */
  isUrgent?: boolean;
  /** The value to return if the request fails and no response is stored. */
  fallback?: Value;
}

interface KnownResponse<Value> {
  value: Value;
  /** False if `value` is from an earlier response, or the `fallback`. */
  isFresh: boolean;
  /**
   * If `value` is not fresh, this is the response in case it is only slow. Use it as soon as it arrives: if every client
   * sent the request again instead, a slow service would stay slow. Resolves to undefined if the request has failed and
   * should be repeated later. Never settles if the viewer signs out.
   */
  slowResponse?: Promise<Value | undefined>;
}

/** Responses are written a few seconds later, because writing a long list during a start would delay the first page. */
const WRITE_AFTER_MS = 3000;

/** The responses that are not written yet, by storage key. */
const pendingWrites = new Map<string, { write: () => void; timer: ReturnType<typeof setTimeout> }>();

/** By storage key. A late response must not replace a newer one, or a change by the viewer. */
const responseOrders = new Map<string, ReturnType<typeof createResponseOrder>>();

function orderOf(key: string) {
  const order = responseOrders.get(key) ?? createResponseOrder();
  responseOrders.set(key, order);
  return order;
}

/**
 * Sends a request to a service. If the request fails or its response can't be read, this returns the last good response
 * that the same viewer had. If there is none, it returns `fallback`, and without that it rejects with the request's
 * error.
 */
export async function networkFirst<Value>(options: NetworkFirstOptions<Value>): Promise<KnownResponse<Value>> {
  const viewer = getSession().getViewer();
  const isSameViewer = () => getSession().getViewer() === viewer;
  const fresh = fetchAndCache(options, viewer);
  const last = async (): Promise<KnownResponse<Value> | undefined> => {
    const value = (await getCachedResponse(options.service, options.read, options.varyBy)) ?? options.fallback;
    if (value === undefined || !isSameViewer()) return undefined;
    const slowResponse = new Promise<Value | undefined>((resolve) => {
      const arrived = fresh.then((response) => (response.isNewest ? response.value : undefined));
      void arrived.catch(() => undefined).then((response) => isSameViewer() && resolve(response));
    });
    return { value, isFresh: false, slowResponse };
  };
  try {
    const isSlow = options.isUrgent && !(await withTimeout(fresh));
    return (isSlow && (await last())) || { value: (await fresh).value, isFresh: true };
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
  const key = storageKey(service, varyBy);
  const accept = orderOf(key).startRequest();
  const value = required(read(await request()), `usable response about ${service}`);
  const isNewest = accept();
  if (isNewest) writeLater(key, () => void writeResponse(viewer, service, value, varyBy));
  return { value, isNewest };
}

function writeLater(key: string, write: () => void) {
  takePendingWrite(key);
  pendingWrites.set(key, { write, timer: setTimeout(() => takePendingWrite(key)?.(), WRITE_AFTER_MS) });
}

/** Cancels a pending write, and returns the function that would have written the response. */
function takePendingWrite(key: string) {
  const pending = pendingWrites.get(key);
  clearTimeout(pending?.timer);
  pendingWrites.delete(key);
  return pending?.write;
}

/** The last good response that this viewer had. Undefined if there is none, or if it can't be read. */
export async function getCachedResponse<Value>(
  service: CachedService,
  read: (data: unknown) => Value | undefined,
  varyBy = '',
): Promise<Value | undefined> {
  takePendingWrite(storageKey(service, varyBy))?.();
  await writeQueue;
  const viewer = getSession().getViewer();
  const own = await readEntry(viewer, service, varyBy);
  const stored = (own ?? (await readEntry(viewer, service)))?.replies[varyBy];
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
 * Stores data on the device at once, after the viewer has changed them. Responses to earlier requests are then no longer
 * stored, because they may lack the change. Never rejects: the client needs the stored data only if the service fails.
 */
export const cacheResponse = (service: CachedService, value: unknown, varyBy = '') => {
  const key = storageKey(service, varyBy);
  orderOf(key).noteChange();
  takePendingWrite(key);
  return writeResponse(getSession().getViewer(), service, value, varyBy);
};

const writeResponse = (viewer: string, service: CachedService, value: unknown, varyBy: string) =>
  enqueueWrite(async () => {
    if (getSession().getViewer() !== viewer) return;
    const main = await readEntry(viewer, service);
    // Another user's entries are deleted, not left behind.
    if (!main) await removeEntries(service);
    const { '': shared, ...fromEarlierVersion } = main?.replies ?? {};
    const others = [...new Set([...(main?.others ?? []), ...Object.keys(fromEarlierVersion), varyBy])].filter(Boolean);

    // If the client ends between two of these writes, no response is lost, and a sign-out still finds each entry.
    const write = (name: string, response: unknown, index?: Pick<CacheEntry, 'others'>) => {
      const entry: CacheEntry = { viewer, replies: { [name]: response }, ...index };
      return keyValueStorage.setItem(storageKey(service, name), JSON.stringify(entry));
    };
    for (const [name, response] of Object.entries(fromEarlierVersion)) await write(name, response);
    if (!varyBy || others.length !== main?.others?.length) await write('', varyBy ? shared : value, { others });
    if (varyBy) await write(varyBy, value);
  });

export function clearResponseCache() {
  for (const key of pendingWrites.keys()) takePendingWrite(key);
  return enqueueWrite(() => Promise.all(CACHED_SERVICES.map(removeEntries)));
}

async function removeEntries(service: CachedService) {
  const { others = [], replies = {} } = await parseEntry(storageKey(service));
  for (const name of [...others, ...Object.keys(replies), '']) {
    await keyValueStorage.removeItem(storageKey(service, name));
  }
}

const storageKey = (service: CachedService, varyBy = '') => `lastReply:${service}${varyBy && `:${varyBy}`}`;

/** Entries that belong to another user, country or environment are ignored. */
async function readEntry(viewer: string, service: CachedService, varyBy?: string): Promise<CacheEntry | undefined> {
  const { replies, others, ...stored } = await parseEntry(storageKey(service, varyBy));
  return stored.viewer === viewer ? { viewer, replies: { ...replies }, others } : undefined;
}

async function parseEntry(key: string): Promise<Partial<CacheEntry>> {
  try {
    return JSON.parse((await keyValueStorage.getItem(key)) ?? '{}') ?? {};
  } catch {
    return {};
  }
}
