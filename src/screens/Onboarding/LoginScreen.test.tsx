import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { LOGIN_WITH_CREDENTIALS, loginFailure } from 'src/store/user/actions';
import { LoginScreen } from './LoginScreen';

const press = (text: string) => fireEvent.press(screen.getByText(text));

test('only a complete form is sent, and a successful login opens the start-up', () => {
  const navigation = { replace: jest.fn(), reset: jest.fn() };
  const { lastDispatched } = showComponent(<LoginScreen navigation={navigation} />);
  fireEvent.changeText(screen.getByTestId('SCREEN_LOGIN_EMAIL_FIELD'), 'eva@mail.no');
  press('SCREEN_LOGIN_BUTTON');
  screen.getByText('SCREEN_SIGNIN_PASSWORD');
  expect(lastDispatched(LOGIN_WITH_CREDENTIALS)).toBeUndefined();

  fireEvent.changeText(screen.getByTestId('SCREEN_LOGIN_PASSWORD_FIELD'), 'secret');
  press('SCREEN_LOGIN_BUTTON');
  const sent = lastDispatched(LOGIN_WITH_CREDENTIALS);
  expect(sent?.payload).toEqual({ email: 'eva@mail.no', password: 'secret' });
  sent?.meta.onSuccess();
  expect(navigation.replace).toHaveBeenCalledWith('PERSONALIZE_SCREEN', {});
});

test('each failed login is reported, and the form keeps its content', async () => {
  const navigation = { replace: jest.fn(), reset: jest.fn() };
  const { dispatch } = showComponent(<LoginScreen navigation={navigation} />);
  fireEvent.changeText(screen.getByTestId('SCREEN_LOGIN_EMAIL_FIELD'), 'eva@mail.no');
  await dispatch(loginFailure('SCREEN_LOGIN_FAILED_BODY'));
  press('SCREEN_LOGIN_FAILED_TRY_AGAIN_BUTTON');
  expect(screen.queryByText('SCREEN_LOGIN_FAILED_BODY')).toBeNull();
  expect(screen.getByTestId('SCREEN_LOGIN_EMAIL_FIELD').props.value).toBe('eva@mail.no');
});
