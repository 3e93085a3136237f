import { fireEvent, screen } from '@testing-library/react-native';
import { nativeCast } from 'src/platform/cast/testing/nativeCast';
import { isIos } from 'src/platform/os';
import { nativeVideo } from 'src/platform/video/testing/nativeVideo';
import { store } from 'src/store/core/store';
import { selectCastItem } from 'src/store/player/selectors';
import { setActiveProfile } from 'src/store/profiles/actions';
import { delayedResponse } from 'src/store/testing/startStore';
import {
  backEndResponses,
  channelOfLateShow,
  channelWithAds,
  episode,
  film,
  letHappen,
  type PlayerOnPhone,
  playerOnPhone,
} from './testing/playerOnPhone';

const { elsewhere } = nativeCast;

const OTHER_FILM = {
  assetId: 'other',
  itemType: 'VOD',
  type: 'other',
  title: 'Other',
  stream: { url: 'https://a/second.mpd', streamId: 'second' },
};

const ADULT_FILM = { ...OTHER_FILM, parentalRating: 18 };

/** The names of the commands that have changed the playback. */
const commands = () =>
  nativeCast
    .commands()
    .map(([name]) => name)
    .filter((name) => name !== 'sendMessage');

/** Plays the film on this phone, and then hands it over to a receiver. */
async function castFilm() {
  const player = await playerOnPhone(film);
  await player.playTo(300);
  await letHappen(nativeCast.connect);
  await player.wait(1);
  await letHappen(() => nativeCast.playFor(60));
  return player;
}

/** Opens the player with the film that another phone has sent to the receiver. */
async function joinFilm(item = film) {
  await letHappen(nativeCast.connect);
  await letHappen(() => elsewhere.load({ assetId: 'film' }));
  await letHappen(() => nativeCast.playFor(600));
  const player = await playerOnPhone({ ...item, ignoreCast: true });
  await player.wait(1);
  await letHappen(() => nativeCast.playFor(1));
  return player;
}

/** Locks an iPhone, which suspends the session, or interrupts the network of an Android phone. */
async function loseReceiver(player: PlayerOnPhone, first?: 'state' | 'session') {
  if (isIos()) await player.setAppState('background');
  await letHappen(() => nativeCast.suspend(first));
}

async function findReceiver(player: PlayerOnPhone) {
  if (isIos()) await player.setAppState('active');
  await letHappen(nativeCast.resume);
  await player.wait(1);
}

test.each(['state', 'session'] as const)(
  'a receiver continues while an iPhone is locked or Android’s network is interrupted, reported first by the %s',
  async (firstNews) => {
    const player = await castFilm();
    await loseReceiver(player, firstNews);
    await player.wait(10);
    expect(nativeVideo.view()).toBeUndefined();
    await letHappen(() => nativeCast.playFor(600));
    await findReceiver(player);
    await letHappen(() => nativeCast.playFor(1));
    expect([nativeCast.loads().length, nativeCast.position(), player.shows()]).toEqual([1, 961, 'pause button']);

    await letHappen(nativeCast.end);
    await player.emit(['onVideoLoadStart']);
    expect(nativeVideo.takeCommands()).toEqual([['seek', 961, 0]]);
  },
);

describe('if an item can’t be played on the receiver, the user can try again', () => {
  test.each<[string, (isBroken: boolean) => void]>([
    [
      'because its details fail to load',
      (isBroken) => {
        backEndResponses.details = () => (isBroken ? { status: 500 } : { body: {} });
      },
    ],
    ['because the receiver refuses it', nativeCast.refuseMedia],
  ])('%s', async (_cause, setBroken) => {
    setBroken(true);
    const player = await playerOnPhone(film);
    await player.playTo(300);
    await letHappen(nativeCast.connect);
    await player.wait(31);
    expect(player.shows()).toBe('PN14');

    setBroken(false);
    await letHappen(() => fireEvent.press(screen.getByText('Try again')));
    await player.wait(1);
    await letHappen(() => nativeCast.playFor(1));
    expect([player.shows(), nativeCast.position()]).toEqual(['pause button', 301]);
  });

  if (isIos()) {
    test('because the channel has no stream for receivers', async () => {
      await letHappen(nativeCast.connect);
      const player = await playerOnPhone(channelWithAds);
      await player.wait(31);
      expect(player.shows()).toBe('PN14');
    });
  }
});

