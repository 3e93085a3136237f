import { documents } from 'src/platform/documents';
import { EventName } from '../timing/timingNames';
import type { TimedEvent } from '../timing/timings';
import { fileLogger } from './fileLogger';

const timing = (duration: number): TimedEvent => ({
  eventName: EventName.PLAY,
  startTime: 1,
  endTime: 2,
  duration,
  extraData: {},
  newRelicKPIKey: undefined,
});
const durations = async () => (await fileLogger.getLogData())?.map(({ duration }) => duration);

test('timings that finish together are all stored, in their order, until the log is deleted', async () => {
  expect(await fileLogger.getLogData()).toBeUndefined();
  const appends = [1, 2, 3].map((duration) => fileLogger.addLogData(timing(duration)));
  expect(await durations()).toEqual([1, 2, 3]);
  await Promise.all(appends);
  expect(await documents.readFile('log.json')).not.toContain('newRelicKPIKey');

  const late = fileLogger.addLogData(timing(4));
  fileLogger.deleteLogData();
  fileLogger.deleteLogData();
  await late;
  expect(await fileLogger.getLogData()).toBeUndefined();
});

test.each(['[{"eventName":"Pl', '{}'])('a damaged log (%s) stays unchanged until it is deleted', async (broken) => {
  await documents.writeFile('log.json', broken);
  await expect(fileLogger.addLogData(timing(1))).rejects.toThrow();
  await expect(fileLogger.getLogData()).rejects.toThrow();
  expect(await documents.readFile('log.json')).toBe(broken);
  fileLogger.deleteLogData();
  await fileLogger.addLogData(timing(2));
  expect(await durations()).toEqual([2]);
  fileLogger.deleteLogData();
});
