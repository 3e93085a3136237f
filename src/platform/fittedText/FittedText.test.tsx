/*
 * Sends made-up layout events to the text and checks whether it keeps shrinking or settles on a
 * fixed size. With these props, the smallest allowed size is 0.65 × 20 = 13 points, so 14 is still
 * fine.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { fontScale } from '../screen/scaling';
import { FittedText } from '.';

const title = (text: string) => (
  <FittedText minimumFontScale={0.65} style={{ fontSize: 20 }}>
    {text}
  </FittedText>
);
/** Sends the layout event of a title that the phone has shrunk to this size. */
const shrink = (text: string, fontSize: number) =>
  fireEvent(screen.getByText(text), 'textLayout', {
    nativeEvent: { lines: [{ capHeight: 0.714 * fontSize * fontScale }] },
  });

test('a title shrinks to fit, and is cut off if it would get smaller than its smallest size', () => {
  render(title('Ohjelma-arkisto'));
  shrink('Ohjelma-arkisto', 14);
  expect(screen.getByText('Ohjelma-arkisto')).toHaveProp('adjustsFontSizeToFit', true);

  const long = 'De beste dokumentarene fra hele Norden akkurat nå';
  screen.rerender(title(long));
  // 4 is below 13, so the component stops the shrinking and sets 13 itself.
  shrink(long, 4);
  expect(screen.getByText(long)).toHaveProp('adjustsFontSizeToFit', false);
  expect(screen.getByText(long)).toHaveStyle({ fontSize: 13 });

  // Another text means another `key`, so nothing of the long title's state is left.
  screen.rerender(title('Film'));
  expect(screen.getByText('Film')).toHaveStyle({ fontSize: 20 });
});
