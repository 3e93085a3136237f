import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { delayedResponse, startStore } from 'src/store/testing/startStore';
import { unblockPin } from 'src/store/user/actions';
import { PinDialogBody } from './PinDialogBody';

/** Opens the PIN entry and enters a PIN. The back end responds when the test calls `respond`. */
async function enterPin() {
  const { response, arrive } = delayedResponse();
  const { store, state, dispatch } = startStore({ User: { verify_pin: '/pin' } }, { '/pin': () => response });
  const navigation = { isFocused: () => true, addListener: () => () => {} };
  const onSubmit = jest.fn();
  render(
    <Provider store={store as never}>
      <NavigationContext value={navigation as never}>
        <PinDialogBody pageStyle={DEFAULT_PAGE_STYLING} onSubmit={onSubmit} onClose={() => {}} />
      </NavigationContext>
    </Provider>,
  );
  const field = screen.getByLabelText('Enter PIN');
  // Otherwise, screen readers wouldn't find the field.
  expect(field).toBeVisible();
  await act(async () => fireEvent.changeText(field, '1234'));
  // The store has restored the wrong attempts of an earlier test by now.
  dispatch(unblockPin());
  return {
    respond: (status: number) => act(async () => arrive({ status })),
    onSubmit,
    wrongAttempts: () => state().user.pinState.numberOfWrongAttempts,
  };
}

test.each([
  ['is right', 204, 'Enter PIN', { submits: 1, wrong: 0 }],
  ['is wrong', 403, 'Re-enter PIN', { submits: 0, wrong: 1 }],
  ['can’t be checked', 503, 'Service not available', { submits: 0, wrong: 0 }],
])('a PIN that %s', async (_what, status, title, { submits, wrong }) => {
  const { respond, onSubmit, wrongAttempts } = await enterPin();
  await respond(status);
  screen.getByText(title);
  expect([onSubmit.mock.calls.length, wrongAttempts()]).toEqual([submits, wrong]);
});

test('a wrong PIN counts even if the dialog is closed before the response arrives', async () => {
  const { respond, wrongAttempts } = await enterPin();
  screen.unmount();
  await respond(403);
  expect(wrongAttempts()).toBe(1);
});
