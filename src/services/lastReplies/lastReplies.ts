import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import { theSession } from 'src/services/http/session';
import { required } from 'src/services/records/required';
import { soon } from 'src/services/time/soon';

/** The services whose last good reply is stored on the device. A sign-out deletes these replies. */
export const KEPT_SERVICES = ['segments', 'texts', 'profiles', 'channels', 'purchases', 'places', 'consents'] as const;
export type KeptService = (typeof KEPT_SERVICES)[number];

interface KeptReplies {
  viewer: string;
  /**
   * The stored replies. The key is what a reply depends on besides the viewer, such as a language or profile. It is
   * empty if there is only one reply.
   */
  replies: Record<string, unknown>;
}

interface Question<Value> {
  service: KeptService;
  /** What the reply depends on besides the viewer, such as a language or profile. */
  of?: string;
  ask: () => Promise<unknown>;
  /** Checks and converts a fresh or stored reply. Returns undefined if the reply can't be used. */
  read: (data: unknown) => Value | undefined;
  /**
   * True if the start of the client waits for the reply. If none arrives within five seconds, the stored reply is used.
   * A reply that arrives later is stored for the next time.
   */
  isUrgent?: boolean;
  /** The value to return if the request fails and no reply is stored. */
  otherwise?: Value;
}

/** Replies are written a few seconds later, because writing a long list during a start would delay the first page. */
const WRITE_AFTER_MS = 3000;

/** The timers of replies that are not written yet, by service and `of`. */
const toBeWritten = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Sends a request to a service. If the request fails or its reply can't be read, this returns the last good reply that
 * the same viewer had. If there is none, it returns `otherwise`, and without that it rejects with the request's error.
 */
export async function freshOrLast<Value>(question: Question<Value>): Promise<{ value: Value; isFresh: boolean }> {
  const viewer = theSession().getViewer();
  const last = async () => {
    const value = (await lastReply(question.service, question.read, question.of)) ?? question.otherwise;
    return value === undefined || theSession().getViewer() !== viewer ? undefined : { value, isFresh: false };
  };
  const fresh = askAndKeep(question, viewer);
  try {
    const isLate = question.isUrgent && !(await soon(fresh));
    return (isLate && (await last())) || (await fresh);
  } catch (error) {
    const known = await last();
    if (!known) throw error;
    return known;
  }
}

async function askAndKeep<Value>({ service, of = '', ask, read }: Question<Value>, viewer: string) {
  const value = required(read(await ask()), `usable reply about ${service}`);
  const name = `${service} ${of}`;
  clearTimeout(toBeWritten.get(name));
  const write = () => {
    if (theSession().getViewer() === viewer) void keepReply(service, value, of);
  };
  toBeWritten.set(name, setTimeout(write, WRITE_AFTER_MS));
  return { value, isFresh: true };
}

/** The last good reply that this viewer had. Undefined if there is none, or if it can't be read. */
export async function lastReply<Value>(
  service: KeptService,
  read: (data: unknown) => Value | undefined,
  of = '',
): Promise<Value | undefined> {
  await lastWrite;
  const kept = (await keptReplies(service))[of];
  return kept === undefined ? undefined : read(kept);
}

/** Writes and deletions run one after another. Otherwise, two at the same time could overwrite each other. */
let lastWrite: Promise<unknown> = Promise.resolve();

const afterOtherWrites = (write: () => Promise<unknown>): Promise<void> => {
  const run = lastWrite.then(write).then(
    () => {},
    (error) => warn('lastReplies', error),
  );
  lastWrite = run;
  return run;
};

/**
 * Stores a reply on the device at once. An earlier reply that is still waiting to be written is dropped, because it may
 * lack a change that the viewer has made since then. Never rejects: the client needs the stored reply only if the
 * service fails.
 */
export const keepReply = (service: KeptService, value: unknown, of = '') => {
  clearTimeout(toBeWritten.get(`${service} ${of}`));
  const viewer = theSession().getViewer();
  return afterOtherWrites(async () => {
    const replies = { ...(await keptReplies(service)), [of]: value };
    if (theSession().getViewer() !== viewer) return;
    await keyValueStorage.setItem(storageKey(service), JSON.stringify({ viewer, replies } satisfies KeptReplies));
  });
};

export const forgetReplies = () =>
  afterOtherWrites(() => Promise.all(KEPT_SERVICES.map((service) => keyValueStorage.removeItem(storageKey(service)))));

const storageKey = (service: KeptService) => `lastReply:${service}`;

/** Replies that belong to another user, country or environment are ignored. */
async function keptReplies(service: KeptService): Promise<Record<string, unknown>> {
  try {
    const kept: Partial<KeptReplies> = JSON.parse((await keyValueStorage.getItem(storageKey(service))) ?? '{}');
    return kept.viewer === theSession().getViewer() ? { ...kept.replies } : {};
  } catch {
    return {};
  }
}
