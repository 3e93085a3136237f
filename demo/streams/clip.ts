/**
 * Every stream repeats the clip in the folder `media`. The clip consists of `PARTS` parts, and each part is
 * `PART_SECONDS` long.
 */
export const PART_SECONDS = 8;
export const PARTS = 8;
export const CLIP_SECONDS = PART_SECONDS * PARTS;

/** The preview pictures for seeking. `sheet.jpg` contains all of them, one for every `tileSeconds` of the clip. */
export const sheet = { columns: 4, rows: 4, tileSeconds: 4, tileWidth: 240, tileHeight: 135 };

/** On a channel with ad markers, this many parts at the start of each repetition are ads. */
export const AD_PARTS = 3;

export const partsFolder = '/demo/streams/parts';
export const subtitlesFolder = '/demo/streams/subtitles';

export const sounds = [
  { track: 1, language: 'no', name: 'Norsk' },
  { track: 2, language: 'en', name: 'English' },
  // "na" is the operator's code for Norwegian with audio description.
  { track: 2, language: 'na', name: 'Norsk, synstolket' },
];

type Subtitle = { language: string; name: string; lines: string[] };

/** "na" is the operator's code for Norwegian subtitles for the hard of hearing. */
export const subtitles: Subtitle[] = [
  {
    language: 'en',
    name: 'English',
    lines: ['The forest passes slowly,', 'and nobody is in a hurry.', 'Stay as long as you like.'],
  },
  {
    language: 'no',
    name: 'Norsk',
    lines: ['Skogen glir langsomt forbi,', 'og ingen har det travelt.', 'Bli så lenge du vil.'],
  },
  {
    language: 'sv',
    name: 'Svenska',
    lines: ['Skogen glider långsamt förbi,', 'och ingen har bråttom.', 'Stanna så länge du vill.'],
  },
  {
    language: 'da',
    name: 'Dansk',
    lines: ['Skoven glider langsomt forbi,', 'og ingen har travlt.', 'Bliv så længe du vil.'],
  },
  {
    language: 'fi',
    name: 'Suomi',
    lines: ['Metsä lipuu hitaasti ohi,', 'eikä kenelläkään ole kiire.', 'Viivy niin kauan kuin haluat.'],
  },
  {
    language: 'na',
    name: 'Norsk, for hørselshemmede',
    lines: ['[rolig musikk]', 'Skogen glir langsomt forbi.', '[musikken fortsetter]'],
  },
];

const clock = (seconds: number) =>
  `00:${String(Math.floor(seconds / 60)).padStart(2, '0')}:${String(seconds % 60).padStart(2, '0')}.000`;

/** The subtitles of the whole clip ("no.vtt"), or of one part of it ("no-3.vtt"). */
export function subtitleFile(file: string): string | undefined {
  const [, language, part] = /^(\w+?)(?:-(\d+))?\.vtt$/.exec(file) ?? [];
  const found = subtitles.find((entry) => entry.language === language);
  if (!found) return undefined;
  const cues = Array.from({ length: PARTS }, (_, index) => {
    const start = index * PART_SECONDS;
    return `${clock(start + 1)} --> ${clock(start + 6)}\n${found.lines[index % found.lines.length]}`;
  });
  // DASH requests the subtitles of the whole clip, and HLS those of a single part. For HLS, the header
  // `X-TIMESTAMP-MAP` is needed: it says that time 0 in the subtitles is time 0 in the video. This is true for every
  // repetition of the clip, because the times in the video then start again at 0.
  if (!part) return `WEBVTT\n\n${cues.join('\n\n')}\n`;
  return `WEBVTT\nX-TIMESTAMP-MAP=LOCAL:00:00:00.000,MPEGTS:0\n\n${cues[Number(part) - 1] ?? ''}\n`;
}
