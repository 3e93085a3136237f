/*
 * Checks the manifest reader as the player would use it: a test puts manifests into `files`, asks
 * for thumbnails and ad breaks by position, and compares the answers. A fake `fetch` serves
 * `files` and notes each call in `requests`, so the tests can also count what is loaded and when.
 * The clock is fake too and starts at `NOW`, which makes live streams and the 10 s between two
 * readings predictable. Loading takes place between two questions, so a test first asks, then lets
 * the pending work finish with `settle`, and then asks again.
 */
import { createManifestReader } from './manifestReader';

/**
 * Relative addresses in the manifests replace the last part, `main`, and the query. That is why
 * the expected addresses begin with "films/7/" and contain no token.
 */
const MAIN = 'https://tv.no/films/7/main?token=secret';
/**
 * In seconds, like the times in the manifests. Months count from 0 in `Date.UTC`, so the 2 is
 * March, which matches the "03" in the live manifests.
 */
const NOW = Date.UTC(2026, 2, 14, 19, 30) / 1000;

/**
 * The text of each file by its full address, including the query. It is read at the time of a
 * request, so a test can change a file while a stream is open.
 */
let files: Record<string, string>;
/**
 * The calls of `fetch` in their order. Some tests empty this list to count only what follows.
 */
let requests: [url: string, init: RequestInit][];
// `files` isn't reset here, so a test must set it before the reader loads anything. `open` does
// that.
beforeEach(() => {
  requests = [];
  // This also replaces `Date`, so the current time moves only when a test advances the timers. The
  // option is in milliseconds.
  jest.useFakeTimers({ now: NOW * 1000 });
  // The call is noted before anything is awaited, so a test can count a request immediately after
  // the question that caused it.
  globalThis.fetch = jest.fn(async (url: string, init: RequestInit) => {
    requests.push([url, init]);
    const text = files[url];
    // An address that isn't in `files` gets a 404, which `fetchManifest` turns into undefined.
    // This is how tests leave out a playlist.
    return text === undefined ? new Response('', { status: 404 }) : new Response(text);
  }) as never;
});
afterEach(() => jest.useRealTimers());

/**
 * Advancing by 0 ms lets pending promises continue without moving the clock, so it doesn't use up
 * any of the 10 s between two readings.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

/** Opens a stream. `main` is its main manifest, and `others` contains all other files by their addresses. */
async function open(main: string, others: Record<string, string> = {}) {
  files = { [MAIN]: main, ...others };
  const reader = createManifestReader(MAIN);
  // Thumbnails and ads come from different playlists in HLS. Both questions are asked here, so
  // that both playlists have arrived when the test asks its own.
  reader.preview({ position: 0 }, () => {});
  reader.isInBreak({ position: 0 });
  await settle();
  return reader;
}
type Reader = Awaited<ReturnType<typeof open>>;

/** Returns the sheet of the thumbnail at a position, and the thumbnail's column and row. */
function thumbnailAt(reader: Reader, position: number, startsAt?: number): string | undefined {
  // The reader calls back during `preview` if it already knows the answer. A thumbnail that
  // arrives later is missing from the returned value, so tests that wait for a new manifest ask
  // twice.
  let shown: string | undefined;
  reader.preview({ position, startsAt }, (tile) => {
    // The host is cut off to keep the expected values short, as in "films/7/small/00003.jpg 0,1"
    // for the first picture in the second row.
    shown = tile && `${tile.sheet.replace('https://tv.no/', '')} ${tile.column},${tile.row}`;
  });
  return shown;
}

/**
 * Five columns and two rows, so a sheet holds ten pictures. They are counted row by row: the
 * picture with index 7 is in column 2 of row 1.
 */
const TILES = '<EssentialProperty schemeIdUri="http://dashif.org/guidelines/thumbnail_tile" value="5x2"/>';
/**
 * The size belongs to the whole sheet. With 1600 by 360 and a layout of 5x2, a single picture is
 * 320 by 180.
 */
const images = (template: string, representation = 'id="small" width="1600" height="360"') =>
  `<AdaptationSet contentType="image">${TILES}${template}<Representation ${representation}/></AdaptationSet>`;
