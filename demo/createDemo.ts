import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { allowOtherOrigins, answerPreflight } from './http/cors';
import { acceptedEncodings, isPackable, pack } from './http/encode';
import { readBody } from './http/readBody';
import { ErrorCode, Refusal } from './http/refusal';
import type { DemoReply, DemoRequest } from './http/types';
import { createWebRoot } from './http/webRoot';
import { takeFault } from './operator/faults';
import { logRequest } from './operator/journal';
import { createOperator } from './operator/operator';
import { answer } from './routes/answer';

export type DemoOptions = {
  /** 0 takes any free port. */
  port: number;
  host?: string;
  /** The folder of the web build. */
  webRoot: string;
  now?: () => number;
};

/** Paths that belong to the operator; a miss there is a mistake, not an address inside the app. */
const operatorPath = /^\/(v1|v4|sso|demo)\//;
/** Reading the journal must not fill it, and a fault must not lock its own switch. */
const unloggedPath = /^\/demo\/(?!translations\/)/;

function bodyOf({ body }: DemoReply): Buffer {
  if (body === undefined || Buffer.isBuffer(body)) {
    return body ?? Buffer.alloc(0);
  }
  return Buffer.from(typeof body === 'string' ? body : JSON.stringify(body));
}

function send(message: IncomingMessage, response: ServerResponse, reply: DemoReply) {
  let body = bodyOf(reply);
  const headers: Record<string, string> = { 'X-Content-Type-Options': 'nosniff', ...reply.headers };
  if (reply.body !== undefined) {
    headers['Content-Type'] ??= 'application/json';
    const encoding = acceptedEncodings(message.headers['accept-encoding'])[0];
    if (encoding && !headers['Content-Encoding'] && isPackable(headers['Content-Type'], body.length)) {
      body = pack(body, encoding);
      headers['Content-Encoding'] = encoding;
    }
    headers['Content-Length'] = String(body.length);
  }
  response.writeHead(reply.status, headers).end(message.method === 'HEAD' ? undefined : body);
}

function refusalReply(error: unknown): DemoReply {
  if (error instanceof Refusal) {
    return { status: error.status, body: error.body };
  }
  console.error(error);
  return { status: 500, body: { errorCode: ErrorCode.general, httpCode: 500, message: 'The demo server has failed' } };
}

export async function startDemo({ port, host = '127.0.0.1', webRoot, now = Date.now }: DemoOptions) {
  const operator = createOperator(now);
  const serveFile = createWebRoot(webRoot);

  async function replyTo(message: IncomingMessage, response: ServerResponse): Promise<DemoReply | undefined> {
    const origin = `http://${message.headers.host ?? 'localhost'}`;
    const address = URL.canParse(message.url ?? '/', origin) ? new URL(message.url ?? '/', origin) : undefined;
    if (!address) {
      throw new Refusal(400, 'The address cannot be read');
    }
    const request: Omit<DemoRequest, 'params'> = {
      method: message.method ?? 'GET',
      path: address.pathname,
      query: Object.fromEntries(address.searchParams),
      headers: message.headers,
      body: await readBody(message),
      origin,
      operator,
    };
    if (!operatorPath.test(request.path)) {
      const encodings = acceptedEncodings(message.headers['accept-encoding']);
      const file = await serveFile(decodeURI(request.path), encodings);
      return file ?? { status: 404, headers: { 'Content-Type': 'text/plain' }, body: 'There is no such file' };
    }
    if (unloggedPath.test(request.path)) {
      return answer(request) ?? missing(request.path);
    }
    const entry = logRequest({ ...request, params: {} });
    const fault = takeFault(request);
    await sleep(fault?.delayMs ?? 0);
    if (fault?.drop) {
      response.destroy();
      return undefined;
    }
    const reply = fault?.status
      ? { status: fault.status, body: fault.body }
      : attempt(() => answer(request) ?? missing(request.path));
    entry.status = reply.status;
    return reply;
  }

  const server = createServer((message, response) => {
    allowOtherOrigins(message, response);
    if (message.method === 'OPTIONS') {
      answerPreflight(response);
      return;
    }
    replyTo(message, response)
      .catch(refusalReply)
      .then((reply) => reply && send(message, response, reply));
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, host, resolve);
  });
  const { port: takenPort } = server.address() as AddressInfo;
  return {
    url: `http://${host === '127.0.0.1' || host === '0.0.0.0' ? 'localhost' : host}:${takenPort}`,
    stop: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

function missing(path: string): never {
  throw new Refusal(404, `There is no route ${path}`, ErrorCode.notFound);
}

function attempt(make: () => DemoReply): DemoReply {
  try {
    return make();
  } catch (error) {
    return refusalReply(error);
  }
}
