import { documents } from '../documents';
import type { Report } from './toLogs';

const FILE = 'reports.json';

/**
 * The largest number of stored reports. Without a limit, an app that crashes at every start would fill the device's
 * storage.
 */
const MAX_REPORTS = 20;

let reports: readonly Report[] | undefined;

function readReports(): readonly Report[] {
  try {
    return JSON.parse(documents.readSync(FILE) || '[]');
  } catch {
    return [];
  }
}

function replaceReports(next: readonly Report[]): void {
  reports = next.slice(-MAX_REPORTS);
  try {
    documents.writeSync(FILE, JSON.stringify(reports));
  } catch {
    // If the device has no free space, the reports only last for this run.
  }
}

/** The stored reports that haven't reached the collector yet, oldest first. */
export const storedReports = {
  all(): readonly Report[] {
    reports ??= readReports();
    return reports;
  },
  add(report: Report): void {
    replaceReports([...this.all(), report]);
  },
  remove(taken: readonly Report[]): void {
    const others = this.all().filter((report) => !taken.includes(report));
    if (others.length < this.all().length) replaceReports(others);
  },
};