/**
 * A sheet lasts 100 s and thus a picture 10 s. The first sheet has the number 3, and `%05d` pads
 * it to "00003".
 */
const numbered = '<SegmentTemplate duration="100" startNumber="3" media="$RepresentationID$/$Number%05d$.jpg"/>';
/**
 * The usual length is 3630 s. A test that passes its own `attributes` replaces it. The end tag
 * matters, because `readDash` rejects a text without it.
 */
const film = (content: string, attributes = 'mediaPresentationDuration="PT1H0M30.0S"') =>
  `<?xml version="1.0"?><MPD type="static" ${attributes}>${content}</MPD>`;
/**
 * Ten units are one second, and the offset of 5000 is subtracted first. A sheet with `t="8000"`
 * therefore begins at (8000 - 5000) / 10 = 300 s.
 */
const timeline = (entries: string) =>
  `<SegmentTemplate timescale="10" presentationTimeOffset="5000" media="$Time$.jpg"><SegmentTimeline>${entries}</SegmentTimeline></SegmentTemplate>`;

/**
 * The thumbnail is written as `thumbnailAt` returns it. Undefined means that there is none at this
 * position.
 */
type ExpectedThumbnail = [position: number, thumbnail: string | undefined];

// Position 199 in the numbered sheets is 99 s into the second sheet, so the picture has index 9:
// column 4, row 1. In the timeline, the two sheets from 0 to 200 s are followed by one of 50 s,
// which leaves a gap until 300 s. The last entry has `r="-1"` and repeats until the end of the
// period: ceil((41300 - 8000) / 1000) = 34 sheets, the last of which has the time 41000. Where the
// first period begins at 10 minutes, position 0 is still its first picture.
test.each<[string, string, ExpectedThumbnail[]]>([
  [
    'numbered sheets',
    film(`<Period>${images(numbered)}</Period>`),
    [
      [0, 'films/7/small/00003.jpg 0,0'],
      [59, 'films/7/small/00003.jpg 0,1'],
      [199, 'films/7/small/00004.jpg 4,1'],
      [3629, 'films/7/small/00039.jpg 2,0'],
      [3631, undefined],
    ],
  ],
  [
    'a base address on every level',
    film(
      `<BaseURL>/a/</BaseURL><Period><BaseURL>b/</BaseURL><AdaptationSet><BaseURL>../c/</BaseURL>${numbered}<Representation id="x"><BaseURL>d/</BaseURL>${TILES}</Representation></AdaptationSet></Period>`,
    ),
    [[0, 'a/c/d/x/00003.jpg 0,0']],
  ],
  [
    'sheets by their times, some of them repeated',
    film(
      `<Period>${images(timeline('<S t="5000" d="1000" r="1"/><S d="500"/><S t="8000" d="1000" r="-1"/>'))}</Period>`,
    ),
    [
      [0, 'films/7/5000.jpg 0,0'],
      [110, 'films/7/6000.jpg 1,0'],
      [245, 'films/7/7000.jpg 4,1'],
      [270, undefined],
      [300, 'films/7/8000.jpg 0,0'],
      [3629, 'films/7/41000.jpg 2,0'],
    ],
  ],
  [
    'the smallest size that is large enough',
    film(
      `<Period>${images(numbered, 'id="tiny" width="400"')}${images(numbered, 'id="huge" width="6400"')}${images(numbered, 'id="good" width="1250"')}</Period>`,
    ),
    [[0, 'films/7/good/00003.jpg 0,0']],
  ],
  [
    'several periods, the first of which begins late',
    film(
      `<Period start="PT10M" duration="PT30S">${images(numbered)}</Period><Period duration="PT1M"/><Period>${images(numbered)}</Period>`,
    ),
    [
      [29, 'films/7/small/00003.jpg 2,0'],
      [31, undefined],
      [95, 'films/7/small/00003.jpg 0,0'],
    ],
  ],
  ['encrypted thumbnails', film(`<Period>${images(`<ContentProtection/>${numbered}`)}</Period>`), [[0, undefined]]],
  ['a stream without thumbnails', film('<Period><AdaptationSet contentType="video"/></Period>'), [[0, undefined]]],
])('DASH: %s', async (_fact, manifest, thumbnails) => {
  const reader = await open(manifest);
  // The position is part of both compared values, so that a failure shows which one was wrong.
  for (const [position, thumbnail] of thumbnails)
    expect([position, thumbnailAt(reader, position)]).toEqual([position, thumbnail]);
});

