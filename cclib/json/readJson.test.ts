/*
 * Tests the JSON reader on valid, malformed and extremely nested text. Results are turned back
 * into text with `jsonText`, because the reader's own number and object classes can't be compared
 * directly with what `JSON.parse` returns.
 */
import { jsonText } from './json';
import { readJson } from './readJson';

describe('reading JSON', () => {
  it.each([
    ' { "a" : [ 1 , -2.5e+3 , true , false , null , "" , { } , [ ] ] } ',
    '"\\"quoted\\" \\\\ \\u00e5 \\ud83d\\ude00 \\n"',
    '["\\\\", "plain", "\\\\\\"", "åäö 😀"]',
    '0',
  ])('has the same result as JSON.parse for %s', (text) => {
    expect(JSON.parse(jsonText(readJson(text)))).toEqual(JSON.parse(text));
  });

  it('preserves the order of members and how numbers are written, and accepts any name', () => {
    // The last number has 20 digits, more than a double holds exactly, so it survives only as
    // written text.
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
  ])('rejects %j', (text) => {
    expect(() => readJson(text)).toThrow(expect.objectContaining({ name: 'JsonSyntaxError' }));
  });

  it('rejects nesting that would overflow the call stack', () => {
    // Reading stops at bracket 101, long before the recursion gets deep.
    expect(() => readJson('['.repeat(1_000_000))).toThrow('Nested too deeply');
    expect(() => readJson('{"a":'.repeat(1_000_000))).toThrow('Nested too deeply');
  });

  it('throws errors that don’t contain the text', () => {
    // `\x` is no valid JSON escape, so this takes the path where the engine's own error is
    // replaced.
    expect(() => readJson('{"secretPasscode":"hidden\\x"}')).toThrow(
      expect.objectContaining({ message: expect.not.stringContaining('hidden') }),
    );
  });
});