test('the user can try again soon after somebody has stopped a television that was still loading', async () => {
  nativeCast.loadForever(true);
  const player = await castFilm();
  await player.wait(10);
  expect(player.shows()).not.toBe('PN14');
  await letHappen(elsewhere.stop);
  await player.wait(4);
  expect(player.shows()).toBe('PN14');
});

test('the player stays open while a television takes long to load the film of another phone', async () => {
  const player = await castFilm();
  nativeCast.loadForever(true);
  await letHappen(() => elsewhere.load({ assetId: 'other' }));
  await player.wait(4);
  expect(player.shows()).not.toBe('no player');
});

test('a film that was joined on one television continues on the phone, and then on the next television', async () => {
  const player = await joinFilm();
  expect([player.shows(), commands()]).toEqual(['pause button', []]);

  await letHappen(nativeCast.reset);
  await player.playTo(700);
  await letHappen(nativeCast.connect);
  await player.wait(1);
  await letHappen(() => nativeCast.playFor(1));
  expect([player.shows(), nativeCast.position()]).toEqual(['pause button', 701]);
});

test.each([
  ['this phone', castFilm],
  ['another phone', joinFilm],
])(
  'a receiver that was lost for a while isn’t disturbed when it is found again, with a film from %s',
  async (_who, start) => {
    const player = await start();
    const sent = commands();
    await letHappen(nativeCast.end);
    await player.playTo(100);
    await letHappen(() => nativeCast.playFor(60));
    const position = nativeCast.position();
    await letHappen(nativeCast.connect);
    await player.wait(1);
    await letHappen(() => nativeCast.playFor(1));
    expect([player.shows(), commands(), nativeCast.position()]).toEqual(['pause button', sent, position! + 1]);
  },
);

test('a film that moves to a television ends its session on the phone first, so that the television is not refused', async () => {
  const details = delayedResponse();
  backEndResponses.details = () => details.response;
  const player = await castFilm();
  expect([player.requestsTo('/stop').length, nativeCast.loads()]).toEqual([1, []]);
});

test.each([
  ['the phone that has sent it', castFilm, 1],
  ['no phone that has only joined', joinFilm, 0],
])('the position of a film on a receiver is saved every five minutes, by %s', async (_who, start, saved) => {
  const player = await start();
  await letHappen(async () => {
    for (let second = 0; second < 300; second += 1) await nativeCast.playFor(1);
  });
  expect(player.savedPositions()).toHaveLength(saved);
});

describe('closing the player', () => {
  test('stops what this phone has sent', async () => {
    const player = await castFilm();
    await player.press('player_close');
    expect(commands()).toContain('stop');
  });

  test('leaves a film alone that another phone has sent', async () => {
    const player = await joinFilm();
    await player.press('player_close');
    expect([player.shows(), commands()]).toEqual(['no player', []]);
  });
});

describe('closing the player before the receiver is found again', () => {
  test.each([
    ['stops the film', () => {}, 'stop'],
    ['leaves a film alone that another phone has sent since', () => elsewhere.load({ assetId: 'other' }), 'loadMedia'],
  ])('%s', async (_fact, happenElsewhere, lastCommand) => {
    const player = await castFilm();
    await loseReceiver(player);
    await letHappen(happenElsewhere);
    if (isIos()) await player.setAppState('active');
    await player.press('player_close');
    await letHappen(nativeCast.resume);
    expect([player.shows(), commands().at(-1)]).toEqual(['no player', lastCommand]);
  });
});

describe('the player closes and saves the position', () => {
  test('when another phone stops the film', async () => {
    const player = await castFilm();
    await letHappen(elsewhere.stop);
    await player.wait(4);
    expect([player.shows(), player.savedPositions()]).toEqual(['no player', [360]]);
  });

  test.each([
    ['still reports it', nativeCast.finishAndRemember, 6000],
    ['has forgotten it', nativeCast.finish, 360],
  ])('when the film has ended out of reach, and the receiver %s', async (_fact, finish, saved) => {
    const player = await castFilm();
    await loseReceiver(player);
    await letHappen(finish);
    await findReceiver(player);
    await player.wait(4);
    expect([player.shows(), player.savedPositions().at(-1)]).toEqual(['no player', saved]);
  });
});