/**
 * The second image playlist is expected, because its pictures are smaller but still large enough.
 * The quoted `CODECS` before the `URI` checks that attributes are separated correctly.
 */
const mainPlaylist = `#EXTM3U
#EXT-X-STREAM-INF:BANDWIDTH=1
video.m3u8
#EXT-X-IMAGE-STREAM-INF:BANDWIDTH=1,RESOLUTION=1920x1080,URI="large.m3u8"
#EXT-X-IMAGE-STREAM-INF:BANDWIDTH=1,RESOLUTION=320x180,CODECS="jpeg",URI="images/list.m3u8?a=1"
`;
/**
 * The files in this playlist are relative to its own address and not to that of the main playlist,
 * hence "films/7/images/" in the results.
 */
const IMAGES = 'https://tv.no/films/7/images/list.m3u8?a=1';
/**
 * Without this tag, a playlist counts as growing, and as live unless its type is `EVENT`.
 */
const END = '\n#EXT-X-ENDLIST\n';

// In the first case, the second sheet begins at 60 s and lasts 25 s. Position 84 is 24 s into it,
// which is the picture with index 2, and 86 is past its end. The division by `DURATION` matters
// here: six pictures spread over 25 s would give another result. An entry that can't be shown
// still takes up its time, so the files after it keep their positions.
test.each<[string, string, ExpectedThumbnail[]]>([
  [
    'sheets of which the last is not full',
    `#EXTM3U\n#EXTINF:60,\n#EXT-X-TILES:RESOLUTION=320x180,LAYOUT=3x2,DURATION=10\n1.jpg\n#EXTINF:25,\n#EXT-X-TILES:LAYOUT=3x2,DURATION=10\r\n/2.jpg${END}`,
    [
      [35, 'films/7/images/1.jpg 0,1'],
      [84, '2.jpg 2,0'],
      [86, undefined],
    ],
  ],
  [
    'a gap, a part of a file, and single thumbnails',
    `#EXTM3U\n#EXTINF:10,\n#EXT-X-GAP\n1.jpg\n#EXTINF:10,\n#EXT-X-BYTERANGE:100@0\n2.jpg\n#EXTINF:10,\n3.jpg${END}`,
    [
      [5, undefined],
      [15, undefined],
      [25, 'films/7/images/3.jpg 0,0'],
    ],
  ],
  [
    'an invalid address between valid ones',
    `#EXTM3U\n#EXTINF:10,\n1.jpg\n#EXTINF:10,\nhttp://\n#EXTINF:10,\n3.jpg${END}`,
    [
      [5, 'films/7/images/1.jpg 0,0'],
      [15, undefined],
      [25, 'films/7/images/3.jpg 0,0'],
    ],
  ],
  ['encrypted thumbnails', `#EXTM3U\n#EXT-X-KEY:METHOD=AES-128,URI="k"\n#EXTINF:10,\n1.jpg${END}`, [[5, undefined]]],
])('HLS: %s', async (_fact, playlist, thumbnails) => {
  const reader = await open(mainPlaylist, { [IMAGES]: playlist });
  for (const [position, thumbnail] of thumbnails)
    expect([position, thumbnailAt(reader, position)]).toEqual([position, thumbnail]);
});

