const { request } = require('node:http');
const { pipeline } = require('node:stream');

const DEMO_PATH = /^\/(v1|v4|sso|demo)\//;

/**
 * Lets the development server pass the client's requests on to the demo back end on another port of this computer. The
 * sign-on page then has the client's own origin. Otherwise, browsers wouldn't let the client read who has signed in.
 */
const passToDemo = (port) => (serveCode) => (incoming, response, next) => {
  const { method, headers, url: path } = incoming;
  if (!DEMO_PATH.test(path)) return serveCode(incoming, response, next);
  const passedOn = request({ port, method, headers, path }, (answer) => {
    response.writeHead(answer.statusCode, answer.headers);
    pipeline(answer, response, () => {});
  });
  passedOn.on('error', () => {
    if (!response.headersSent) response.writeHead(502).end('The demo back end does not respond. Is ./start running?');
  });
  incoming.pipe(passedOn);
};

module.exports = { passToDemo };
