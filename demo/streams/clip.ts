/** The clip in `media`, made by its `create.sh`; every stream plays it over and over. */
export const PART_SECONDS = 8;
export const PARTS = 8;
export const CLIP_SECONDS = PART_SECONDS * PARTS;

/** The clip's small pictures for seeking: one of every so many seconds, all of them on `sheet.jpg`. */
export const sheet = { columns: 4, rows: 4, tileSeconds: 4, tileWidth: 240, tileHeight: 135 };

/** The ads of a channel that marks them: the first parts of each turn. */
export const AD_PARTS = 3;

export const partsFolder = '/demo/streams/parts';
export const subtitlesFolder = '/demo/streams/subtitles';

export const sounds = [
  { track: 1, language: 'no', name: 'Norsk' },
  { track: 2, language: 'en', name: 'English' },
  // What the operator calls Norwegian with audio description.
  { track: 2, language: 'na', name: 'Norsk, synstolket' },
];

type Subtitle = { language: string; name: string; lines: string[] };

/** "na" is what the operator calls Norwegian subtitles for the hard of hearing. */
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

/** The subtitles of the whole clip, or of one part of it: "no.vtt", "no-3.vtt". */
export function subtitleFile(file: string): string | undefined {
  const [, language, part] = /^(\w+?)(?:-(\d+))?\.vtt$/.exec(file) ?? [];
  const found = subtitles.find((entry) => entry.language === language);
  if (!found) return undefined;
  const cues = Array.from({ length: PARTS }, (_, index) => {
    const start = index * PART_SECONDS;
    return `${clock(start + 1)} --> ${clock(start + 6)}\n${found.lines[index % found.lines.length]}`;
  });
  // HLS places the texts by the clock of the pictures, which begins anew with each turn.
  if (!part) return `WEBVTT\n\n${cues.join('\n\n')}\n`;
  return `WEBVTT\nX-TIMESTAMP-MAP=LOCAL:00:00:00.000,MPEGTS:0\n\n${cues[Number(part) - 1] ?? ''}\n`;
}
