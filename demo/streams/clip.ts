/** The clip in `media`, made by its `create.sh`; every stream plays it over and over. */
export const PART_SECONDS = 8;
export const PARTS = 8;
export const CLIP_SECONDS = PART_SECONDS * PARTS;

export const partsFolder = '/demo/streams/parts';

export const sounds = [
  { track: 1, language: 'no', name: 'Norsk' },
  { track: 2, language: 'en', name: 'English' },
];

type Subtitle = { language: string; lines: string[] };

/** "na" is what the operator calls Norwegian subtitles for the hard of hearing. */
export const subtitles: Subtitle[] = [
  { language: 'en', lines: ['The colours move slowly,', 'and nobody is in a hurry.', 'Stay as long as you like.'] },
  { language: 'no', lines: ['Fargene beveger seg langsomt,', 'og ingen har det travelt.', 'Bli så lenge du vil.'] },
  { language: 'sv', lines: ['Färgerna rör sig långsamt,', 'och ingen har bråttom.', 'Stanna så länge du vill.'] },
  { language: 'da', lines: ['Farverne bevæger sig langsomt,', 'og ingen har travlt.', 'Bliv så længe du vil.'] },
  {
    language: 'fi',
    lines: ['Värit liikkuvat hitaasti,', 'eikä kenelläkään ole kiire.', 'Viivy niin kauan kuin haluat.'],
  },
  { language: 'na', lines: ['[rolig musikk]', 'Fargene beveger seg langsomt.', '[musikken fortsetter]'] },
];

const clock = (seconds: number) =>
  `00:${String(Math.floor(seconds / 60)).padStart(2, '0')}:${String(seconds % 60).padStart(2, '0')}.000`;

export function subtitleFile(language: string | undefined): string | undefined {
  const found = subtitles.find((entry) => entry.language === language);
  const cues = Array.from({ length: PARTS }, (_, index) => {
    const start = index * PART_SECONDS;
    return `${clock(start + 1)} --> ${clock(start + 6)}\n${found?.lines[index % found.lines.length]}`;
  });
  return found && `WEBVTT\n\n${cues.join('\n\n')}\n`;
}