if (isIos()) {
  test('a receiver stays at its place if the iPhone was locked right after a skip', async () => {
    const player = await castFilm();
    await player.press('player_skip_bwd');
    await loseReceiver(player);
    await player.wait(1);
    await letHappen(() => nativeCast.playFor(600));
    await findReceiver(player);
    expect(nativeCast.position()).toBe(950);
  });

  test.each([
    ['after enough time for the film to end, so that it doesn’t play again', 5640, 'no player'],
    ['earlier, and continues the film itself', 5600, 'pause button'],
  ])('a locked iPhone loses the receiver %s', async (_fact, seconds, shown) => {
    const player = await castFilm();
    await loseReceiver(player);
    player.passTime(seconds);
    await player.setAppState('active');
    await letHappen(nativeCast.failToResume);
    await player.wait(1);
    expect([player.shows(), player.savedPositions().at(-1)]).toEqual([shown, 360]);
  });

  test.each([
    ['the film has ended, if there was enough time for it', 1500, 'no player'],
    ['the film has stopped early, and the user can try again', 1400, 'PN14'],
  ])('an iPhone that was locked before the receiver began to play finds that %s', async (_fact, seconds, shown) => {
    nativeCast.loadForever(true);
    const player = await playerOnPhone(film);
    await player.playTo(300);
    // The receiver also plays a film that was paused on the phone.
    await player.press('player_pause_button');
    await letHappen(nativeCast.connect);
    await player.wait(1);
    await loseReceiver(player);
    await letHappen(nativeCast.finish);
    player.passTime(seconds);
    await findReceiver(player);
    await player.wait(4);
    expect(player.shows()).toBe(shown);
  });
}

test('a film that another phone’s film has replaced out of reach keeps its own position', async () => {
  const player = await castFilm();
  await loseReceiver(player);
  await letHappen(() => elsewhere.load({ assetId: 'other' }));
  await letHappen(nativeCast.finishAndRemember);
  await findReceiver(player);
  await player.wait(4);
  expect([player.shows(), player.savedPositions().at(-1)]).toEqual(['no player', 360]);
});

test('live television on a receiver just continues when the phone hears late of the next programme', async () => {
  await letHappen(nativeCast.connect);
  const player = await playerOnPhone(channelOfLateShow);
  await player.wait(1);
  await letHappen(() => nativeCast.playFor(1));
  player.passTime(300);
  await letHappen(() => nativeCast.playFor(300));
  await player.wait(1);
  await letHappen(() => nativeCast.playFor(1));
  expect([screen.queryAllByText('From 4').length, commands()]).toEqual([1, ['stop', 'loadMedia']]);
});

test('a skip on a television is as long as it says, also after the next programme has begun', async () => {
  await letHappen(nativeCast.connect);
  const player = await playerOnPhone(channelOfLateShow);
  await player.dispatch(setActiveProfile({ id: 'adult', name: 'Adult', parentalLevel: 18 }));
  const playFor = async (seconds: number) => {
    await player.wait(seconds);
    await letHappen(() => nativeCast.playFor(seconds));
  };
  for (const seconds of [1, 80, 1, 30, 1]) await playFor(seconds);
  expect(screen.queryAllByText('From 1')).toHaveLength(1);
  const before = nativeCast.position()!;
  await player.press('player_skip_bwd');
  await player.wait(2);
  expect(nativeCast.position()).toBeCloseTo(before - 10, -1);
});

describe('a pause', () => {
  test('with the remote control or another phone ends with one press', async () => {
    const player = await castFilm();
    await letHappen(elsewhere.pause);
    expect(player.shows()).toBe('play button');
    await player.press('player_play_button');
    expect([player.shows(), commands().at(-1)]).toEqual(['pause button', 'play']);
  });

  test('is known to a phone that joins it, and so is its position', async () => {
    await letHappen(nativeCast.connect);
    await letHappen(() => elsewhere.load({ assetId: 'film' }));
    await letHappen(() => nativeCast.playFor(600));
    await letHappen(elsewhere.pause);
    const player = await playerOnPhone({ ...film, ignoreCast: true });
    await player.wait(1);
    expect(player.shows()).toBe('play button');

    await player.press('player_skip_fwd');
    expect(nativeCast.position()).toBe(610);
    await letHappen(nativeCast.end);
    await player.emit(['onVideoLoadStart']);
    expect(nativeVideo.takeCommands()).toEqual([['seek', 610, 0]]);
  });

  test('continues when the phone’s connection was lost for a moment', async () => {
    const player = await castFilm();
    await player.press('player_pause_button');
    await player.setConnected(false);
    await player.setConnected(true);
    await player.wait(1);
    expect(player.shows()).toBe('play button');
  });
});

