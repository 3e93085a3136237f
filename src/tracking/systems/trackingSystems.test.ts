/*
 * Checks what the two tracking systems pass to their clients, without any network: the Swrve
 * functions and the methods on the prototype of the Mixpanel client are replaced by mocks. The
 * tests drive the systems through initialize, updateConfiguration and track, and then read the
 * last calls. The mocks are shared within each describe block, so their calls are cleared before
 * each test. trackingProps describes a guest with an entry for Mixpanel only, which to the Swrve
 * system means that nobody is signed in.
 */
import { appState } from 'src/platform/appState';
import { CollectedMixpanel } from 'src/platform/mixpanel/CollectedMixpanel';
import { swrve } from 'src/platform/swrve';
import type { UserConsent } from 'src/services/data-manager/consents';
import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import type { TrackingProps } from '../service/types';
import { MixpanelTrackingSystem } from './MixpanelTrackingSystem';
import { SwrveTrackingSystem } from './SwrveTrackingSystem';
import { toSnakeCase } from './toSnakeCase';

const guestSystem: MonitoringSystem = {
  systemName: 'MIXPANEL',
  enabled: true,
  attributes: { 'Product Category': 'Guest' },
};

/**
 * The changes replace whole top-level fields and aren't merged into them. The key in envConfig is
 * there so that a test can search the reports for it.
 */
const trackingProps = (changes: Partial<TrackingProps> = {}): TrackingProps => ({
  consents: [],
  monitoringConfig: [guestSystem],
  customUserProps: {
    account_country: 'se',
    last_login_date: '',
    last_open_date: '',
    envConfig: { MIXPANEL_KEY: 'secret-key' } as never,
    numberOfProfiles: 2,
  },
  isGuest: true,
  ...changes,
});

const consent = (id: string, value: 'yes' | 'no') => ({ id, value }) as UserConsent;

