import { shortenName } from './shortenName';

test.each([
  ['Kidsroomtablets', 'Kidsroomtablets'],
  ['Kidsroomtablets2', 'Kidsroomtablets…'],
  ['Movie night crew', 'Movie night…'],
  ['Saturday morning club', 'Saturday…'],
  ['Weekend movies fans', 'Weekend movies…'],
  [' Kidsroomtablets', ' Kidsroomtablet…'],
  ['🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊', '🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊🦊'],
])('"%s" is shown as "%s"', (name, shown) => expect(shortenName(name, 15)).toBe(shown));

test('without a length a name stays whole', () => {
  expect(shortenName('Saturday morning club')).toBe('Saturday morning club');
});