// Both forms describe the same stream: 36 sheets of 100 s from 18:30 to 19:30 UTC, which is `NOW`.
// The HLS date has the zone "+0100" without a colon, so this also covers the repair in `momentOf`.
test.each<[string, string, Record<string, string>]>([
  [
    'DASH',
    `<MPD type="dynamic" availabilityStartTime="2026-03-14T18:00:00Z"><Period start="PT30M">${images(numbered)}</Period></MPD>`,
    {},
  ],
  [
    'HLS',
    mainPlaylist,
    {
      [IMAGES]: `#EXTM3U\n#EXT-X-PROGRAM-DATE-TIME:2026-03-14T19:30:00.000+0100\n${Array.from(
        { length: 36 },
        (_, index) =>
          `#EXTINF:100,\n#EXT-X-TILES:LAYOUT=5x2\n/films/7/small/${String(index + 3).padStart(5, '0')}.jpg\n`,
      ).join('')}`,
    },
  ],
])('a live stream has thumbnails by the time of day, and only on complete sheets (%s)', async (_form, main, others) => {
  const reader = await open(main, others);
  // The window begins 50 minutes ago, 10 minutes after the first thumbnail.
  const startsAt = NOW - 3000;
  // Position 110 is 600 + 110 = 710 s after the first thumbnail. That is 10 s into the sheet with
  // index 7, whose number is 3 + 7 = 10.
  expect(thumbnailAt(reader, 110, startsAt)).toBe('films/7/small/00010.jpg 1,0');
  // One second before the end of the last complete sheet: 3599 s is 99 s into the sheet with index
  // 35, so its number is 38.
  expect(thumbnailAt(reader, 2999, startsAt)).toBe('films/7/small/00038.jpg 4,1');
  // Without the start of the window, a position in a live stream can't be matched to the time of
  // day.
  expect(thumbnailAt(reader, 110)).toBeUndefined();

  const countBefore = requests.length;
  // After 9 s, a question must not cause a new request. One second later it must, although the old
  // thumbnails could still be shown.
  await jest.advanceTimersByTimeAsync(9000);
  thumbnailAt(reader, 110, startsAt);
  expect(requests).toHaveLength(countBefore);
  await jest.advanceTimersByTimeAsync(1000);
  thumbnailAt(reader, 110, startsAt);
  expect(requests.length).toBeGreaterThan(countBefore);
});

// The faults strike at different points. A missing end tag or an invalid base address makes the
// DASH reader throw. A sheet length or time scale of 0 leads to divisions by zero, so times become
// NaN and match no position. An entry with `d="0"` is dropped from the timeline. In the last case,
// the main playlist is valid, but the playlists it names give a 404.
test.each([
  ['no text', ''],
  ['the page of a gateway', '<!DOCTYPE html><html><body><p>Sign in<br></body></html>'],
  ['a manifest that is cut off', film(`<Period>${images(numbered)}`).slice(0, -30)],
  ['sheets without length', film(`<Period>${images('<SegmentTemplate media="$Number$.jpg"/>')}</Period>`)],
  ['sheets without end', film(`<Period>${images(timeline('<S d="0" r="-1"/>'))}</Period>`)],
  ['times without scale', film(`<Period>${images(numbered.replace('duration', 'timescale="0" duration'))}</Period>`)],
  ['a sheet of endless thumbnails', film(`<Period>${images(numbered).replace('5x2', '99999x99999')}</Period>`)],
  ['an invalid address', film(`<BaseURL>http://</BaseURL><Period>${images(numbered)}</Period>`)],
  ['an empty playlist', '#EXTM3U'],
  ['a playlist that cannot be loaded', mainPlaylist],
])('a broken manifest gives no thumbnail and no ads, and throws nothing: %s', async (_fault, manifest) => {
  const reader = await open(manifest);
  expect([thumbnailAt(reader, 0), reader.isInBreak({ position: 0 })]).toEqual([undefined, false]);
});

test('a manifest that has arrived only in part is read again', async () => {
  const video = '<AdaptationSet contentType="video"/>';
  const whole = film(`<Period>${video}${images(numbered)}</Period>`);
  // The text ends after a complete element, so nothing but the missing end tag of `MPD` shows that
  // it was cut. A reader that accepted it would conclude that the film has no thumbnails.
  const reader = await open(whole.slice(0, whole.indexOf(video) + video.length));
  expect(thumbnailAt(reader, 0)).toBeUndefined();
  files[MAIN] = whole;
  await jest.advanceTimersByTimeAsync(10_000);
  // This question starts the second reading. Its own answer still comes from the first one, so it
  // is ignored.
  thumbnailAt(reader, 0);
  await settle();
  expect(thumbnailAt(reader, 0)).toBe('films/7/small/00003.jpg 0,0');
});

