import type { TextRow, TextRows } from './textRow';

type Forms = Readonly<Record<string, { short: TextRow; full: TextRow }>>;

const WEEKDAYS: Forms = {
  MONDAY: {
    short: ['Mon', 'Man', 'Mån', 'Man', 'Ma'],
    full: ['Monday', 'Mandag', 'Måndag', 'Mandag', 'Maanantai'],
  },
  TUESDAY: {
    short: ['Tue', 'Tir', 'Tis', 'Tir', 'Ti'],
    full: ['Tuesday', 'Tirsdag', 'Tisdag', 'Tirsdag', 'Tiistai'],
  },
  WEDNESDAY: {
    short: ['Wed', 'Ons', 'Ons', 'Ons', 'Ke'],
    full: ['Wednesday', 'Onsdag', 'Onsdag', 'Onsdag', 'Keskiviikko'],
  },
  THURSDAY: {
    short: ['Thu', 'Tor', 'Tor', 'Tor', 'To'],
    full: ['Thursday', 'Torsdag', 'Torsdag', 'Torsdag', 'Torstai'],
  },
  FRIDAY: {
    short: ['Fri', 'Fre', 'Fre', 'Fre', 'Pe'],
    full: ['Friday', 'Fredag', 'Fredag', 'Fredag', 'Perjantai'],
  },
  SATURDAY: {
    short: ['Sat', 'Lør', 'Lör', 'Lør', 'La'],
    full: ['Saturday', 'Lørdag', 'Lördag', 'Lørdag', 'Lauantai'],
  },
  SUNDAY: {
    short: ['Sun', 'Søn', 'Sön', 'Søn', 'Su'],
    full: ['Sunday', 'Søndag', 'Söndag', 'Søndag', 'Sunnuntai'],
  },
};

const MONTHS: Forms = {
  JANUARY: {
    short: ['Jan', 'Jan', 'Jan', 'Jan', 'Tammi'],
    full: ['January', 'Januar', 'Januari', 'Januar', 'Tammikuu'],
  },
  FEBRUARY: {
    short: ['Feb', 'Feb', 'Feb', 'Feb', 'Helmi'],
    full: ['February', 'Februar', 'Februari', 'Februar', 'Helmikuu'],
  },
  MARCH: { short: ['Mar', 'Mar', 'Mar', 'Mar', 'Maalis'], full: ['March', 'Mars', 'Mars', 'Marts', 'Maaliskuu'] },
  APRIL: { short: ['Apr', 'Apr', 'Apr', 'Apr', 'Huhti'], full: ['April', 'April', 'April', 'April', 'Huhtikuu'] },
  MAY: { short: ['May', 'Mai', 'Maj', 'Maj', 'Touko'], full: ['May', 'Mai', 'Maj', 'Maj', 'Toukokuu'] },
  JUNE: { short: ['June', 'Juni', 'Juni', 'Juni', 'Kesä'], full: ['June', 'Juni', 'Juni', 'Juni', 'Kesäkuu'] },
  JULY: { short: ['July', 'Juli', 'Juli', 'Juli', 'Heinä'], full: ['July', 'Juli', 'Juli', 'Juli', 'Heinäkuu'] },
  AUGUST: { short: ['Aug', 'Aug', 'Aug', 'Aug', 'Elo'], full: ['August', 'August', 'Augusti', 'August', 'Elokuu'] },
  SEPTEMBER: {
    short: ['Sep', 'Sep', 'Sep', 'Sep', 'Syys'],
    full: ['September', 'September', 'September', 'September', 'Syyskuu'],
  },
  OCTOBER: {
    short: ['Oct', 'Okt', 'Okt', 'Okt', 'Loka'],
    full: ['October', 'Oktober', 'Oktober', 'Oktober', 'Lokakuu'],
  },
  NOVEMBER: {
    short: ['Nov', 'Nov', 'Nov', 'Nov', 'Marras'],
    full: ['November', 'November', 'November', 'November', 'Marraskuu'],
  },
  DECEMBER: {
    short: ['Dec', 'Des', 'Dec', 'Dec', 'Joulu'],
    full: ['December', 'Desember', 'December', 'December', 'Joulukuu'],
  },
};

