import { deviceInfo } from '../device';

export interface Report {
  system: string;
  /** "event", "error", "identify" … */
  type: string;
  /** Empty where the type says it all. */
  name: string;
  payload: object;
  timeMs: number;
}

/** OpenTelemetry's numbers for how serious a record is. */
const Severity = { INFO: 9, ERROR: 17 } as const;

function toValue(value: unknown): object {
  if (typeof value === 'boolean') return { boolValue: value };
  // The format writes whole numbers as texts, since JSON readers lose the last digits of large ones.
  if (Number.isSafeInteger(value)) return { intValue: String(value) };
  if (Number.isFinite(value)) return { doubleValue: value };
  if (Array.isArray(value)) return { arrayValue: { values: value.map(toValue) } };
  if (typeof value === 'object' && value !== null) return { kvlistValue: { values: toAttributes(value) } };
  return { stringValue: String(value) };
}

const toAttributes = (record: object) =>
  Object.entries(record)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => ({ key, value: toValue(value) }));

const toLogRecord = ({ type, name, payload, timeMs }: Report) => ({
  timeUnixNano: `${timeMs}000000`,
  severityNumber: type === 'error' ? Severity.ERROR : Severity.INFO,
  eventName: name || type,
  attributes: toAttributes({ 'report.type': type, ...payload }),
});

/** Writes reports as the log records of OpenTelemetry's protocol in JSON: one scope for each system that reports. */
export function toLogs(reports: readonly Report[]) {
  const systems = [...new Set(reports.map(({ system }) => system))];
  const resource = {
    'service.name': 'tavorin',
    'service.version': deviceInfo.appVersion,
    'os.name': deviceInfo.systemName,
    'os.version': deviceInfo.systemVersion,
  };
  return {
    resourceLogs: [
      {
        resource: { attributes: toAttributes(resource) },
        scopeLogs: systems.map((system) => ({
          scope: { name: system },
          logRecords: reports.filter((report) => report.system === system).map(toLogRecord),
        })),
      },
    ],
  };
}