describe('a programme above the age limit', () => {
  function expectExplanation() {
    expect(screen.getByText(/age-restricted/)).toBeOnTheScreen();
    for (const button of ['player_pause_button', 'player_play_button']) expect(screen.queryByTestId(button)).toBeNull();
  }

  test('stops the receiver, and the phone says why', async () => {
    await letHappen(nativeCast.connect);
    const player = await playerOnPhone(channelOfLateShow);
    await player.wait(1);
    expect(nativeCast.loads()).toHaveLength(1);
    await letHappen(() => nativeCast.playFor(40));
    await player.wait(70);
    await letHappen(() => nativeCast.playFor(70));
    await player.wait(5);
    expect(commands().at(-1)).toBe('stop');
    expectExplanation();

    await player.wait(220);
    expect(commands().slice(-3)).toEqual(['stop', 'stop', 'loadMedia']);
  });

  test('can’t be controlled, or stopped, from a phone that joins it', async () => {
    const player = await joinFilm({ ...film, parental_rating: 18 });
    expectExplanation();
    await player.press('player_close');
    expect([commands(), player.savedPositions()]).toEqual([[], []]);
  });

  test('doesn’t keep the picture of the film that another phone has replaced with it', async () => {
    backEndResponses.details = ({ query }) => ({ body: query.airingId === 'other' ? ADULT_FILM : {} });
    const player = await joinFilm();
    expect(selectCastItem(store.getState())?.id).toBe('film');
    await letHappen(() => elsewhere.load({ assetId: 'other' }));
    await letHappen(() => nativeCast.playFor(1));
    await player.wait(5);
    expectExplanation();
    expect(selectCastItem(store.getState())).toBeUndefined();
  });
});

test('a film whose details load slowly replaces another phone’s film once, and keeps its own position', async () => {
  const details = delayedResponse();
  backEndResponses.details = ({ query }) => (query.airingId === 'film' ? details.response : { body: OTHER_FILM });
  await letHappen(nativeCast.connect);
  await letHappen(() => elsewhere.load({ assetId: 'other' }));
  await letHappen(() => nativeCast.playFor(3000));
  const player = await playerOnPhone(film);
  await player.wait(5);
  await letHappen(() => nativeCast.playFor(1));
  expect(nativeCast.loads()).toEqual([]);

  await letHappen(() => details.arrive({ body: {} }));
  await player.wait(5);
  await letHappen(() => nativeCast.playFor(200));
  await player.press('player_close');
  expect([nativeCast.loads().length, player.savedPositions()]).toEqual([1, [200]]);
});

test('the player changes to the film that another phone sends, and keeps it when casting ends', async () => {
  backEndResponses.details = ({ query }) => ({ body: query.airingId === 'other' ? OTHER_FILM : {} });
  const player = await castFilm();
  await letHappen(() => elsewhere.load({ assetId: 'other' }));
  await letHappen(() => nativeCast.playFor(1000));
  await player.wait(4);
  expect([player.shows(), player.savedPositions()]).toEqual(['pause button', [360]]);

  await letHappen(nativeCast.end);
  expect(nativeVideo.view()?.props.src.uri).toBe(OTHER_FILM.stream.url);
});

test('the offer of the next episode ends when another phone sends something else', async () => {
  backEndResponses.details = ({ query }) => ({ body: query.airingId === 'other' ? OTHER_FILM : {} });
  const player = await playerOnPhone(episode);
  await player.playTo(300);
  await letHappen(nativeCast.connect);
  await player.wait(1);
  await letHappen(() => nativeCast.playFor(5695));
  expect(screen.getByTestId('binge_next')).toBeOnTheScreen();

  await letHappen(() => elsewhere.load({ assetId: 'other' }));
  await letHappen(() => nativeCast.playFor(1));
  await player.wait(4);
  await letHappen(() => nativeCast.playFor(1));
  expect([player.shows(), screen.queryAllByTestId('binge_next').length]).toEqual(['pause button', 0]);
});
