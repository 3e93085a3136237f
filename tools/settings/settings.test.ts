import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Env } from 'src/environments/env';

const { complaintAbout } = require('./complaintAbout') as typeof import('./complaintAbout');
const { REQUIRED_SETTINGS, isDemo, requireSettings } = require('./requiredSettings');
const { settingsKey } = require('./settingsKey');

const root = join(__dirname, '../..');
const readText = (path: string) => readFileSync(join(root, path), 'utf8');

const complete = Object.fromEntries(REQUIRED_SETTINGS.map((name: string) => [name, 'given']));

test('a build for a real back end fails if a setting is missing, and a demo build needs no settings', () => {
  expect(() => requireSettings({ EXPO_PUBLIC_DEMO_ORIGIN: 'http://10.0.2.2:8080' })).not.toThrow();
  expect(() => requireSettings(complete)).not.toThrow();
  expect(() => requireSettings({ ...complete, EXPO_PUBLIC_APP_STORE_URL: '' })).toThrow(
    /:\n {2}EXPO_PUBLIC_APP_STORE_URL$/,
  );
  expect(() => requireSettings({ EXPO_PUBLIC_STAGE_BACK_END_URL: 'https://back.stage' })).toThrow(
    'EXPO_PUBLIC_PROD_BACK_END_URL',
  );
  expect([isDemo({}), isDemo(complete)]).toEqual([true, false]);
});

test('every build fails for an unknown environment, even a demo build', () => {
  for (const name of ['', ...Object.keys(Env), 'RELEASE']) {
    expect(() => requireSettings({ EXPO_PUBLIC_ENV: name })).not.toThrow();
  }
  expect(() => requireSettings({ EXPO_PUBLIC_ENV: 'prod' })).toThrow('EXPO_PUBLIC_ENV is "prod"');
  expect(() => requireSettings({ ...complete, EXPO_PUBLIC_ENV: 'STAGING' })).toThrow('EXPO_PUBLIC_ENV is "STAGING"');
});

test('the example file lists every setting that the code reads, and leaves the required ones empty', () => {
  const read = ['src', 'tools/settings', '.']
    .flatMap((folder) =>
      readdirSync(join(root, folder), { recursive: folder === 'src', encoding: 'utf8' }).map((name) =>
        join(folder, name),
      ),
    )
    .filter((path) => /(?<!\.test)\.[jt]sx?$/.test(path))
    .flatMap((path) => [...readText(path).matchAll(/\b(?:EXPO_PUBLIC_\w|\w*FALLBACK_CONFIGURATION|CAST_RECEIVER)\w*/g)])
    .map(([name]) => name);
  const lines = readText('.env.example').split('\n');
  const named = (pattern: RegExp) => lines.flatMap((line) => pattern.exec(line)?.[1] ?? []);

  expect(named(/^#?(\w+)=/).sort()).toEqual([...new Set(read)].sort());
  expect(named(/^(\w+)= +#/)).toEqual(REQUIRED_SETTINGS);
});

test('builds only share cached files if their settings are the same', () => {
  const key = settingsKey({ EXPO_PUBLIC_A: '1', EXPO_PUBLIC_B: '2', PATH: '/bin' });
  expect(settingsKey({ EXPO_PUBLIC_B: '2', EXPO_PUBLIC_A: '1' })).toBe(key);
  expect(settingsKey({ EXPO_PUBLIC_A: '1', EXPO_PUBLIC_B: '3' })).not.toBe(key);
  expect(settingsKey({ EXPO_PUBLIC_A: '1', EXPO_PUBLIC_B: '2', FALLBACK_CONFIGURATION: 'package.json' })).not.toBe(key);
});

test('a fallback configuration must be valid, and must not be the demo’s', () => {
  const demo = readText('src/config/fallback/demo_config_stag.generated.json');
  const operators = demo.replaceAll('<demoOrigin>', 'https://pictures.example');
  expect(complaintAbout(operators)).toBeUndefined();
  expect(complaintAbout(demo)).toContain("the demo's");
  expect(complaintAbout(operators.replaceAll('"intent":"HOME"', '"intent":"BASIC"'))).toContain('page');
  expect(complaintAbout('<html>')).toContain('JsonSyntaxError');
});
