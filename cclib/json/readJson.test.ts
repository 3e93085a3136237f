import { jsonText } from './json';
import { readJson } from './readJson';

describe('reading JSON', () => {
  it.each([
    ' { "a" : [ 1 , -2.5e+3 , true , false , null , "" , { } , [ ] ] } ',
    '"\\"quoted\\" \\\\ \\u00e5 \\ud83d\\ude00 \\n"',
    '["\\\\", "plain", "\\\\\\"", "åäö 😀"]',
    '0',
  ])('agrees with the platform on %s', (text) => {
    expect(JSON.parse(jsonText(readJson(text)))).toEqual(JSON.parse(text));
  });

  it('keeps the order of members, how numbers are written, and members of any name', () => {
    const text = '{"b":1.50,"10":1,"2":1e2,"__proto__":{"polluted":true},"constructor":12345678901234567890}';
    expect(jsonText(readJson(text))).toBe(text);
    expect({}).not.toHaveProperty('polluted');
  });

  it.each([
    '',
    ' ',
    '{',
    '{"a"}',
    '{"a":}',
    '{a:1}',
    '[1,]',
    '{"a":1,}',
    '[1 2]',
    '01',
    '-',
    '.5',
    'nul',
    '"\\x"',
    '1 1',
    'NaN',
  ])('refuses %j', (text) => {
    expect(() => readJson(text)).toThrow(expect.objectContaining({ name: 'JsonSyntaxError' }));
  });

  it('refuses nesting that would exhaust the call stack', () => {
    expect(() => readJson('['.repeat(1_000_000))).toThrow('Nested too deeply');
    expect(() => readJson('{"a":'.repeat(1_000_000))).toThrow('Nested too deeply');
  });

  it('never quotes the text in an error', () => {
    expect(() => readJson('{"secretPasscode":"hidden\\x"}')).toThrow(
      expect.objectContaining({ message: expect.not.stringContaining('hidden') }),
    );
  });
});
