/*
 * Drives the screen through a store: consents and request results arrive as actions, answers are
 * given by pressing buttons, and the outcome is read from the dispatched update and the `onFinish`
 * mock. The clock is fake, and each question has to be left on screen for a while before a press
 * counts, so the tests advance the time before they answer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import type { UserConsent } from 'src/services/data-manager/consents';
import { ApiError } from 'src/services/http/ApiError';
import {
  getUserConsentsSuccess,
  UPDATE_USER_CONSENTS,
  updateUserConsentsFailure,
  updateUserConsentsSuccess,
} from 'src/store/user/actions';
import * as tracking from 'src/tracking/context/useTracking';
import { ConsentsScreen } from './ConsentsScreen';

// The real hook is needed here, because the first test relies on a new question ignoring a press
// that comes too early.
jest.unmock('src/components/dialogs/useHasAppeared');

const track = jest.fn();
// Every render gets the same `track`, so the calls of a whole test add up in one mock. `mockClear`
// empties it before the next test.
jest.spyOn(tracking, 'useTracking').mockReturnValue(track);
beforeEach(() => {
  jest.useFakeTimers();
  track.mockClear();
});
afterEach(() => jest.useRealTimers());

/**
 * `act` lets React apply the state changes that the timers cause before the next press.
 */
const waitUntilAsked = () => act(() => void jest.advanceTimersByTime(500));

/**
 * With `requestAnswer` false, the consent counts as settled and must not be asked.
 */
const aConsent = (id: string, requestAnswer = true): UserConsent => ({
  id,
  value: 'no',
  summary: `Allow ${id}?`,
  consentText: 'Really?',
  requestAnswer,
});

/**
 * The extra actions come after the consents, so a test can begin with a request that has already
 * succeeded or failed.
 */
function ask(consents: UserConsent[], ...actions: object[]) {
  const onFinish = jest.fn();
  const shown = showComponent(<ConsentsScreen onConsentsFinishAction={onFinish} />, {
    actions: [getUserConsentsSuccess(consents), ...(actions as never[])],
  });
  return { onFinish, ...shown };
}

test('the open questions are asked one by one and answered in one request', () => {
  const { onFinish, lastDispatched } = ask([
    aConsent('ads'),
    aConsent('known', false),
    aConsent('mail'),
    aConsent('polls'),
  ]);
  waitUntilAsked();
  fireEvent.press(screen.getByText('Accept'));
  // The second press of a double press must not answer the next question, which nobody has read yet.
  fireEvent.press(screen.getByText('Accept'));
  screen.getByText('Allow mail?');
  waitUntilAsked();
  // Closing the dialog counts as declining, which is why `mail` is sent as `no` below.
  fireEvent(screen.getByText('Allow mail?'), 'requestClose');
  // Two of three answers are given, but `polls` is still open, so nothing may be sent yet.
  expect(lastDispatched(UPDATE_USER_CONSENTS)).toBeUndefined();
  waitUntilAsked();
  fireEvent.press(screen.getByText('Accept'));
  expect(screen.queryByText('Accept')).toBeNull();
  expect(lastDispatched(UPDATE_USER_CONSENTS)?.payload.consents).toEqual([
    { id: 'ads', value: 'yes' },
    { id: 'mail', value: 'no' },
    { id: 'polls', value: 'yes' },
  ]);
  expect(track.mock.calls.map(([, { status }]) => status)).toEqual(['True', 'False', 'True']);
  // The answers are on their way but not confirmed. Once there are answers, only a success status
  // finishes the screen.
  expect(onFinish).not.toHaveBeenCalled();
});

// Both cases start after `ads` was accepted here. In the first, the new list settles `ads` itself;
// in the second, it settles `mail` while that question is on screen.
test.each<[string, UserConsent[]]>([
  ['the answered one', [aConsent('ads', false), aConsent('mail'), aConsent('polls')]],
  ['the one that is being asked', [aConsent('ads'), aConsent('mail', false), aConsent('polls')]],
])('if another device answers %s, the other questions are still asked, and all answers sent', async (_, consents) => {
  const { dispatch, lastDispatched } = ask([aConsent('ads'), aConsent('mail'), aConsent('polls')]);
  const accept = () => {
    waitUntilAsked();
    fireEvent.press(screen.getByText('Accept'));
  };
  accept();
  await dispatch(getUserConsentsSuccess(consents));
  // The number of questions left differs: two in the first case, one in the second.
  while (screen.queryByText('Accept')) accept();
  // `ads` is expected even when the new list no longer asks for it, because its answer was already
  // given here. The second case therefore sends `ads` and `polls`, without `mail`.
  const open = consents.filter(({ id, requestAnswer }) => id === 'ads' || requestAnswer);
  expect(lastDispatched(UPDATE_USER_CONSENTS)?.payload.consents).toEqual(open.map(({ id }) => ({ id, value: 'yes' })));
});

test('if another device answers all the other questions, the given answers are sent, and the start continues', async () => {
  const { dispatch, onFinish, lastDispatched } = ask([aConsent('ads'), aConsent('mail')]);
  waitUntilAsked();
  fireEvent.press(screen.getByText('Accept'));
  const answered = [aConsent('ads', false), aConsent('mail', false)];
  await dispatch(getUserConsentsSuccess(answered));
  // No press triggers this request: the new list leaves no open question while one answer is held,
  // and that starts the sending.
  expect(lastDispatched(UPDATE_USER_CONSENTS)?.payload.consents).toEqual([{ id: 'ads', value: 'yes' }]);
  // A question that arrives now would disappear again when the answers are saved.
  await dispatch(getUserConsentsSuccess([aConsent('polls')]));
  expect(screen.queryByText('Accept')).toBeNull();
  expect(onFinish).not.toHaveBeenCalled();
  await dispatch(updateUserConsentsSuccess(answered));
  expect(onFinish).toHaveBeenCalled();
});

test('without an open question, or with all of them answered, the start continues at once', () => {
  expect(ask([aConsent('known', false)]).onFinish).toHaveBeenCalled();
  // The first screen has to go, so that the query at the end sees only the second one.
  screen.unmount();
  const consents = [aConsent('ads')];
  // A success status is enough to finish, even though `ads` still has `requestAnswer` set in this
  // list.
  expect(ask(consents, updateUserConsentsSuccess(consents)).onFinish).toHaveBeenCalled();
  expect(screen.queryByText('Accept')).toBeNull();
});

test('answers that cannot be sent do not stop the start', () => {
  const refusal = new ApiError('refused', {} as never, { status: 500, headers: {}, data: undefined });
  const { onFinish } = ask([aConsent('ads')], updateUserConsentsFailure(refusal));
  // The code joins the screen's own error number with the status 500 of the refused request.
  screen.getByText('Error Code: A014 - 500');
  expect(onFinish).not.toHaveBeenCalled();
  waitUntilAsked();
  fireEvent.press(screen.getByText('OK'));
  expect(onFinish).toHaveBeenCalled();
});
