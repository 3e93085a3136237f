import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { allowOtherOrigins, sendPreflightResponse } from './http/cors';
import { acceptedEncodings } from './http/encode';
import { ErrorCode, HttpError } from './http/HttpError';
import { readRequest } from './http/readRequest';
import { send } from './http/send';
import type { DemoRequest, DemoResponse } from './http/types';
import { createWebRoot } from './http/webRoot';
import { consumeFault } from './operator/faults';
import { logRequest } from './operator/logRequest';
import { createOperator } from './operator/operator';
import { controlPaths } from './routes/control';
import { routeRequest } from './routes/routeRequest';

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

function errorResponse(error: unknown): DemoResponse {
  if (error instanceof HttpError) return { status: error.status, body: error.body };
  console.error(error);
  return errorResponse(new HttpError(500, 'The demo server has failed'));
}

function handleRequest(request: DemoRequest): DemoResponse {
  try {
    const response = routeRequest(request);
    return response ?? errorResponse(new HttpError(404, `There is no route ${request.path}`, ErrorCode.notFound));
  } catch (error) {
    return errorResponse(error);
  }
}

/** Like `handleRequest`, but with the log and the faults. Returns undefined if a fault cuts the connection. */
async function handleWithFaults(request: DemoRequest): Promise<DemoResponse | undefined> {
  if (controlPaths.has(request.path)) return handleRequest(request);
  const entry = unloggedPath.test(request.path) ? undefined : logRequest(request);
  const fault = consumeFault(request);
  if (fault?.delayMs) await sleep(fault.delayMs);
  if (fault?.drop) return undefined;
  const response = fault?.status
    ? {
        status: fault.status,
        body: fault.body ?? new HttpError(fault.status, 'This failure was requested through /demo/faults').body,
      }
    : handleRequest(request);
  if (entry) entry.status = response.status;
  return response;
}

/** Starts the demo back end on a port of this machine. It also serves the client's web build, on the same origin. */
export async function startDemo({ port, host = '127.0.0.1', webRoot, now = Date.now }: DemoOptions) {
  const operator = createOperator(now);
  const serveFile = createWebRoot(webRoot);

  async function respondTo(message: IncomingMessage): Promise<DemoResponse | undefined> {
    const request = await readRequest(message, operator);
    if (operatorPath.test(request.path)) return handleWithFaults(request);
    const file = await serveFile(request.path, acceptedEncodings(message.headers['accept-encoding']));
    return file ?? { status: 404, headers: { 'Content-Type': 'text/plain' }, body: 'There is no such file' };
  }

  const server = createServer((message, serverResponse) => {
    allowOtherOrigins(message, serverResponse);
    if (message.method === 'OPTIONS') {
      sendPreflightResponse(serverResponse);
      return;
    }
    respondTo(message)
      .catch(errorResponse)
      .then((response) => (response ? send(message, serverResponse, response) : serverResponse.destroy()))
      .catch((error: unknown) => {
        console.error(error);
        serverResponse.destroy();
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
