import { reachability } from 'src/platform/reachability';
import { checkSuccesStatus } from 'src/services/errors/checkSuccesStatus';
import { ApiError, NETWORK_ERROR_MESSAGE } from './ApiError';
import { isAskingAhead, sendAhead, takeReply } from './headStart';
import { recordFailure } from './recordFailure';
import { type ApiReply, type ApiRequest, type ApiResponse, type QueryValue, readErrorBody } from './types';

export interface Interceptors {
  /** Changes every request before it is sent. */
  request?: (request: ApiRequest) => ApiRequest;
  response?: (response: ApiResponse) => ApiResponse;
  /** Ends a failed call: with the response of a later request, or by throwing. */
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
    if (isAskingAhead()) return sendAhead(prepared, () => send(prepared));
    try {
      const response = await (takeReply(prepared, () => send(prepared)) ?? send(prepared));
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

const REPEAT_AFTER_MS = 500;

/** On the move single replies get lost, and the second attempt mostly succeeds. Both share the time limit. */
async function send(request: ApiRequest): Promise<ApiResponse> {
  // A configuration may lack a route; a relative address would ask whoever serves the page.
  if (!request.url) throw new ApiError('The request has no address.', request);
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), LONGEST_REQUEST_MS);
  try {
    return await attempt(request, patience).catch(async (error: ApiError) => {
      const isLost = !error.response && !patience.signal.aborted;
      if (isLost && isRepeatable(request) && (await isOnlineInAMoment())) return attempt(request, patience);
      throw error;
    });
  } finally {
    clearTimeout(timer);
  }
}

/** The back end may have done what was asked, and only its reply got lost: a second POST would buy or add it twice. */
const isRepeatable = ({ method }: ApiRequest) => method === 'GET' || method === 'PUT';

async function isOnlineInAMoment(): Promise<boolean> {
  const isOnline = async () => (await reachability.fetch()).isConnected !== false;
  if (!(await isOnline())) return false;
  await new Promise((resolve) => setTimeout(resolve, REPEAT_AFTER_MS));
  return isOnline();
}

async function attempt(request: ApiRequest, patience: AbortController): Promise<ApiResponse> {
  const reply = await receive(request, patience);
  if (!checkSuccesStatus(reply.status)) {
    const refusal = { ...reply, data: readErrorBody(reply.data) };
    throw new ApiError(`Request failed with status code ${reply.status}`, request, refusal);
  }
  // A gateway's own page comes with a good status, as on a network that wants a log-in first: the back end has not been
  // reached. Taken for its answer, the page would say that a change was made, or that a list is empty.
  if (typeof reply.data === 'string' && !request.takesText) throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  return { ...reply, request };
}

/** Phones and browsers would wait for a silent server for a minute or for ever, and the user with them. */
const LONGEST_REQUEST_MS = 30_000;

/** What is only read is soon asked for again. A slow connection still has the whole time for the rest of the reply. */
const LONGEST_SILENCE_MS = 15_000;

async function receive(request: ApiRequest, patience: AbortController): Promise<ApiReply> {
  // An abort alone would not do: Android then hands over what has come of the body, as if it were all.
  const givenUp = new Promise<never>((_, reject) => patience.signal.addEventListener('abort', reject));
  const silence = request.method === 'GET' ? setTimeout(() => patience.abort(), LONGEST_SILENCE_MS) : undefined;
  try {
    const answer = fetch(withQuery(request.url, request.params), {
      method: request.method,
      headers: request.headers,
      body: request.data === undefined ? undefined : JSON.stringify(request.data),
      signal: patience.signal,
    });
    const response = await Promise.race([answer, givenUp]);
    clearTimeout(silence);
    return await Promise.race([readWhole(response, request), givenUp]);
  } catch {
    throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  } finally {
    clearTimeout(silence);
  }
}

/**
 * Android does not tell that a connection broke during the body. A part of a JSON text gives itself away, as it cannot be
 * parsed; a body of which nothing came would say that a list is empty.
 */
async function readWhole(response: Response, request: ApiRequest): Promise<ApiReply> {
  const headers: Record<string, string> = {};
  response.headers.forEach((value, name) => {
    headers[name.toLowerCase()] = value;
  });
  const text = await response.text();
  if (text === '' && announcesBody(response, request)) throw new Error('The body was cut off');
  return { status: response.status, url: response.url, headers, data: parsedBody(text) };
}

function announcesBody({ status, headers }: Response, { method }: ApiRequest): boolean {
  const length = headers.get('content-length');
  if (length !== null) return Number(length) > 0;
  // A compressed reply has no length. That to a change may well be empty, whatever type it names.
  return method === 'GET' && status === 200 && !!headers.get('content-type')?.includes('json');
}

/** Nothing for a reply without a body, which is all that many a change is answered with. */
function parsedBody(text: string): unknown {
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
