import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Ref } from 'react';
import { Linking } from 'react-native';
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared';
import { WebPageView } from './index';

const mockReload = jest.fn();
let mockViews = 0;
jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle, useState } = jest.requireActual('react');
  return {
    WebView({ ref, ...props }: { ref: Ref<object> }) {
      const [view] = useState(() => ++mockViews);
      useImperativeHandle(ref, () => ({ reload: mockReload }));
      return createElement('NativeWebView', { testID: 'page', view, ...props });
    },
  };
});

const send = (event: string, nativeEvent: object = {}) => fireEvent(screen.getByTestId('page'), event, { nativeEvent });
const shown = () => screen.getByTestId('page').props;

test('a page whose process iOS has ended in the background is loaded again', () => {
  render(<WebPageView url="https://a/pay" />);
  send('contentProcessDidTerminate');
  expect(mockReload).toHaveBeenCalledTimes(1);
});

test('a link opens the app of a bank once, and only web pages load in the view', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebPageView url="https://a/pay" />);
  const { originWhitelist, onShouldStartLoadWithRequest } = shown();
  const loads = (url: string) => {
    const decide = jest.fn();
    const nativeEvent = { url, lockIdentifier: 1 };
    createOnShouldStartLoadWithRequest(decide, originWhitelist, onShouldStartLoadWithRequest)({ nativeEvent } as never);
    return decide.mock.lastCall?.[0];
  };
  expect(['https://bank/confirm', 'about:srcdoc'].map(loads)).toEqual([true, true]);
  const links = [
    'mybank://pay',
    'mybank://pay',
    'intent://pay?id=1#Intent;package=my.wallet;scheme=wallet;end',
    'javascript:pay()',
    'intent:pay()#Intent;scheme=javascript;end',
  ];
  expect(links.map(loads)).toEqual(links.map(() => false));
  expect(openURL.mock.calls).toEqual([['mybank://pay'], ['wallet://pay?id=1']]);
});

describe('a payment whose process Android has ended in the background', () => {
  const onHttpError = jest.fn();
  const returnTo = (url?: string) => {
    mockViews = 0;
    render(<WebPageView incognito url="https://a/pay" onHttpError={onHttpError} />);
    if (url) {
      fireEvent(screen.getByTestId('page'), 'navigationStateChange', { url, loading: false });
      send('loadEnd');
    }
    send('renderProcessGone');
  };

  test('continues on its last page in a new view, which keeps the cookies and stores nothing', () => {
    returnTo('https://bank/confirm');
    expect(shown()).toMatchObject({
      view: 2,
      source: { uri: 'https://bank/confirm' },
      incognito: false,
      cacheEnabled: false,
    });
  });

  test('begins again only if its last page can’t be opened by its address', () => {
    returnTo('https://bank/form');
    // The address with the result of a payment doesn't need to exist. The caller must get it all the same.
    send('httpError', { statusCode: 404, url: 'https://a/paid' });
    expect(onHttpError.mock.calls).toEqual([[404, 'https://a/paid']]);
    expect(shown().view).toBe(2);
    send('httpError', { statusCode: 405, url: 'https://bank/form' });
    expect(shown()).toMatchObject({ view: 3, source: { uri: 'https://a/pay' } });
    expect(onHttpError).toHaveBeenCalledTimes(1);
  });

  test('begins again if it had no page yet', () => {
    returnTo();
    expect(shown()).toMatchObject({ view: 2, source: { uri: 'https://a/pay' } });
  });
});
