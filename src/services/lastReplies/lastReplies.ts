import { keyValueStorage } from 'src/platform/keyValueStorage';
import { warn } from 'src/platform/logger';
import { theSession } from 'src/services/http/session';
import { required } from 'src/services/records/required';
import { soon } from 'src/services/time/soon';

/** Whose last good reply stays on the device. Everything here is forgotten when the user signs out. */
export const KEPT_SERVICES = ['segments', 'texts', 'profiles', 'channels', 'purchases', 'places', 'consents'] as const;
export type KeptService = (typeof KEPT_SERVICES)[number];

interface KeptReplies {
  viewer: string;
  /** By what the reply depends on besides the viewer: a language or a profile. */
  replies: Record<string, unknown>;
}

interface Question<Value> {
  service: KeptService;
  /** The language or profile that the reply is for, where it depends on one. */
  of?: string;
  ask: () => Promise<unknown>;
  /** Nothing for a reply that can't be used. A kept reply is read by it, too. */
  read: (data: unknown) => Value | undefined;
  /** The last reply serves after five seconds, too: a start waits for this one. The late reply is kept for the next time. */
  isUrgent?: boolean;
  /** What the caller can do with where there is no last reply, either. */
  otherwise?: Value;
}

/** What a start needs goes first: writing a long list takes time from drawing the first page. */
const WRITE_AFTER_MS = 3000;

/** Replies that are still to be written, by service and what they depend on. */
const toBeWritten = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * The service's answer, or the last good one that this viewer had when the service fails or answers nonsense, or else
 * `otherwise`. Without any of these it fails as the request did.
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

/** The last good reply that this viewer had; nothing when there is none, or none that can be read. */
export async function lastReply<Value>(
  service: KeptService,
  read: (data: unknown) => Value | undefined,
  of = '',
): Promise<Value | undefined> {
  await lastWrite;
  const kept = (await keptReplies(service))[of];
  return kept === undefined ? undefined : read(kept);
}

/** Writes and removals of one service follow each other: two at once would lose one of them. */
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
 * Takes the place of a reply that has come but is not written yet: the viewer may have changed something since. Never
 * fails: without the kept reply the client works as long as the service does.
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

/** Another user's replies, or those from another country, count as none. */
async function keptReplies(service: KeptService): Promise<Record<string, unknown>> {
  try {
    const kept: Partial<KeptReplies> = JSON.parse((await keyValueStorage.getItem(storageKey(service))) ?? '{}');
    return kept.viewer === theSession().getViewer() ? { ...kept.replies } : {};
  } catch {
    return {};
  }
}
