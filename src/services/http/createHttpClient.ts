import { reachability } from 'src/platform/reachability';
import { checkSuccesStatus } from 'src/services/errors/checkSuccesStatus';
import { isOlderThan } from 'src/services/refresh/requestTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { ApiError, NETWORK_ERROR_MESSAGE } from './ApiError';
import { isPrefetching, sendPrefetch, takePrefetched } from './prefetch';
import { recordFailure } from './recordFailure';
import { type ApiRequest, type ApiResponse, type QueryValue, type RawResponse, readErrorBody } from './types';

export interface Interceptors {
  /** Changes every request before it is sent. */
  request?: (request: ApiRequest) => ApiRequest;
  response?: (response: ApiResponse) => ApiResponse;
  /** Handles a failed request: returns the response of another request, or throws. */
  onResponseError?: (error: ApiError) => Promise<ApiResponse>;
}

type RequestOptions = Omit<ApiRequest, 'method' | 'url' | 'data'>;

interface HttpClient {
  (request: ApiRequest): Promise<ApiResponse>;
  get(url: string, options?: RequestOptions): Promise<ApiResponse>;
  delete(url: string, options?: RequestOptions): Promise<ApiResponse>;
  post(url: string, data?: unknown, options?: RequestOptions): Promise<ApiResponse>;
  put(url: string, data?: unknown, options?: RequestOptions): Promise<ApiResponse>;
}

export function createHttpClient(interceptors: Interceptors = {}): HttpClient {
  const call = async (request: ApiRequest): Promise<ApiResponse> => {
    const prepared = interceptors.request?.(request) ?? request;
    const startedMs = Date.now();
    if (isPrefetching()) return sendPrefetch(prepared, () => send(prepared));
    try {
      const response = await (takePrefetched(prepared, () => send(prepared)) ?? send(prepared));
      return interceptors.response?.(response) ?? response;
    } catch (error) {
      recordFailure(error, startedMs);
      if (error instanceof ApiError && interceptors.onResponseError) return interceptors.onResponseError(error);
      throw error;
    }
  };
  return Object.assign(call, {
    get: (url: string, options?: RequestOptions) => call({ ...options, method: 'GET', url }),
    delete: (url: string, options?: RequestOptions) => call({ ...options, method: 'DELETE', url }),
    post: (url: string, data?: unknown, options?: RequestOptions) => call({ ...options, method: 'POST', url, data }),
    put: (url: string, data?: unknown, options?: RequestOptions) => call({ ...options, method: 'PUT', url, data }),
  });
}

function withQuery(url: string, params: Record<string, QueryValue> = {}): string {
  const query = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
  if (!query) return url;
  return url + (url.includes('?') ? '&' : '?') + query;
}

/** The pause before a lost request is sent again. */
const RETRY_AFTER_MS = 500;
/** After a request has timed out, Android uses its dead connection for another second. */
const RETRY_AFTER_TIMEOUT_MS = 1100;
/** A lost request that took longer has timed out, because Android's limit is 12 seconds. Any other one was cut off. */
const TIMED_OUT_MS = 10_000;

/** When the last request was lost for good. 0 if a response has arrived since, or the device's connection has changed. */
let unreachableMs = 0;
/** Longer than the five minutes to which the pauses between failed requests grow (`retryLater`). */
const UNREACHABLE_MS = TimeUnit.MINUTES.toMillis(6);
let isListening = false;

function noteUnreachable() {
  if (!isListening) {
    isListening = true;
    let wasConnected: boolean | null;
    // After a tunnel, for example, the first request is often lost because the phone is still connecting.
    reachability.subscribe(({ isConnected }) => {
      if (isConnected !== wasConnected) unreachableMs = 0;
      wasConnected = isConnected;
    });
  }
  unreachableMs = Date.now();
}

/**
 * Sends a request, and repeats it once if the response is lost, which often happens on a train. Each attempt has its
 * own time limit. When the app goes to the background, Android closes the connection and stops all timers. The second
 * attempt then starts only when the user returns, and a common time limit for both attempts would already be over.
 *
 * After one request was lost twice, the next ones aren't repeated until a response arrives, or until the device has been
 * offline. The back end may be overloaded, and would get each request twice.
 */
async function send(request: ApiRequest): Promise<ApiResponse> {
  // A configuration may lack a route. In a browser, an empty address would request the page itself.
  if (!request.url) throw new ApiError('The request has no address.', request);
  const controller = new AbortController();
  const startedMs = Date.now();
  try {
    return await attempt(request, controller);
  } catch (error) {
    const isLost = error instanceof ApiError && !error.response && !controller.signal.aborted;
    const isUnreachable = !isOlderThan(unreachableMs, UNREACHABLE_MS);
    const pauseMs = isOlderThan(startedMs, TIMED_OUT_MS) ? RETRY_AFTER_TIMEOUT_MS : RETRY_AFTER_MS;
    if (isLost && isUnreachable) noteUnreachable();
    if (!isLost || isUnreachable || !isIdempotent(request) || !(await isStillOnline(pauseMs))) throw error;
  }
  try {
    return await attempt(request, new AbortController());
  } catch (error) {
    if (error instanceof ApiError && !error.response) noteUnreachable();
    throw error;
  }
}

