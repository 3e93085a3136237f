import type { RouteTable } from 'src/environments/types';
import { clearResponseCache } from 'src/services/responseCache/responseCache';
import { cancelRetries } from 'src/services/responseCache/retryLater';
import { connectStore } from 'src/store/connectStore';
import { loadApiConfigSuccess } from '../config/actions';
import type { StoreAction } from '../core/types';
import { createClientStore } from '../createStore';
import type { StoreState } from '../state';
import { loginSuccess, setEntitlementTag } from '../user/actions';

const BACK_END = 'https://back.end';

export interface SentRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  authorization?: string;
  body?: unknown;
}
export type FakeResponse = { status?: number; body?: unknown };
type Responders = Record<string, (request: SentRequest) => FakeResponse | Promise<FakeResponse>>;

// A request that waits to be repeated after a failure would be sent during the next test, or keep the test process from
// ending. And a cached response of this test would stand in for a failed one of the next.
afterEach(cancelRetries);
afterEach(clearResponseCache);

/**
 * For tests: creates the client's store with its flows, signs in a Norwegian user, and mocks a back end that responds
 * by path and records the requests. `routes` contains the paths by group and key.
 */
export function startStore(routes: RouteTable, responders: Responders) {
  const sent: SentRequest[] = [];
  globalThis.fetch = jest.fn(async (address: string, init: RequestInit) => {
    const url = new URL(address);
    const request: SentRequest = {
      method: init.method ?? 'GET',
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      authorization: (init.headers as Record<string, string> | undefined)?.Authorization,
      body: init.body && JSON.parse(String(init.body)),
    };
    sent.push(request);
    const { status = 200, body } = (await responders[url.pathname]?.(request)) ?? { status: 404 };
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  }) as never;

  // The state of an earlier test in the same file, such as a pending logout, would otherwise be restored during this
  // one.
  globalThis.localStorage?.clear();
  const { store } = createClientStore();
  connectStore(store);
  const dispatch = (...actions: StoreAction[]) => actions.forEach((action) => void store.dispatch(action));
  const absolute = Object.entries(routes).map(([group, paths]) => [
    group,
    Object.fromEntries(Object.entries(paths ?? {}).map(([key, path]) => [key, BACK_END + path])),
  ]);
  dispatch(
    loadApiConfigSuccess({ routes: Object.fromEntries(absolute) }),
    loginSuccess({ accessToken: 'access', refreshToken: 'refresh', countryCode: 'no' }),
    setEntitlementTag('tag'),
  );

  /** Waits until the state meets the condition. */
  const until = (isSo: (state: StoreState) => boolean) =>
    new Promise<void>((resolve) => {
      const stop = store.subscribe(check);
      function check() {
        if (!isSo(store.getState())) return;
        stop();
        resolve();
      }
      check();
    });

  return {
    store,
    state: store.getState,
    dispatch,
    until,
    sent,
    requestsTo: (path: string) => sent.filter((request) => request.path === path),
  };
}

/** A response that arrives when the test calls `arrive`. */
export function delayedResponse() {
  let arrive: (response: FakeResponse) => void = () => {};
  const response = new Promise<FakeResponse>((resolve) => {
    arrive = resolve;
  });
  return { response, arrive };
}
