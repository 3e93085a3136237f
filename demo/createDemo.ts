import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { allowOtherOrigins, answerPreflight } from './http/cors';
import { acceptedEncodings } from './http/encode';
import { readRequest } from './http/readRequest';
import { ErrorCode, Refusal } from './http/refusal';
import { send } from './http/send';
import type { DemoReply, DemoRequest } from './http/types';
import { createWebRoot } from './http/webRoot';
import { consumeFault } from './operator/faults';
import { logRequest } from './operator/journal';
import { createOperator } from './operator/operator';
import { answer } from './routes/answer';
import { controlPaths } from './routes/control';

interface DemoOptions {
  /** 0 chooses any free port. */
  port: number;
  host?: string;
  /** The folder of the web build. */
  webRoot: string;
  now?: () => number;
}

/** Requests to these paths go to the back end. For all others, the server looks for a file of the web build. */
const operatorPath = /^\/(v1|v4|sso|demo)\//;
/** Requests that are not logged. A page sends hundreds of them, which would hide the requests that a test looks for. */
const unloggedPath = /^\/demo\/(pictures|streams|help)\//;

function refusalReply(error: unknown): DemoReply {
  if (error instanceof Refusal) return { status: error.status, body: error.body };
  console.error(error);
  return refusalReply(new Refusal(500, 'The demo server has failed'));
}

function answerOrRefuse(request: DemoRequest): DemoReply {
  try {
    const reply = answer(request);
    return reply ?? refusalReply(new Refusal(404, `There is no route ${request.path}`, ErrorCode.notFound));
  } catch (error) {
    return refusalReply(error);
  }
}

/** Answers a request to the back end. Returns undefined if a fault requires the connection to be cut. */
async function playOperator(request: DemoRequest): Promise<DemoReply | undefined> {
  if (controlPaths.has(request.path)) return answerOrRefuse(request);
  const entry = unloggedPath.test(request.path) ? undefined : logRequest(request);
  const fault = consumeFault(request);
  if (fault?.delayMs) await sleep(fault.delayMs);
  if (fault?.drop) return undefined;
  const reply = fault?.status
    ? {
        status: fault.status,
        body: fault.body ?? new Refusal(fault.status, 'This failure was requested through /demo/faults').body,
      }
    : answerOrRefuse(request);
  if (entry) entry.status = reply.status;
  return reply;
}

/** Starts the demo back end on a port of this machine. It also serves the client's web build, on the same origin. */
export async function startDemo({ port, host = '127.0.0.1', webRoot, now = Date.now }: DemoOptions) {
  const operator = createOperator(now);
  const serveFile = createWebRoot(webRoot);

  async function replyTo(message: IncomingMessage): Promise<DemoReply | undefined> {
    const request = await readRequest(message, operator);
    if (operatorPath.test(request.path)) return playOperator(request);
    const file = await serveFile(request.path, acceptedEncodings(message.headers['accept-encoding']));
    return file ?? { status: 404, headers: { 'Content-Type': 'text/plain' }, body: 'There is no such file' };
  }

  const server = createServer((message, response) => {
    allowOtherOrigins(message, response);
    if (message.method === 'OPTIONS') {
      answerPreflight(response);
      return;
    }
    replyTo(message)
      .catch(refusalReply)
      .then((reply) => (reply ? send(message, response, reply) : response.destroy()))
      .catch((error: unknown) => {
        console.error(error);
        response.destroy();
      });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, host, resolve);
  });
  const taken = (server.address() as AddressInfo).port;
  return {
    url: `http://${['127.0.0.1', '0.0.0.0'].includes(host) ? 'localhost' : host}:${taken}`,
    stop: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
