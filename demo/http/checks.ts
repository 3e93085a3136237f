import { HttpError } from './HttpError';
import type { DemoRequest } from './types';

type Rule = RegExp | readonly string[];

const fits = (rule: Rule, value: string) => (rule instanceof RegExp ? rule.test(value) : rule.includes(value));

const describe = (rule: Rule) => (rule instanceof RegExp ? `match ${rule}` : `be one of ${rule.join(', ')}`);

export const anyText = /./;
export const wholeNumber = /^\d+$/;
export const flag = ['true', 'false'] as const;
export const streamTypes = ['DASH', 'HLS'] as const;
export const languages = ['en', 'no', 'sv', 'da', 'fi'] as const;
export const countries = ['no', 'se', 'dk', 'fi'] as const;

/** Requires all parameters in `rules`, and checks their values. */
export function requireQuery(request: DemoRequest, rules: Record<string, Rule>) {
  for (const name of Object.keys(rules)) {
    if (request.query[name] === undefined) throw new HttpError(400, `Query parameter "${name}" is missing`);
  }
  checkQuery(request, rules);
}

/** Checks the values of the parameters in `rules`. The request may leave out any of them. */
export function checkQuery(request: DemoRequest, rules: Record<string, Rule>) {
  const { withoutEntitlementTag } = request.operator.switches;
  for (const [name, rule] of Object.entries(rules)) {
    const value = request.query[name];
    if (name === 'entitlementTag' && withoutEntitlementTag) continue;
    if (value !== undefined && !fits(rule, value)) {
      throw new HttpError(400, `Query parameter "${name}" is "${value}" but must ${describe(rule)}`);
    }
  }
}

/** Requires the headers that the client's HTTP client adds to every request. */
export function requireAppHeaders({ headers, method }: DemoRequest) {
  const rules: Record<string, Rule> = {
    'x-tavorin-appvariant': ['TAVORIN'],
    'x-tavorin-devicetype': ['IOS', 'ANDROID'],
    'x-tavorin-clientversion': /^\S+ \(.*\)$/,
    'content-type': /^application\/json\b/,
  };
  for (const [name, rule] of Object.entries(rules)) {
    const value = String(headers[name] ?? '');
    if (!fits(rule, value)) {
      throw new HttpError(400, `${method}: header "${name}" is "${value}" but must ${describe(rule)}`);
    }
  }
}

export function bodyRecord({ body }: DemoRequest): Record<string, unknown> {
  if (typeof body !== 'object' || body === null || Array.isArray(body)) {
    throw new HttpError(400, 'The body must be a JSON object');
  }
  return body as Record<string, unknown>;
}

export function requireText(record: Record<string, unknown>, name: string, rule: Rule = anyText): string {
  const value = record[name];
  if (typeof value !== 'string' || !fits(rule, value)) {
    throw new HttpError(400, `Body field "${name}" must be a text and ${describe(rule)}`);
  }
  return value;
}
