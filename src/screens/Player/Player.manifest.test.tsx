import { screen, within } from '@testing-library/react-native';
import { Image } from 'src/platform/image';
import { isIos } from 'src/platform/os';
import { progress } from 'src/platform/video/testing/nativeVideo';
import { NOW_MS } from './session/testing/watchedPlayer';
import { channelWithoutSkips, film, letHappen, manifests, playerOnPhone } from './testing/playerOnPhone';

const FILM = `<MPD type="static" mediaPresentationDuration="PT30M"><Period><AdaptationSet contentType="image">
  <SegmentTemplate duration="100" media="sheet$Number$.jpg"/>
  <Representation id="small" width="1600" height="450">
    <EssentialProperty schemeIdUri="http://dashif.org/thumbnail_tile" value="5x2"/>
  </Representation>
</AdaptationSet></Period></MPD>`;

const shown = () => {
  const preview = screen.queryByTestId('player_seek_preview');
  return preview && within(preview).UNSAFE_queryByType(Image)?.props.source;
};

test('shows a thumbnail while the user drags the slider', async () => {
  manifests['/film.mpd'] = FILM;
  const player = await playerOnPhone(film);
  await player.playTo(300);
  const end = await player.dragBy(0.5);
  await player.wait(1);
  expect(shown()).toBe('https://a/sheet13.jpg');
  await end();
  await player.wait(0.1);
  expect(shown()).toBeNull();
});

test('shows no preview if the thumbnail fails to load', async () => {
  manifests['/film.mpd'] = FILM;
  const player = await playerOnPhone(film);
  await player.playTo(300);
  await player.dragBy(0.5);
  await player.wait(1);
  await letHappen(() => screen.getByTestId('player_seek_preview').findByType(Image).props.onError({ error: 'gone' }));
  expect(shown()).toBeNull();
});

/**
 * Serves a channel with 30 s of ads, one minute after the beginning of the test. Android gets a DASH manifest, iOS HLS
 * playlists.
 */
function serveAds() {
  const beginning = new Date(NOW_MS).toISOString();
  manifests['/marked.mpd'] =
    `<MPD type="dynamic" availabilityStartTime="${beginning}"><Period start="PT0S"><EventStream schemeIdUri="urn:scte:scte35:2013:xml">
      <Event presentationTime="60" duration="30"><SpliceInsert outOfNetworkIndicator="true"/></Event></EventStream></Period></MPD>`;
  if (!isIos()) return;
  manifests['/marked.mpd'] = '#EXTM3U\n#EXT-X-STREAM-INF:BANDWIDTH=1\nvariant.m3u8\n';
  manifests['/variant.m3u8'] =
    `#EXTM3U\n#EXT-X-PROGRAM-DATE-TIME:${beginning}\n#EXTINF:60,\n1.ts\n#EXT-X-CUE-OUT:30\n#EXTINF:30,\n2.ts\n#EXT-X-CUE-IN\n#EXTINF:60,\n3.ts\n`;
}

test('hides the skip buttons during the ads of a channel that forbids skipping them', async () => {
  serveAds();
  const player = await playerOnPhone(channelWithoutSkips);
  await player.playTo(300);
  const canSkip = async (second: number) => {
    const shownAtMs = NOW_MS + second * 1000;
    await player.emit(progress(300 + second, isIos() ? shownAtMs / 1000 : shownAtMs));
    return screen.queryByTestId('player_skip_fwd', { includeHiddenElements: true }) !== null;
  };
  // The first progress event makes the player read the manifest.
  expect(await canSkip(50)).toBe(true);
  expect(await canSkip(59)).toBe(true);
  expect(await canSkip(61)).toBe(false);
  expect(await canSkip(89)).toBe(false);
  expect(await canSkip(91)).toBe(true);
});
