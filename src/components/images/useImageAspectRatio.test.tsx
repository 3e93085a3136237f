import { screen } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as image from 'src/platform/image';
import { useImageAspectRatio } from './useImageAspectRatio';

let finishMeasurement = () => {};

const Logo = () => <Text>{useImageAspectRatio('https://a/logo.png')}</Text>;

function LogoMeasuredMeanwhile() {
  useLayoutEffect(() => finishMeasurement(), []);
  return <Logo />;
}

test('a logo is shown even if its measurement ends just after the tile has rendered', () => {
  const size = { width: 60, height: 20 };
  jest.spyOn(image, 'getImageSize').mockReturnValue({
    // biome-ignore lint/suspicious/noThenProperty: unlike a real promise, this one can end between two effects.
    then(onMeasured: (measured: typeof size) => void) {
      finishMeasurement = () => onMeasured(size);
      return Promise.resolve();
    },
  } as never);
  const { rerender } = showComponent(<Logo key="first" />);
  expect(screen.getByText('0')).toBeTruthy();
  rerender(<LogoMeasuredMeanwhile key="second" />);
  expect(screen.getByText('3')).toBeTruthy();
});
