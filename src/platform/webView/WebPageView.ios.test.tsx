import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Ref } from 'react';
import { WebPageView } from './index';

const mockReload = jest.fn();
jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle } = jest.requireActual('react');
  return {
    WebView({ ref, ...props }: { ref: Ref<object> }) {
      useImperativeHandle(ref, () => ({ reload: mockReload }));
      return createElement('NativeWebView', { testID: 'page', ...props });
    },
  };
});

test('a page whose process iOS has ended in the background is loaded again', () => {
  render(<WebPageView url="https://a/pay" />);
  fireEvent(screen.getByTestId('page'), 'contentProcessDidTerminate');
  expect(mockReload).toHaveBeenCalledTimes(1);
});
