import { join } from 'node:path';
import { startDemo } from './createDemo';

startDemo({
  port: Number(process.env.PORT || 8080),
  host: process.env.HOST || undefined,
  webRoot: process.env.WEB_ROOT || join(__dirname, '..', 'dist'),
}).then(
  ({ url }) => console.log(`Tavorin is on ${url}`),
  (error: Error) => {
    console.error(`The demo server cannot start: ${error.message}`);
    process.exitCode = 1;
  },
);
