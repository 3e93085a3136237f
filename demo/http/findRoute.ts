import { HttpError } from './HttpError';
import type { Route } from './types';

type Match = { route: Route; params: Record<string, string> };

function decode(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    throw new HttpError(400, `"${segment}" is not a valid percent-encoded path segment`);
  }
}

function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  const wanted = pattern.split('/');
  const given = path.split('/');
  if (wanted.length !== given.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, piece] of wanted.entries()) {
    const segment = given[index] ?? '';
    if (piece.startsWith(':')) {
      if (segment === '') return undefined;
      params[piece.slice(1)] = decode(segment);
    } else if (piece !== segment) {
      return undefined;
    }
  }
  return params;
}

/**
 * Returns the first matching route. If the path exists only with other methods, the request is refused with status 405.
 */
export function findRoute(routes: Route[], method: string, path: string): Match | undefined {
  const allowed = new Set<string>();
  for (const route of routes) {
    const params = matchPath(route.pattern, path);
    if (params && (route.method === method || (method === 'HEAD' && route.method === 'GET'))) return { route, params };
    if (params) allowed.add(route.method);
  }
  if (allowed.size > 0) throw new HttpError(405, `${path} accepts ${[...allowed].join(', ')}, not ${method}`);
  return undefined;
}