test('a recording that is still growing gets new thumbnails and ads until its end', async () => {
  const VIDEO = 'https://tv.no/films/7/video.m3u8';
  // The type `EVENT` makes the playlist growing but not live: its positions count from 0, and no
  // date is needed.
  const list = (file: string) => `#EXTM3U\n#EXT-X-PLAYLIST-TYPE:EVENT\n#EXTINF:10,\n1.${file}\n`;
  const reader = await open(mainPlaylist, { [IMAGES]: list('jpg'), [VIDEO]: list('ts') });
  const stateAt15 = () => [thumbnailAt(reader, 15), reader.isInBreak({ position: 15 })];
  // Waits until another reading is allowed, asks so that it starts, and lets it finish.
  const refresh = async () => {
    await jest.advanceTimersByTimeAsync(10_000);
    stateAt15();
    await settle();
  };
  // The first file ends at 10 s, so nothing is known about position 15 yet.
  expect(stateAt15()).toEqual([undefined, false]);

  files[IMAGES] += '#EXTINF:10,\n2.jpg\n';
  // The tag stands before the second file, so the break lasts from 10 to 40 s and contains
  // position 15.
  files[VIDEO] += '#EXT-X-CUE-OUT:30\n#EXTINF:10,\n2.ts\n';
  await refresh();
  expect(stateAt15()).toEqual(['films/7/images/2.jpg 0,0', true]);

  // The reader learns about the end from one more reading. The list of requests is emptied after
  // it, and the next refresh must not add any.
  for (const url of [IMAGES, VIDEO]) files[url] += END;
  await refresh();
  requests = [];
  await refresh();
  expect(stateAt15()).toEqual(['films/7/images/2.jpg 0,0', true]);
  expect(requests).toEqual([]);
});

test('a server that does not respond gets no more requests after the drag', async () => {
  files = { [MAIN]: mainPlaylist };
  const respond = globalThis.fetch;
  // The image playlist never answers. Its promise is rejected only by the abort that
  // `fetchManifest` triggers after its 15 s. The other addresses still use the usual fake.
  globalThis.fetch = jest.fn((url: string, init: RequestInit) =>
    url === IMAGES
      ? new Promise((_resolve, reject) => {
          requests.push([url, init]);
          init.signal?.addEventListener('abort', reject);
        })
      : respond(url, init),
  ) as never;
  // Only a thumbnail is asked for, and just once. In the ten minutes that follow, the reader must
  // neither repeat the failed request by itself nor load the video playlist, which matters only
  // for ads.
  createManifestReader(MAIN).preview({ position: 0 }, () => {});
  await jest.advanceTimersByTimeAsync(600_000);
  expect(requests.map(([url]) => url)).toEqual([MAIN, IMAGES]);
});

test('a thumbnail is reported as soon as the manifest has loaded, but only for the latest position', async () => {
  files = { [MAIN]: film(`<Period>${images(numbered)}</Period>`) };
  const reader = createManifestReader(MAIN);
  const emitted: unknown[] = [];
  // Both questions come before the manifest arrives, and each is answered with undefined at once.
  // Afterwards, only the callback for position 150 is called again, with the second sheet.
  for (const position of [0, 150]) reader.preview({ position }, (thumbnail) => emitted.push(thumbnail?.sheet));
  expect(emitted).toEqual([undefined, undefined]);
  await settle();
  expect(emitted).toEqual([undefined, undefined, 'https://tv.no/films/7/small/00004.jpg']);
  // There is only one request, and it contains nothing about the user.
  expect(requests.map(([url, { headers }]) => [url, headers])).toEqual([[MAIN, undefined]]);
});

/**
 * Times are in tenths of a second after an offset of 1000, so `presentationTime="2000"` is (2000 -
 * 1000) / 10 = 100 s, and `duration="300"` is 30 s.
 */
const events = (content: string, scheme = 'urn:scte:scte35:2014:xml+bin') =>
  film(
    `<Period><EventStream schemeIdUri="${scheme}" timescale="10" presentationTimeOffset="1000">${content}</EventStream></Period>`,
  );
const event = (attributes: string, signal: string) => `<Event ${attributes}>${signal}</Event>`;
/**
 * The prefix and the spaces around the text must not keep the signal from being found.
 */
