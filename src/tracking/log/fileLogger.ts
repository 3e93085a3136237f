import { documents } from 'src/platform/documents';
import type { TimedEvent } from '../timing/timings';

const LOG_FILE = 'log.json';

/** Each append rewrites the whole file, so that two at once would lose an entry, or bring a deleted log back. */
let lastWork: Promise<unknown> = Promise.resolve();
function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const result = lastWork.then(work);
  lastWork = result.catch(() => {});
  return result;
}

async function readLog(): Promise<TimedEvent[] | undefined> {
  if (!(await documents.exists(LOG_FILE))) return undefined;
  const log = JSON.parse(await documents.readFile(LOG_FILE));
  if (!Array.isArray(log)) throw new Error(`${LOG_FILE} holds no list`);
  return log;
}

/** The finished timings on this device, oldest first, for developers. */
export const fileLogger = {
  /** Rejects when the file cannot be read or written; it then stays as it was. */
  addLogData: (entry: TimedEvent): Promise<void> =>
    inTurn(async () => documents.writeFile(LOG_FILE, JSON.stringify([...((await readLog()) ?? []), entry]))),

  /** Nothing when there is no log. Rejects when the file cannot be read. */
  getLogData: (): Promise<TimedEvent[] | undefined> => inTurn(readLog),

  deleteLogData(): void {
    inTurn(() => documents.deleteFile(LOG_FILE)).catch(() => {});
  },
};