/**
 * Whether a request can be sent twice. If only the response was lost, the back end has already carried out the request,
 * and a second POST would, for example, buy a film twice.
 */
const isIdempotent = ({ method }: ApiRequest) => method === 'GET' || method === 'PUT';

async function isStillOnline(pauseMs: number): Promise<boolean> {
  const isOnline = async () => (await reachability.fetch()).isConnected !== false;
  if (!(await isOnline())) return false;
  await new Promise((resolve) => setTimeout(resolve, pauseMs));
  return isOnline();
}

async function attempt(request: ApiRequest, controller: AbortController): Promise<ApiResponse> {
  const response = await receive(request, controller);
  if (!checkSuccesStatus(response.status)) {
    const refusal = { ...response, data: readErrorBody(response.data) };
    throw new ApiError(`Request failed with status code ${response.status}`, request, refusal);
  }
  // A text means that the back end has not been reached. Some networks, for example in hotels, require a login first,
  // and respond to every request with their own web page and a success status. If that page counted as the back end's
  // response, a change would seem to be saved, or a list to be empty.
  if (typeof response.data === 'string' && !request.takesText) {
    if (!isConfirmation(response.data, request)) throw new ApiError(NETWORK_ERROR_MESSAGE, request);
    return { ...response, data: undefined, request };
  }
  return { ...response, request };
}

/**
 * What many servers send after a change, instead of an empty body: the name of the status. Other words are not accepted,
 * because a network could also say "Blocked".
 */
const CONFIRMATION = /^\s*(ok|created|accepted|success|done)[.!]?\s*$/i;

const isConfirmation = (text: string, { method, needsRecord }: ApiRequest) =>
  method !== 'GET' && !needsRecord && CONFIRMATION.test(text);

/**
 * The time limit for a whole request. Without it, phones and browsers would wait a minute or for ever for a server that
 * doesn't respond.
 */
const REQUEST_TIMEOUT_MS = 30_000;

/**
 * The time limit for the response headers of a GET request. It is shorter, because a GET request can simply be sent
 * again. On a slow connection, the body may still take until `REQUEST_TIMEOUT_MS`.
 *
 * It must stay longer than the 12 s after which Android itself ends a GET request (`tools/android/HttpLimits.kt`). Only
 * then does Android check the connection. If the client gave up first, the next requests would use a dead connection.
 */
export const HEADERS_TIMEOUT_MS = 15_000;

async function receive(request: ApiRequest, controller: AbortController): Promise<RawResponse> {
  // Rejects when a time limit is over. It is not enough to abort `fetch`: Android then returns the part of the body
  // that has arrived, as if it were complete.
  const aborted = new Promise<never>((_, reject) => controller.signal.addEventListener('abort', reject));
  const abort = () => controller.abort();
  const timer = setTimeout(abort, REQUEST_TIMEOUT_MS);
  const headersTimer = request.method === 'GET' ? setTimeout(abort, HEADERS_TIMEOUT_MS) : undefined;
  try {
    const pendingResponse = fetch(withQuery(request.url, request.params), {
      method: request.method,
      headers: request.headers,
      body: request.data === undefined ? undefined : JSON.stringify(request.data),
      signal: controller.signal,
    });
    const response = await Promise.race([pendingResponse, aborted]);
    clearTimeout(headersTimer);
    unreachableMs = 0;
    return await Promise.race([readBody(response, request), aborted]);
  } catch {
    throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  } finally {
    clearTimeout(timer);
    clearTimeout(headersTimer);
  }
}

/**
 * Reads the body, and throws if it is empty although the headers announce one. Android reports no error if the
 * connection breaks during the body. An incomplete JSON text is noticed because it can't be parsed, but an empty one
 * would look like an empty list.
 */
async function readBody(response: Response, request: ApiRequest): Promise<RawResponse> {
  const headers: Record<string, string> = {};
  response.headers.forEach((value, name) => {
    headers[name.toLowerCase()] = value;
  });
  const text = await response.text();
  if (text === '' && expectsBody(response, request)) throw new Error('The body was cut off');
  return { status: response.status, headers, data: parseBody(text) };
}

function expectsBody({ status, headers }: Response, { method }: ApiRequest): boolean {
  const length = headers.get('content-length');
  if (length !== null) return Number(length) > 0;
  // A compressed response has no `content-length`. In that case, only a successful GET request for JSON must have a
  // body. The response to a change can be empty even if its type is JSON.
  return method === 'GET' && status === 200 && !!headers.get('content-type')?.includes('json');
}

/** Parses the body of a response. Returns undefined if there is none, as after many requests that change something. */
function parseBody(text: string): unknown {
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