const binary = (base64: string) => `<s:Signal xmlns:s="x"><s:Binary> ${base64} </s:Binary></s:Signal>`;
/**
 * The length inside a signal has its own unit and ignores the `timescale` of the stream: 2700000
 * at 90000 per second is 30 s.
 */
const insert = (isOut: boolean, content = '') =>
  `<SpliceInfoSection><SpliceInsert outOfNetworkIndicator="${isOut}">${content}</SpliceInsert></SpliceInfoSection>`;
const segment = (type: number, attributes = '') =>
  `<SpliceInfoSection><TimeSignal/><SegmentationDescriptor segmentationTypeId="${type}" ${attributes}/></SpliceInfoSection>`;
/** A break of 60 s, as a plain splice. */
const BREAK = '/DAvAAAAAAAA///wFAVIAACPf+/+c2nALv4AUsz1AAAAAAAKAAhDVUVJAAABNWLbowo=';
/** A place for ads of 307 s. */
const PLACE_FOR_ADS = '/DA0AAAAAAAA///wBQb+cr0AUAAeAhxDVUVJSAAAjn/PAAGlmbAICAAAAAAsoKGKNAIAmsnRfg==';
/** The same two signals with a length of 0. */
const EMPTY_BREAK = '/DAvAAAAAAAA///wFAVIAACPf+/+c2nALv4AAAAAAAAAAAAKAAhDVUVJAAABNen7aNU=';
const EMPTY_PLACE = '/DA0AAAAAAAA///wBQb+cr0AUAAeAhxDVUVJSAAAjn/PAAAAAAAICAAAAAAsoKGKNAIAd9iPfA==';
/**
 * Sixty files of 10 s. The tags of a part come before its file, so a tag in part 10 applies at 100
 * s. They must end with a line break of their own. The date matters for tags that contain dates,
 * such as "18:01:40", which is also 100 s.
 */
const playlist = (tags: (part: number) => string) =>
  `#EXTM3U\n#EXT-X-PROGRAM-DATE-TIME:2026-03-14T18:00:00Z\n${Array.from({ length: 60 }, (_, part) => `${tags(part)}#EXTINF:10,\n${part}.ts\n`).join('')}${END}`;

/**
 * Without its end tag, the same list is a live stream whose times come from the date. The test's
 * window starts at that date too, so positions stay the same.
 */
const live = (list: string) => list.replace(END, '');
/**
 * There is no `timescale` or offset here, so times are in seconds from the start of the period.
 */
const eventStream = (content: string) => `<EventStream schemeIdUri="urn:scte:scte35:2013:xml">${content}</EventStream>`;

/** The start and the end of each ad break, in seconds. */
type Breaks = [from: number, to: number][];

