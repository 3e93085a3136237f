import { screen, within } from '@testing-library/react-native';
import { Image } from 'src/platform/picture';
import { film, manifests, playerOnPhone } from './testing/playerOnPhone';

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

test('a drag shows the small picture of the place, which goes as the drag ends', async () => {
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