describe('Swrve', () => {
  const identify = jest.spyOn(swrve, 'identify');
  const userUpdate = jest.spyOn(swrve, 'userUpdate').mockImplementation(() => {});
  const sent = jest.spyOn(swrve, 'event').mockImplementation(() => {});
  beforeEach(() => {
    // Clears the recorded calls but keeps the empty implementations, so userUpdate and event still
    // do nothing.
    jest.clearAllMocks();
    identify.mockResolvedValue();
  });

  // video_type is also the name of an event attribute, which lets a test show which of the two
  // values wins.
  const entry: MonitoringSystem = {
    systemName: 'MSGGEAR',
    enabled: true,
    userId: 'user-7',
    attributes: { 'Product Category': 'Go', video_type: 'of the back end' },
  };
  // The entry for Mixpanel stays in the list, so the system has to find its own one by its tag.
  const signedIn = (changes: Partial<TrackingProps> = {}) =>
    trackingProps({ monitoringConfig: [guestSystem, entry], isGuest: false, ...changes });

  test('each event contains the user and their consents, but no key of a service', async () => {
    const system = new SwrveTrackingSystem();
    const consents = [
      consent('PERSONALIZED', 'yes'),
      consent('INAPP_NEWS', 'yes'),
      consent('INAPP_MARKETING', 'no'),
      consent('INAPP_SURVEYS', 'yes'),
    ];
    await system.initialize(signedIn({ consents }));
    expect(identify).toHaveBeenCalledWith('user-7');

    // track spreads the user's properties after those of the event, so video_type becomes that of
    // the back end instead of "live". percent_watched_mixpanel is filtered out. Of the four
    // consents, one is refused and PERSONALIZED has no name in Swrve, which leaves "news,surveys".
    await system.track('Video End', { 'Pip Action': 'open', percent_watched_mixpanel: 3, video_type: 'live' });
    expect(sent).toHaveBeenCalledWith('Video End', {
      pip_action: 'open',
      video_type: 'of the back end',
      privacy_preference: 'news,surveys',
      product_category: 'Go',
      account_country: 'se',
      last_login_date: '',
      last_open_date: '',
      number_of_profiles: 2,
      external_user_id: 'user-7',
    });
    // The profile keeps the original names. Only the attributes of events are turned into snake
    // case.
    expect(userUpdate.mock.lastCall?.[0]).toMatchObject({ 'Product Category': 'Go', numberOfProfiles: 2 });
    expect(JSON.stringify([userUpdate.mock.calls, sent.mock.calls])).not.toContain('secret-key');
  });

  test('events are already sent while the user is being identified, and a failure disables the system until the next try', async () => {
    const system = new SwrveTrackingSystem();
    // Before initialize there are no properties, so getUserPreferences throws. track catches that,
    // and the event is dropped without an error for the caller.
    await system.track('App Open');
    expect(sent).not.toHaveBeenCalled();

    identify.mockRejectedValueOnce(new Error('offline'));
    const onDone = jest.fn();
    // Isn't awaited on purpose: initialize sets the properties before it waits for identify, so
    // the next event can already go out.
    const started = system.initialize(signedIn(), onDone);
    await system.track('App Open');
    expect(sent).toHaveBeenCalledTimes(1);
    // An empty list means that the consents aren't known yet, so the property is left out
    // altogether.
    expect(sent.mock.lastCall?.[1]).not.toHaveProperty('privacy_preference');
    await started;
    // The caller is told that the start is over even if it failed, so a start that waits for this
    // call doesn't hang.
    expect(onDone).toHaveBeenCalledTimes(1);
    expect(system.isDisabled).toBe(true);

    system.updateConfiguration(signedIn());
    // The mocked identify resolves at once, so one turn of the microtask queue is enough for the
    // second start to finish.
    await Promise.resolve();
    expect(system).toMatchObject({ isInitialized: true, isDisabled: false });
  });

  test('a withdrawn consent is reported at once, also the last one, but unknown consents are not', async () => {
    const system = new SwrveTrackingSystem();
    // The calls are cleared first, so the returned value comes from this change. If nothing was
    // reported, it is undefined.
    const preferencesWith = (...consents: UserConsent[]) => {
      userUpdate.mockClear();
      system.updateConfiguration(signedIn({ consents }));
      return userUpdate.mock.lastCall?.[0];
    };
    await system.initialize(signedIn());
    expect(preferencesWith(consent('INAPP_NEWS', 'yes'))).toMatchObject({ privacy_preference: 'news' });
    // No consents at all counts as unknown and reports nothing about them, whereas the list on the
    // next line is known and contains only a refusal, so its empty text is reported.
    expect(preferencesWith()).not.toHaveProperty('privacy_preference');
    expect(preferencesWith(consent('INAPP_NEWS', 'no'))).toMatchObject({ privacy_preference: '' });
  });

  test('after a longer absence, no report contains the consents until they have been loaded again', async () => {
    // Date is mocked along with the timers, so advancing the clock also lengthens the absence that
    // the system measures.
    jest.useFakeTimers();
    const subscribed = jest.spyOn(appState, 'subscribe');
    const system = new SwrveTrackingSystem();
    // The constructor subscribes to the app state, so the last call holds the callback of this
    // system.
    const goTo = subscribed.mock.lastCall![0];
    const consents = [consent('INAPP_NEWS', 'yes')];
    await system.initialize(signedIn({ consents }));
    const preferenceAfter = (awayMs: number) => {
      goTo('background');
      jest.advanceTimersByTime(awayMs);
      // Read before the client hears of the return. getUserPreferences therefore has to check the
      // absence itself.
      const early = system.getUserPreferences().privacy_preference;
      goTo('active');
      // Passes the same array again, as happens when the configuration changes before the consents
      // have been loaded.
      system.updateConfiguration(signedIn({ consents }));
      return [early, system.getUserPreferences().privacy_preference];
    };
    expect(preferenceAfter(50_000)).toEqual(['news', 'news']);
    // 70 seconds exceed the limit of one minute, 50 don't. The consents stay outdated after the
    // return, because the array is still the one that was noted.
    expect(preferenceAfter(70_000)).toEqual([undefined, undefined]);
    // A copy with the same content counts as loaded again, since the system compares the arrays by
    // identity and not by their content.
    system.updateConfiguration(signedIn({ consents: [...consents] }));
    expect(system.getUserPreferences().privacy_preference).toBe('news');
    jest.useRealTimers();
  });

  test.each<[string, (system: SwrveTrackingSystem) => void]>([
    ['signs out', (system) => void system.initialize(trackingProps())],
    ['withdraws the last consent', (system) => system.updateConfiguration(trackingProps())],
  ])('the system stays disabled if a user who was a guest %s while being identified', async (_what, leave) => {
    const system = new SwrveTrackingSystem();
    await system.initialize(trackingProps());
    // Replaced by the promise's resolve function as soon as the promise is created, so the test
    // decides when the identification ends.
    let finishIdentify = () => {};
    identify.mockReturnValueOnce(
      new Promise((resolve) => {
        finishIdentify = resolve;
      }),
    );
    const started = system.initialize(signedIn());
    // Happens while initialize still waits for identify. When that resolves, the config is no
    // longer the one the start began with, so the system must not be marked as started.
    leave(system);
    finishIdentify();
    await started;
    expect(system).toMatchObject({ isInitialized: false, isDisabled: true });
  });

  test('attribute names are written in snake case', () => {
    // A space is put after a word character that is followed by a capital, so "PiP" becomes "Pi P"
    // and then pi_p. The underscore is itself a word character and stays, so "_(" turns into two
    // underscores.
    expect(
      ['numberOfProfiles', 'Product Category', 'PiP Action', 'length_of_video_(min)', 'external_user_id', ''].map(
        toSnakeCase,
      ),
    ).toEqual([
      'number_of_profiles',
      'product_category',
      'pi_p_action',
      'length_of_video__min_',
      'external_user_id',
      '',
    ]);
  });
});

