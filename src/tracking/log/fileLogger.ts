import { documents } from 'src/platform/documents';
import type { TimedEvent } from '../timing/timings';

const LOG_FILE = 'log.json';

/**
 * The last operation on the file. The next one waits for it, because each append rewrites the whole file: two at the
 * same time could lose an entry or restore a deleted log.
 */
let queue: Promise<unknown> = Promise.resolve();
function enqueue<Result>(work: () => Promise<Result>): Promise<Result> {
  const result = queue.then(work);
  queue = result.catch(() => {});
  return result;
}

async function readLog(): Promise<TimedEvent[] | undefined> {
  if (!(await documents.exists(LOG_FILE))) return undefined;
  const log = JSON.parse(await documents.readFile(LOG_FILE));
  if (!Array.isArray(log)) throw new Error(`${LOG_FILE} holds no list`);
  return log;
}

/** Stores the finished timings on this device for developers, oldest first. */
export const fileLogger = {
  /** Rejects if the file can't be read or written. The file then stays unchanged. */
  addLogData: (entry: TimedEvent): Promise<void> =>
    enqueue(async () => documents.writeFile(LOG_FILE, JSON.stringify([...((await readLog()) ?? []), entry]))),

  /** Returns undefined if there is no log. Rejects if the file can't be read. */
  getLogData: (): Promise<TimedEvent[] | undefined> => enqueue(readLog),

  deleteLogData(): void {
    enqueue(() => documents.deleteFile(LOG_FILE)).catch(() => {});
  },
};
