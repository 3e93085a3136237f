import { documents } from '../documents';
import type { Report } from './toLogs';

const FILE = 'reports.json';

/**
 * The largest number of stored reports. Without a limit, an app that crashes at every start would fill the device's
 * storage.
 */
const MOST_REPORTS = 20;

let reports: readonly Report[] | undefined;

function readReports(): readonly Report[] {
  try {
    return JSON.parse(documents.readAtOnce(FILE) || '[]');
  } catch {
    return [];
  }
}

function replaceReports(next: readonly Report[]): void {
  reports = next.slice(-MOST_REPORTS);
  try {
    documents.writeAtOnce(FILE, JSON.stringify(reports));
  } catch {
    // If the device has no free space, the reports are kept for this run only.
  }
}

/** The stored reports that haven't reached the collector yet, oldest first. */
export const keptReports = {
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
