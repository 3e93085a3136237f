import { nativeCast } from 'src/platform/cast/testing/nativeCast';
import { isIos } from 'src/platform/os';
import { nativeVideo } from 'src/platform/video/testing/nativeVideo';
import { film, letHappen, playerOnPhone } from './testing/playerOnPhone';

test.each(['state', 'session'] as const)(
  'a receiver continues while an iPhone is locked or Android’s network is interrupted, reported first by the %s',
  async (firstNews) => {
    const player = await playerOnPhone(film);
    await player.playTo(300);
    await letHappen(nativeCast.connect);
    await player.wait(1);
    await letHappen(() => nativeCast.playFor(60));

    if (isIos()) await player.setAppState('background');
    await letHappen(() => nativeCast.suspend(firstNews));
    expect(nativeVideo.view()).toBeUndefined();
    await letHappen(() => nativeCast.playFor(600));
    if (isIos()) await player.setAppState('active');
    await letHappen(nativeCast.resume);
    await player.wait(1);
    await letHappen(() => nativeCast.playFor(1));
    expect([nativeCast.loads().length, nativeCast.position(), player.shows()]).toEqual([1, 961, 'pause button']);

    await letHappen(nativeCast.end);
    await player.tell(['onVideoLoadStart']);
    expect(nativeVideo.takeCommands()).toEqual([['seek', 961, 0]]);
  },
);
