import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { buildSettings } from 'src/environments/buildSettings';
import { appState } from '../appState';
import { deviceInfo } from '../device';
import { keyValueStorage } from '../keyValueStorage';
import { warn } from '../logger';
import { postJson } from '../postJson';
import { randomUuid } from '../random';
import type { SwrveProject } from './types';

const MAX_QUEUED = 500;
const SEND_AFTER_MS = 10_000;
const RETRY_AFTER_MS = 60_000;
/** The service's own rule: if the user returns to the app after more than this time, a new session begins. */
const SESSION_TIMEOUT_MS = 30_000;

interface User {
  /** The id that the service uses for this user. */
  id: string;
  isIdentified: boolean;
  /** The number of the user's latest event. The service uses these numbers to recognise events that arrive twice. */
  lastNumber: number;
}

interface Stored {
  deviceId: string;
  /** The keys are the operator's own ids of the users. */
  users: Record<string, User>;
  waiting: { userId: string; entry: object }[];
}

/** The key for a user who hasn't been identified. */
const NOBODY = '';

const NO_ATTRIBUTES = '{}';

const newUser = (): User => ({ id: randomUuid(), isIdentified: false, lastNumber: 0 });

async function restore(storageKey: string): Promise<Stored> {
  const fresh: Stored = { deviceId: randomUuid(), users: {}, waiting: [] };
  try {
    return { ...fresh, ...JSON.parse((await keyValueStorage.getItem(storageKey)) ?? '{}') };
  } catch {
    return fresh;
  }
}

/** Converts all values to texts, because the service accepts nothing else. Leaves out missing values. */
const toTexts = (record: object): Record<string, string> =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => [name, String(value)]),
  );

/**
 * Sends events to the Events API of a project. Events that can't be sent yet are stored, and are still there after a
 * restart.
 */
export class SwrveService {
  private readonly url: string;
  private readonly storageKey: string;
  private readonly stored: Promise<Stored>;
  private queue: Promise<void> = Promise.resolve();
  private userId = NOBODY;
  private sessionUserId: string | undefined;
  private knownAttributes = NO_ATTRIBUTES;
  private sendTimer: ReturnType<typeof setTimeout> | undefined;
  private isSending = false;

  constructor(private readonly project: SwrveProject) {
    this.url = buildSettings.SWRVE_URL.replace('{app}', String(project.SWRVE_APP_ID));
    this.storageKey = `swrve/${project.SWRVE_APP_ID}`;
    this.stored = restore(this.storageKey);
    let leftMs = Number.POSITIVE_INFINITY;
    appState.subscribe((state) => {
      if (state === 'background') leftMs = Date.now();
      if (state === 'active' && Date.now() - leftMs > SESSION_TIMEOUT_MS) this.sessionUserId = undefined;
    });
  }

  /** All events after this call belong to no known user, until `identify` is called. */
  start(): void {
    this.knownAttributes = NO_ATTRIBUTES;
    void this.enqueue(() => {
      this.userId = NOBODY;
    });
  }

  identify(userId: string): Promise<void> {
    return this.enqueue(async ({ users, deviceId }) => {
      this.userId = userId;
      users[userId] ??= newUser();
      const user = users[userId];
      // The service's id of a user never changes, so it is requested only once. After that, `identify` also works
      // without a connection.
      if (user.isIdentified) return;
      const { text } = await postJson(`${this.url.replace('api.swrve.com', 'identity.swrve.com')}/identify`, {
        api_key: this.project.SWRVE_API_KEY,
        swrve_id: user.id,
        external_user_id: userId,
        unique_device_id: deviceId,
      });
      const { swrve_id } = JSON.parse(text);
      if (typeof swrve_id !== 'string') throw new Error('The service has refused the user');
      Object.assign(user, { id: swrve_id, isIdentified: true });
    });
  }

  /**
   * Sends the user's properties if they have changed since the last call. Callers pass them with every event, but they
   * rarely change.
   */
  userUpdate(properties: object, timeMs: number): void {
    const attributes = toTexts(properties);
    const known = JSON.stringify(attributes);
    if (known === this.knownAttributes) return;
    this.knownAttributes = known;
    this.add({ type: 'user', attributes }, timeMs);
  }

  event(name: string, payload: object, timeMs: number): void {
    this.add({ type: 'event', name, payload: toTexts(payload) }, timeMs);
  }

  private add(report: object, timeMs: number): void {
    void this.enqueue(({ users, waiting }) => {
      const { userId } = this;
      users[userId] ??= newUser();
      const user = users[userId];
      const reports = this.sessionUserId === userId ? [report] : [{ type: 'session_start' }, report];
      this.sessionUserId = userId;
      for (const each of reports) {
        user.lastNumber += 1;
        waiting.push({ userId, entry: { ...each, time: timeMs, seqnum: user.lastNumber } });
      }
      waiting.splice(0, waiting.length - MAX_QUEUED);
      this.scheduleSend(SEND_AFTER_MS);
    });
  }

  /** Sends what still waits, without the usual delay. Each event is sent for the user to whom it belongs. */
  async sendWaiting(): Promise<void> {
    await this.queue;
    const { waiting } = await this.stored;
    if (waiting.length > 0 && !this.isSending) await this.send();
  }

  /** Runs the steps one after another, so that each event is stored for the right user. */
  private enqueue(change: (stored: Stored) => void | Promise<void>): Promise<void> {
    const step = this.queue.then(async () => {
      const stored = await this.stored;
      await change(stored);
      await keyValueStorage
        .setItem(this.storageKey, JSON.stringify(stored))
        .catch((error) => warn('SwrveService', error));
    });
    this.queue = step.catch(() => {});
    return step;
  }

  private scheduleSend(delayMs: number): void {
    // A request that is under way schedules the next one itself.
    if (!this.isSending) this.sendTimer ??= setTimeout(() => void this.send(), delayMs);
  }

  private async send(): Promise<void> {
    clearTimeout(this.sendTimer);
    this.sendTimer = undefined;
    this.isSending = true;
    const stored = await this.stored;
    const userId = stored.waiting[0]?.userId ?? NOBODY;
    const batch = stored.waiting.filter((report) => report.userId === userId);
    const isTaken = await this.post(stored, userId, batch);
    if (isTaken) {
      await this.enqueue(() => {
        stored.waiting = stored.waiting.filter((report) => !batch.includes(report));
      });
    }
    this.isSending = false;
    if (stored.waiting.length > 0) this.scheduleSend(isTaken ? SEND_AFTER_MS : RETRY_AFTER_MS);
  }

  private async post({ users, deviceId }: Stored, userId: string, batch: Stored['waiting']): Promise<boolean> {
    const { SWRVE_APP_ID, SWRVE_API_KEY } = this.project;
    const user = users[userId]?.id;
    const seconds = Math.floor(Date.now() / 1000);
    const signature = bytesToHex(md5(utf8ToBytes(`${user}${seconds}${SWRVE_API_KEY}`)));
    try {
      const { status } = await postJson(`${this.url}/1/batch`, {
        user,
        session_token: `${SWRVE_APP_ID}=${user}=${seconds}=${signature}`,
        version: 3,
        app_version: deviceInfo.appVersion,
        unique_device_id: deviceId,
        data: batch.map(({ entry }) => entry),
      });
      // Events that the service rejects as invalid count as sent, too: it would only reject them again.
      return status < 500 && status !== 429;
    } catch {
      return false;
    }
  }
}