describe('Mixpanel', () => {
  // The systems create their own clients, so the mocks are placed on the prototype, where they
  // reach all of them.
  const client = CollectedMixpanel.prototype;
  const people = { set: jest.fn(), setOnce: jest.fn() };
  const sent = jest.spyOn(client, 'track').mockImplementation(() => {});
  const registered = jest.spyOn(client, 'registerSuperProperties').mockImplementation(() => {});
  const identify = jest.spyOn(client, 'identify').mockImplementation(() => {});
  const reset = jest.spyOn(client, 'reset').mockImplementation(() => {});
  const timeEvent = jest.spyOn(client, 'timeEvent').mockImplementation(() => {});
  // Has no implementation of its own, so the real method runs unless a test sets a result.
  const stored = jest.spyOn(client, 'getSuperProperties');
  beforeEach(() => {
    jest.clearAllMocks();
    jest.spyOn(client, 'init').mockImplementation(() => {});
    jest.spyOn(client, 'getPeople').mockReturnValue(people);
  });

  const started = (props = trackingProps()) => {
    const system = new MixpanelTrackingSystem();
    // The start isn't awaited, and some tests look at the calls right afterwards. Registering the
    // properties and identifying the user must therefore happen before the first await in
    // initialize.
    void system.initialize(props);
    return system;
  };
  const subscriber = trackingProps({
    isGuest: false,
    monitoringConfig: [{ ...guestSystem, userId: 'user-7', attributes: { 'Product Category': 'Go', Country: 'SE' } }],
  });

  test('a guest stays anonymous, and a subscriber has the id of the back end', () => {
    started();
    expect(registered.mock.lastCall?.[0]).toMatchObject({
      'User Type': 'Guest',
      'User Service Type': 'Guest',
      Platform: 'Android',
      'Number of Videos Played in Session': 0,
    });
    expect(identify).not.toHaveBeenCalled();

    started(subscriber);
    const user = { 'User Type': 'Authenticated', 'User Selected Country': 'Sweden', 'Number of Profiles': 2 };
    expect(registered.mock.lastCall?.[0]).toMatchObject(user);
    expect(identify).toHaveBeenCalledWith('user-7');
    expect(people.set.mock.lastCall[0]).toMatchObject(user);
  });

  const watched = (title: string) => ({
    'Number of Movies Viewed in Session': 1,
    'List of Movie Names Viewed in Session': [title],
  });

  test.each(['initialize', 'updateConfiguration'] as const)(
    'a guest after a subscriber is a new visitor who has watched nothing (%s)',
    async (signOut) => {
      const system = started(subscriber);
      await system.track('Movie Viewed', {}, { ...watched('A'), 'Active Profile ID': 'p1' });
      system.updateConfiguration(subscriber);
      // The same subscriber again is no change of person, so nothing may be reset.
      expect(reset).not.toHaveBeenCalled();
      void system[signOut](trackingProps());
      await system.track('Movie Viewed', {}, watched('B'));
      // The counter is 1 and not 2, the list lacks "A" and the profile is empty again, so the
      // session's values have started anew for the guest.
      expect(sent.mock.lastCall?.[1]).toMatchObject({ ...watched('B'), 'Active Profile ID': '' });

      // The guest signs in, and remains the same person.
      system.updateConfiguration(trackingProps());
      system.updateConfiguration(subscriber);
      await system.track('Search');
      expect(sent.mock.lastCall?.[1]).toMatchObject(watched('B'));
      // The one reset belongs to the sign-out. Signing in as a guest doesn't cause another, and so
      // the guest's "B" is kept.
      expect(reset).toHaveBeenCalledTimes(1);
    },
  );

  test('a guest is also a new visitor if the system was disabled for the subscriber in this run', () => {
    // The system never starts for this subscriber, but it still has to remember that the last user
    // wasn't a guest.
    const system = started({ ...subscriber, monitoringConfig: [{ ...guestSystem, enabled: false }] });
    void system.initialize(trackingProps());
    expect(reset).toHaveBeenCalledTimes(1);
  });

  test('attributes are sent with the names that Mixpanel shows', async () => {
    // Both percent_watched and percent_watched_mixpanel lead to the name "Percent Watched". The
    // value made for Mixpanel wins, so 20 is sent and not 10.
    await started().track('Video Played', {
      asset_id: '1',
      percent_watched: 10,
      percent_watched_mixpanel: 20,
      'Pip Action': 'open',
      url: 'x',
    });
    const [event, properties] = sent.mock.lastCall!;
    expect(event).toBe('Video Played');
    expect(properties).toMatchObject({
      'Asset Id': '1',
      'Percent Watched': 20,
      'Pip Action': 'open',
      'Product Category': 'Guest',
      Url: 'x',
    });
    expect(properties).not.toHaveProperty('percent_watched');
    // Starts the clock for the end of the video, from which the client later works out the
    // duration.
    expect(timeEvent).toHaveBeenCalledWith('Video End');
  });

  test('the end of a video contains whether it was completed, but not how the user came to it', async () => {
    const system = started();
    const attributes = { video_completed_mixpanel: 'false', url: 'x', stream_origin: 'Original', asset_id: '1' };
    await system.track('Video End', attributes);
    expect(sent.mock.lastCall?.[1]).toMatchObject({ 'Video Completed': 'false', 'Asset Id': '1' });
    // The last argument overrides the attribute: "false" as text becomes true as a boolean.
    await system.track('Video End', attributes, {}, true);
    expect(sent.mock.lastCall?.[1]).toMatchObject({ 'Video Completed': true });
    expect(Object.keys(sent.mock.lastCall![1]!)).not.toEqual(expect.arrayContaining(['Url']));
    expect(sent.mock.lastCall?.[1]).not.toHaveProperty('Stream Origin');
  });

  test('session counters add up, lists grow and the profile is replaced', async () => {
    const system = started();
    const viewed = (title: string) => ({
      'Number of Videos Played in Session': 1,
      'List of Video Names Played in Session': [title],
    });
    await system.track('Video End', {}, viewed('A'));
    // The same title again is a second view: the counter goes 0, 1, 2 and the list keeps both
    // entries. The profile id is neither a number nor a list, so a new value replaces it.
    await system.track('Video End', {}, viewed('A'));
    await system.track('Profile Activated', {}, { 'Active Profile ID': 'p1' });
    // Brings no session values of its own, and must still be sent with those gathered so far.
    await system.track('Search');
    expect(sent.mock.lastCall?.[1]).toMatchObject({
      'Number of Videos Played in Session': 2,
      'List of Video Names Played in Session': ['A', 'A'],
      'Active Profile ID': 'p1',
    });
  });

  test.each([
    [{}, 1],
    [{ 'Number of Visits': 4 }, 5],
  ])('each opening counts as a visit: after %p it is number %p', async (before, visits) => {
    // Stands for what the client stored in earlier runs. Without a stored number the count begins
    // at 1, and 4 becomes 5.
    stored.mockResolvedValueOnce(before);
    await started().track('App Open');
    expect(registered).toHaveBeenLastCalledWith({ 'Number of Visits': visits });
    expect(sent).toHaveBeenCalledTimes(1);
  });

  test('an error in the client loses the event, but does not reach the caller', async () => {
    const system = started();
    stored.mockRejectedValueOnce(new Error('storage'));
    await system.track('App Open');
    // This system was never initialised, and its event is dropped just as quietly. The assertion
    // below covers both cases.
    await new MixpanelTrackingSystem().track('Search');
    expect(sent).not.toHaveBeenCalled();
  });
});