/** Returns a row for each combination of a prefix and a name, with either the short or the full texts of that name. */
function named(forms: Forms, form: 'short' | 'full', ...prefixes: string[]): TextRows {
  return Object.fromEntries(
    prefixes.flatMap((prefix) => Object.entries(forms).map(([name, texts]) => [prefix + name, texts[form]])),
  );
}

const RELATIVE_DAYS: TextRows = {
  TODAY: ['Today', 'I dag', 'I dag', 'I dag', 'Tänään'],
  TOMORROW: ['Tomorrow', 'I morgen', 'I morgon', 'I morgen', 'Huomenna'],
  YESTERDAY: ['Yesterday', 'I går', 'I går', 'I går', 'Eilen'],
};

const relativeDays = (prefix: string): TextRows =>
  Object.fromEntries(Object.entries(RELATIVE_DAYS).map(([day, row]) => [prefix + day, row]));

export const VOCABULARY_TEXTS: TextRows = {
  ...named(WEEKDAYS, 'short', 'DAY_NAME_', 'DAY_NAME_LAST_'),
  ...named(WEEKDAYS, 'full', 'DAY_NAME_FULL_', 'DAY_NAME_DIVIDER_', 'DAY_NAME_DIVIDER_LAST_'),
  ...relativeDays('DAY_NAME_'),
  ...relativeDays('DAY_NAME_DIVIDER_'),
  DAY_NAME_TONIGHT: ['Tonight', 'I kveld', 'I kväll', 'I aften', 'Tänä iltana'],
  ...named(MONTHS, 'short', 'MONTH_NAME_'),
  ...named(MONTHS, 'full', 'MONTH_NAME_FULL_', 'MONTH_NAME_DIVIDER_'),

  COUNTRY_NORWAY: ['Norway', 'Norge', 'Norge', 'Norge', 'Norja'],
  COUNTRY_DENMARK: ['Denmark', 'Danmark', 'Danmark', 'Danmark', 'Tanska'],
  COUNTRY_SWEDEN: ['Sweden', 'Sverige', 'Sverige', 'Sverige', 'Ruotsi'],
  COUNTRY_FINLAND: ['Finland', 'Finland', 'Finland', 'Finland', 'Suomi'],

  LANGUAGE_EN: ['English', 'Engelsk', 'Engelska', 'Engelsk', 'Englanti'],
  LANGUAGE_NO: ['Norwegian', 'Norsk', 'Norska', 'Norsk', 'Norja'],
  LANGUAGE_SV: ['Swedish', 'Svensk', 'Svenska', 'Svensk', 'Ruotsi'],
  LANGUAGE_DA: ['Danish', 'Dansk', 'Danska', 'Dansk', 'Tanska'],
  LANGUAGE_FI: ['Finnish', 'Finsk', 'Finska', 'Finsk', 'Suomi'],
  LANGUAGE_NA: [
    'Norwegian (Subtitles hearing imp.)',
    'Norsk (Undertekster for hørselshemmede)',
    'Norska (Undertexter för hörselnedsatta)',
    'Norsk (Undertekster hørehæmmede)',
    'Norja (Tekstitys kuulovammaisille)',
  ],
  LANGUAGE_SA: [
    'Swedish (Subtitles hearing imp.)',
    'Svensk (Undertekster for hørselshemmede)',
    'Svenska (Undertexter för hörselnedsatta)',
    'Svensk (Undertekster hørehæmmede)',
    'Ruotsi (Tekstitys kuulovammaisille)',
  ],
  LANGUAGE_DZ: [
    'Danish (Subtitles hearing imp.)',
    'Dansk (Undertekster for hørselshemmede)',
    'Danska (Undertexter för hörselnedsatta)',
    'Dansk (Undertekster hørehæmmede)',
    'Tanska (Tekstitys kuulovammaisille)',
  ],
  LANGUAGE_FA: [
    'Finnish (Subtitles hearing imp.)',
    'Finsk (Undertekster for hørselshemmede)',
    'Finska (Undertexter för hörselnedsatta)',
    'Finsk (Undertekster hørehæmmede)',
    'Suomi (Tekstitys kuulovammaisille)',
  ],
  LANGUAGE_AD_NA: [
    'Norwegian (Audio Description)',
    'Norsk (Synstolking)',
    'Norska (Syntolkning)',
    'Norsk (Synstolkning)',
    'Norja (Kuvailutulkkaus)',
  ],
  LANGUAGE_AD_SA: [
    'Swedish (Audio Description)',
    'Svensk (Synstolking)',
    'Svenska (Syntolkning)',
    'Svensk (Synstolkning)',
    'Ruotsi (Kuvailutulkkaus)',
  ],
  LANGUAGE_AD_DZ: [
    'Danish (Audio Description)',
    'Dansk (Synstolking)',
    'Danska (Syntolkning)',
    'Dansk (Synstolkning)',
    'Tanska (Kuvailutulkkaus)',
  ],
  LANGUAGE_AD_FA: [
    'Finnish (Audio Description)',
    'Finsk (Synstolking)',
    'Finska (Syntolkning)',
    'Finsk (Synstolkning)',
    'Suomi (Kuvailutulkkaus)',
  ],
  LANGUAGE_AD_EA: ['English Audio Description', 'Engelsk (Synstolking)', 'Engelska (Syntolkning)', '', ''],

  // In texts with a placeholder, the placeholder must come first. The client doesn't replace it: a badge shows the
  // number, followed by the part of the text after the last percent sign.
  CONTENT_MARKER_NOW: ['Now', 'Nå', 'Nu', 'Nu', 'Nyt'],
  CONTENT_MARKER_REMAINING_HOURS: [
    '%HOURS%h left',
    '%HOURS%h igjen',
    '%HOURS%h kvar',
    '%HOURS%h tilbage',
    '%HOURS%h jäljellä',
  ],
  CONTENT_MARKER_REMAINING_MIN: [
    '%MINUTES%m left',
    '%MINUTES%m igjen',
    '%MINUTES%m kvar',
    '%MINUTES%m tilbage',
    '%MINUTES%min. jäljellä',
  ],
  CONTENT_MARKER_EXPIRES_SOON: [
    '%days nr% days left',
    '%days nr% dager igjen',
    '%days nr% dagar kvar',
    '%days nr% dage tilbage',
    '%days nr% päivää jäljellä',
  ],
  CONTENT_MARKER_EXPIRES_SOON_ONE_DAY_LEFT: [
    '%day nr% day left',
    '%day nr% dag igjen',
    '%day nr% dag kvar',
    '%day nr% dag tilbage',
    '%day nr% päivä jäljellä',
  ],
  CONTENT_MARKER_LAST_CHANCE: ['Last chance', 'Siste sjanse', 'Sista chansen', '', ''],
  CONTENT_MARKER_LIVE: ['Live', 'Direkte-TV', '', '', 'Live'],
  CONTENT_MARKER_UPCOMING: ['Upcoming', 'Kommende', 'Kommande', 'Kommende', 'Tulossa'],
  CONTENT_MARKER_NEXT: ['Next', 'Neste', 'Nästa', 'Næste', 'Seuraava'],
  CONTENT_MARKER_NOW_PLAYING: ['Now playing', 'Spilles nå', 'Spelas nu', 'Afspiller nu', 'Nyt käynnissä'],
  CONTENT_MARKER_NEW_EPISODE: ['New episode', 'Ny episode', '', '', 'Uusi jakso'],
  CONTENT_MARKER_NEW_EPISODES_X: [
    'New episodes - %episodes nr%',
    'Nye episoder - %episodes nr%',
    '',
    '',
    'Uusia jaksoja - %episodes nr%',
  ],
  CONTENT_MARKER_NEW_X_DAYS: [
    'New -%days nr%',
    'Ny -%days nr%',
    'Ny - %days nr%',
    'Nye %days nr%',
    'Uutta - %days nr% päivää',
  ],
  CONTENT_MARKER_SUBSCRIBED: ['Subscribed', 'Abonnerer', 'Ingår', 'Tilmeldt', 'Tilattu'],
};