// Breaks of unknown length end after 300 s, at an end marker or with their DASH period. In the
// case with periods, the event at 100 s lies on the border and belongs to the second period, so it
// ends at 112 s and not at once. The break at 1000 s outlasts its period, which ends at 1030 s,
// because an end marker follows at 1030 + 10 = 1040 s. The last one begins at 1030 + 4360 = 5390 s
// in a period that is still on air, so it gets the full 300 s.
test.each<[string, string, Breaks]>([
  ['an event with its length', events(event('presentationTime="2000" duration="300"', insert(true))), [[100, 130]]],
  [
    'a length that only the signal contains',
    events(event('presentationTime="1500"', insert(true, '<BreakDuration duration="2700000"/>'))),
    [[50, 80]],
  ],
  ['a binary splice', events(event('presentationTime="1500"', binary(BREAK))), [[50, 111]]],
  ['a binary place for ads', events(event('presentationTime="1500"', binary(PLACE_FOR_ADS))), [[50, 357]]],
  [
    'a start and an end, around one of its ads',
    events(
      [
        [2000, 0x34],
        [2100, 0x30],
        [2400, 0x31],
        [2900, 0x35],
      ]
        .map(([time, type = 0]) => event(`presentationTime="${time}"`, segment(type)))
        .join(''),
    ),
    [[100, 190]],
  ],
  ['a break that never ends', events(event('presentationTime="2000"', insert(true))), [[100, 400]]],
  [
    'a length in the wrong unit',
    events(event('presentationTime="2000" duration="2700000"', insert(true))),
    [[100, 400]],
  ],
  [
    'places for ads of length 0',
    events(
      [
        event('presentationTime="2000" duration="0"', insert(true)),
        event('presentationTime="6000"', insert(true, '<BreakDuration duration="0"/>')),
        event('presentationTime="10000"', segment(0x34, 'segmentationDuration="0"')),
        event('presentationTime="14000"', binary(EMPTY_BREAK)),
        event('presentationTime="18000"', binary(EMPTY_PLACE)),
      ].join(''),
    ),
    [],
  ],
  [
    'a type on the inner element of an older signal',
    events(
      event(
        'presentationTime="2000"',
        '<SpliceInfoSection><TimeSignal/><SegmentationDescriptor segmentationDuration="2700000"><DeliveryRestrictions/><SegmentationUpid segmentationUpidType="12" segmentationTypeId="52">0100</SegmentationUpid></SegmentationDescriptor></SpliceInfoSection>',
      ),
    ),
    [[100, 130]],
  ],
  [
    'breaks without length, which end with their period or with their end marker',
    `<MPD type="dynamic" availabilityStartTime="2026-03-14T18:00:00Z">${[
      `<Period start="PT0S" duration="PT100S">${eventStream(event('presentationTime="100"', insert(true)))}</Period>`,
      `<Period duration="PT12S">${eventStream(event('', insert(true)))}</Period>`,
      '<Period duration="PT888S"/>',
      `<Period duration="PT30S">${eventStream(event('', insert(true)))}</Period>`,
      // The last period is still on air, so its end isn't known.
      `<Period>${eventStream(event('presentationTime="10"', insert(false)) + event('presentationTime="4360"', insert(true)))}</Period>`,
    ].join('')}</MPD>`,
    [
      [100, 112],
      [1000, 1040],
      [5390, 5690],
    ],
  ],
  ['a whole programme', events(event('presentationTime="1000" duration="36000"', segment(0x10))), []],
  ['the end of a break alone', events(event('presentationTime="2000" duration="300"', insert(false))), []],
  ['a cut signal', events(event('presentationTime="2000" duration="300"', binary(BREAK.slice(0, 24)))), []],
  ['no signal', events(event('presentationTime="2000" duration="300"', binary('?'))), []],
  ['an event of another kind', events(event('presentationTime="2000" duration="300"', insert(true)), 'urn:x'), []],
  [
    'HLS cues',
    playlist((part) =>
      part === 10
        ? '#EXT-X-CUE-OUT:DURATION=60\n'
        : part === 14
          ? '#EXT-X-CUE-IN\n'
          : part === 20
            ? '#EXT-X-CUE-OUT:30\n'
            : '',
    ),
    [
      [100, 140],
      [200, 230],
    ],
  ],
  ['an HLS cue without end', playlist((part) => (part === 10 ? '#EXT-X-CUE-OUT\n' : '')), [[100, 400]]],
  [
    'HLS cues of length 0, two of which have a later end or continue',
    playlist(
      (part) =>
        ({
          5: '#EXT-X-CUE-OUT:0\n#EXT-X-CUE-IN\n',
          10: '#EXT-X-CUE-OUT:0.000\n',
          20: '#EXT-X-CUE-OUT:0\n',
          23: '#EXT-X-CUE-IN\n',
          30: '#EXT-X-CUE-OUT:DURATION=0\n',
          31: '#EXT-X-CUE-OUT-CONT:ElapsedTime=10,Duration=0\n',
        })[part] ?? '',
    ),
    [
      [200, 230],
      [300, 600],
    ],
  ],
  ...['20/60', '20.0/60.0,SignalID=7', 'ElapsedTime=20,Duration=60,SCTE35=/DAl/A=='].map(
    (cue): [string, string, Breaks] => [
      `the rest of an HLS break that began before the live window (${cue})`,
      live(playlist((part) => (part < 4 ? `#EXT-X-CUE-OUT-CONT:${cue.replace('20', `${20 + part * 10}`)}\n` : ''))),
      [[0, 40]],
    ],
  ),
  [
    'HLS dates after an interruption, one of them with a length of 0',
    playlist((part) =>
      part === 30
        ? '#EXT-X-PROGRAM-DATE-TIME:2026-03-14T19:00:00Z\n#EXT-X-DATERANGE:ID="1",START-DATE="2026-03-14T19:00:50Z",DURATION=30,SCTE35-OUT=0xFC\n#EXT-X-DATERANGE:ID="2",START-DATE="2026-03-14T18:01:40Z",PLANNED-DURATION=0,SCTE35-OUT=0xFC\n'
        : '',
    ),
    [[350, 380]],
  ],
  [
    'HLS dates, the end of the second of which comes later',
    playlist((part) =>
      part === 0
        ? '#EXT-X-DATERANGE:ID="1",START-DATE="2026-03-14T18:01:40Z",DURATION=30,SCTE35-OUT=0xFC\n#EXT-X-DATERANGE:ID="2",START-DATE="2026-03-14T18:03:20Z",PLANNED-DURATION=60,SCTE35-OUT=0xFC\n'
        : part === 50
          ? '#EXT-X-DATERANGE:ID="2",END-DATE="2026-03-14T18:03:45Z",SCTE35-IN=0xFC\n#EXT-X-DATERANGE:ID="3",START-DATE="soon",SCTE35-OUT=0xFC\n'
          : '',
    ),
    [
      [100, 130],
      [200, 225],
    ],
  ],
])('ads: %s', async (_fact, manifest, breaks) => {
  const reader = await open(manifest);
  const found: number[] = [];
  let wasInBreak = false;
  // Asks for each whole second and notes where the answer changes, so the list alternates between
  // starts and ends. A break that ended at 110.3 s would be noted with 111. The clock stands still
  // meanwhile, so the manifest isn't read again.
  for (let position = 0; position < 6000; position++) {
    // 5400 s before `NOW` is 18:00 UTC, when the live streams in the table begin. The expected
    // times can thus count from 0 for them as well as for recordings.
    const isInBreak = reader.isInBreak({ position, startsAt: NOW - 5400 });
    if (isInBreak !== wasInBreak) found.push(position);
    wasInBreak = isInBreak;
  }
  expect(found).toEqual(breaks.flat());
});

