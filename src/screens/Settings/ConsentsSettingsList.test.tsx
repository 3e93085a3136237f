import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { getUserConsentsSuccess, UPDATE_USER_CONSENTS, updateUserConsentsFailure } from 'src/store/user/actions';
import { ConsentsSettingsList } from './ConsentsSettingsList';

jest.mock('src/components/header/useHeaderConfig', () => ({ useHeaderConfig: () => ({}) }));

const consents = [{ id: 'NEWS', summary: 'News in the app', consentText: 'About new films', value: 'no' as const }];
const navigation = { navigate: jest.fn(), goBack: jest.fn(), canGoBack: () => true, reset: jest.fn() };
const page = <ConsentsSettingsList navigation={navigation} route={{ params: undefined }} />;

test('a switched consent is sent at once', () => {
  const { dispatchedTypes } = showComponent(page, { actions: [getUserConsentsSuccess(consents)] });
  fireEvent(screen.getByLabelText('News in the app'), 'valueChange', true);
  expect(dispatchedTypes()).toContain(UPDATE_USER_CONSENTS);
});

test('an answer that did not arrive is reported, and the page left', () => {
  showComponent(page, { actions: [getUserConsentsSuccess(consents), updateUserConsentsFailure(new Error('offline'))] });
  fireEvent.press(screen.getByText('OK'));
  expect(navigation.goBack).toHaveBeenCalled();
});
