import { bodyRecord } from '../http/checks';
import { HttpError } from '../http/HttpError';
import { ok } from '../http/responses';
import type { DemoRequest } from '../http/types';

type Json = Record<string, unknown>;

function recordsOf(parent: Json, name: string): Json[] {
  const list = parent[name];
  if (!Array.isArray(list) || !list.every((entry) => typeof entry === 'object' && entry !== null)) {
    throw new HttpError(400, `"${name}" must be a list of objects`);
  }
  return list;
}

function textOf(parent: unknown, name: string, rule = /./): string {
  const value = (parent as Json | undefined)?.[name];
  if (typeof value !== 'string' || !rule.test(value))
    throw new HttpError(400, `"${name}" must be a text that matches ${rule}`);
  return value;
}

/** Reads a value of OpenTelemetry's protocol, which is an object with the type as its only key. */
function readValue(value: unknown): unknown {
  const [[type, content] = [], ...others] = Object.entries(value ?? {});
  if (others.length === 0) {
    if (type === 'stringValue' && typeof content === 'string') return content;
    if (type === 'boolValue' && typeof content === 'boolean') return content;
    if (type === 'doubleValue' && typeof content === 'number') return content;
    if (type === 'intValue') return Number(textOf(value, type, /^-?\d+$/));
    if (type === 'arrayValue') return recordsOf(content as Json, 'values').map(readValue);
    if (type === 'kvlistValue') return readAttributes(content as Json, 'values');
  }
  throw new HttpError(400, `${JSON.stringify(value)} is not a valid attribute value`);
}

const readAttributes = (parent: Json, name: string): Json =>
  Object.fromEntries(recordsOf(parent, name).map((entry) => [textOf(entry, 'key'), readValue(entry.value)]));

function readReport(system: string, record: Json) {
  const { 'report.type': type, ...payload } = readAttributes(record, 'attributes');
  const time = Number(textOf(record, 'timeUnixNano', /^\d{7,}$/).slice(0, -6));
  return { system, type, name: textOf(record, 'eventName'), payload, time };
}

/** Accepts log records like an OpenTelemetry collector, and stores them in the short form that tests need. */
export function receiveLogs(request: DemoRequest) {
  const reports = recordsOf(bodyRecord(request), 'resourceLogs')
    .flatMap((resource) => recordsOf(resource, 'scopeLogs'))
    .flatMap((scope) =>
      recordsOf(scope, 'logRecords').map((record) => readReport(textOf(scope.scope, 'name'), record)),
    );
  request.operator.events.push(...reports);
  return ok({});
}
