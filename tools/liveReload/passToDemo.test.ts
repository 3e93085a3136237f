import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { rowQuery, startTestDemo } from '../../demo/testing/demoClient';

const { passToDemo } = require('./passToDemo');

const serveCode: RequestListener = (_request, response) => void response.end('code');

test('with live reload, the demo back end has the same address as the code', async () => {
  const demo = await startTestDemo();
  const developmentServer = createServer(passToDemo(new URL(demo.url).port)(serveCode));
  await new Promise<void>((resolve) => developmentServer.listen(0, resolve));
  const url = `http://localhost:${(developmentServer.address() as AddressInfo).port}`;

  expect(await (await fetch(`${url}/index.ts.bundle`)).text()).toBe('code');
  const { data } = await demo.call(`/v1/medialist/FILMS_ALL?${rowQuery}`, { url });
  expect(data.items[0].stream.url).toMatch(`${url}/demo/streams/`);
  const switches = { method: 'POST', body: { configurationVersion: '2' }, url };
  expect((await demo.call('/demo/switches', switches)).data).toMatchObject(switches.body);

  await demo.stop();
  expect((await demo.call('/demo/ip', { url })).status).toBe(502);
  developmentServer.close();
});