test('the ads of a recording are read once, and those of a channel every 10 s at most', async () => {
  const timesRead = async (manifest: string) => {
    const reader = await open(manifest);
    // Drops the first reading by `open`, so that only repeated ones are counted.
    requests = [];
    for (let second = 0; second < 60; second++) {
      reader.isInBreak({ position: second, startsAt: NOW });
      await jest.advanceTimersByTimeAsync(1000);
    }
    return requests.length;
  };
  expect(await timesRead(film('<Period/>'))).toBe(0);
  // The questions come at 0 to 59 s after the first reading, so new readings start at 10, 20, 30,
  // 40 and 50 s.
  expect(await timesRead('<MPD type="dynamic" availabilityStartTime="2026-03-14T18:00:00Z"><Period/></MPD>')).toBe(5);
});

test('reading a long live playlist resolves hardly any address of its files, because that is slow on phones', async () => {
  // 1800 files in each of two playlists. Resolving all of them would need 3600 calls.
  const list = `#EXTM3U\n#EXT-X-PROGRAM-DATE-TIME:2026-03-14T18:00:00Z\n${'#EXTINF:4,\n1.file\n'.repeat(1800)}`;
  const ActualUrl = URL;
  // Counts the calls but still returns a real `URL`. Since that is an object, `new URL(…)` gives
  // it to the caller.
  const resolve = jest.fn((...url: ConstructorParameters<typeof URL>) => Reflect.construct(ActualUrl, url));
  globalThis.URL = resolve as never;
  const reader = await open(mainPlaylist, { 'https://tv.no/films/7/video.m3u8': list, [IMAGES]: list });
  const thumbnail = thumbnailAt(reader, 60, NOW - 5400);
  // Restored before the checks, so that a failing one doesn't leave the counting version to later
  // tests.
  globalThis.URL = ActualUrl;
  // Makes sure that the long video playlist was requested at all. Otherwise, a low number of calls
  // would prove nothing.
  expect(requests.map(([url]) => url)).toContain('https://tv.no/films/7/video.m3u8');
  expect(thumbnail).toBe('films/7/images/1.file 0,0');
  expect(resolve.mock.calls.length).toBeLessThan(10);
});
