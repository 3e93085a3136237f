import { deviceInfo } from '../device';

export interface Report {
  system: string;
  /** "event", "error", "identify" … */
  type: string;
  /** Empty if the type alone says what happened. */
  name: string;
  payload: object;
  timeMs: number;
}

/** OpenTelemetry's numbers for the severity of a log record. */
const Severity = { INFO: 9, ERROR: 17 } as const;

function toValue(value: unknown): object {
  if (typeof value === 'boolean') return { boolValue: value };
  // The format requires whole numbers as texts, because JSON parsers lose the last digits of large numbers.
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

/** Converts reports to log records in OpenTelemetry's JSON format, with one scope for each system that reports. */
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
