import { type DeviceLevel, deviceLevels } from './deviceLevels';

const { HIGH, LOW, MID } = deviceLevels;

/** The keys are the letter that follows the screen size in a model name. It stands for the type of panel. */
const LEVEL_BY_PANEL = new Map<string, DeviceLevel>([
  ['L', LOW],
  ['P', LOW],
  ['S', LOW],
  ['U', MID],
]);

const LEVEL_BY_PANEL_OF_LG = new Map<string, DeviceLevel>([...LEVEL_BY_PANEL, ['C', LOW]]);

export function getWebOsDeviceLevel(model = ''): DeviceLevel {
  if (/OLED|QNED|QLED/.test(model)) return HIGH;
  if (model.includes('NANO')) return LOW;
  const [pattern, levels] = model.startsWith('LG')
    ? [/LG\d{2,}([a-z])/i, LEVEL_BY_PANEL_OF_LG]
    : [/\d{2,}([a-z])/i, LEVEL_BY_PANEL];
  return levels.get(pattern.exec(model)?.[1] ?? '') ?? HIGH;
}

/** Maps each character to a year: the first to `firstYear`, the next to the year after, and so on. */
const yearsFrom = (firstYear: number, characters: string): ReadonlyMap<string, number> =>
  new Map([...characters].map((character, index) => [character, firstYear + index]));

const OLED_YEARS = yearsFrom(2016, '6789X12345');
const NANO_YEARS = yearsFrom(2020, 'NPQRTA');
const LCD_YEARS = yearsFrom(2016, 'HJKMNPQRTA');

function yearOf(mark: string | undefined, years: ReadonlyMap<string, number>, warning: string): number {
  const year = years.get(mark ?? '');
  if (year === undefined) console.warn(warning);
  return year ?? 0;
}

export function getYearFromModel(model = ''): number {
  if (model.startsWith('OLED')) return yearOf(model[7], OLED_YEARS, 'Unknown LG OLED YEAR!!!');
  if (/.(?:NANO|QNED)/.test(model)) return yearOf(model[9], NANO_YEARS, 'Unknown LG NANO YEAR!!!');
  const letters = /\d{2,}[a-z]([a-z])/i.exec(model);
  if (!letters) {
    console.warn('Unable to identify LG YEAR!!!', new Error(`No year in the model name "${model}"`));
    return 0;
  }
  return yearOf(letters[1], LCD_YEARS, 'Unknown LG YEAR!!!');
}
