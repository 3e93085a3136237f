import type { LanguageCode } from '../operator/types';

type Texts = Record<LanguageCode, string>;
const text = (en: string, no: string, sv: string, da: string, fi: string): Texts => ({ en, no, sv, da, fi });

/** Titles that only this demo's configuration names. */
const texts: Record<string, Texts> = {
  DEMO_CONTINUE_WATCHING: text('Continue watching', 'Fortsett å se', 'Fortsätt titta', 'Se videre', 'Jatka katselua'),
  DEMO_TOP_TEN: text(
    'Top 10 this week',
    'Topp 10 denne uken',
    'Topp 10 i veckan',
    'Top 10 i denne uge',
    'Viikon top 10',
  ),
  DEMO_ON_NOW: text('On TV now', 'På TV nå', 'På tv nu', 'På tv nu', 'Nyt televisiossa'),
  DEMO_CHANNELS: text('Channels', 'Kanaler', 'Kanaler', 'Kanaler', 'Kanavat'),
  DEMO_POPULAR_FILMS: text('Popular films', 'Populære filmer', 'Populära filmer', 'Populære film', 'Suositut elokuvat'),
  DEMO_NEW_FILMS: text('New films', 'Nye filmer', 'Nya filmer', 'Nye film', 'Uudet elokuvat'),
  DEMO_THRILLERS: text('Thrillers', 'Thrillere', 'Thrillers', 'Thrillere', 'Trillerit'),
  DEMO_DRAMAS: text('Drama', 'Drama', 'Drama', 'Drama', 'Draamat'),
  DEMO_COMEDIES: text('Time for a laugh', 'På tide å le', 'Dags att skratta', 'Tid til et grin', 'Naurun paikka'),
  DEMO_ACTION: text(
    'Action and adventure',
    'Action og eventyr',
    'Action och äventyr',
    'Action og eventyr',
    'Toimintaa',
  ),
  DEMO_ROMANCE: text('Matters of the heart', 'Hjertesaker', 'Hjärtesaker', 'Hjertesager', 'Sydämen asioita'),
  DEMO_SCIFI: text('Other worlds', 'Andre verdener', 'Andra världar', 'Andre verdener', 'Toisia maailmoja'),
  DEMO_PICKS: text(
    'Picked for tonight',
    'Valgt for i kveld',
    'Utvalt för i kväll',
    'Udvalgt til i aften',
    'Poimintoja illaksi',
  ),
  DEMO_DOCUMENTARIES: text('Documentaries', 'Dokumentarer', 'Dokumentärer', 'Dokumentarer', 'Dokumentit'),
  DEMO_RENTALS: text('Rent or buy', 'Lei eller kjøp', 'Hyr eller köp', 'Lej eller køb', 'Vuokraa tai osta'),
  DEMO_PURCHASES: text('Rented and bought', 'Leid og kjøpt', 'Hyrt och köpt', 'Lejet og købt', 'Vuokratut ja ostetut'),
  DEMO_ALL_FILMS: text('All films', 'Alle filmer', 'Alla filmer', 'Alle film', 'Kaikki elokuvat'),
  DEMO_GENRES: text('Genres', 'Sjangre', 'Genrer', 'Genrer', 'Lajityypit'),
  DEMO_POPULAR_SERIES: text(
    'Popular series',
    'Populære serier',
    'Populära serier',
    'Populære serier',
    'Suositut sarjat',
  ),
  DEMO_NEW_SERIES: text('New series', 'Nye serier', 'Nya serier', 'Nye serier', 'Uudet sarjat'),
  DEMO_CRIME_SERIES: text('Nordic crime', 'Nordisk krim', 'Nordiska deckare', 'Nordisk krimi', 'Pohjoismaista rikosta'),
  DEMO_DRAMA_SERIES: text('Drama series', 'Dramaserier', 'Dramaserier', 'Dramaserier', 'Draamasarjat'),
  DEMO_COMEDY_SERIES: text('Comedy series', 'Komiserier', 'Komediserier', 'Komedieserier', 'Komediasarjat'),
  DEMO_ALL_SERIES: text('All series', 'Alle serier', 'Alla serier', 'Alle serier', 'Kaikki sarjat'),
  DEMO_KIDS: text('For the little ones', 'For de minste', 'För de minsta', 'For de mindste', 'Pienimmille'),
  DEMO_KIDS_FILMS: text('Family films', 'Familiefilmer', 'Familjefilmer', 'Familiefilm', 'Koko perheen elokuvat'),
  DEMO_GUIDE: text('More TV', 'Mer TV', 'Mer tv', 'Mere tv', 'Lisää televisiota'),
  DEMO_SPORT: text('Live sport', 'Direktesport', 'Livesport', 'Livesport', 'Suoraa urheilua'),
  DEMO_MISSED_NEWS: text(
    'Catch up on the news',
    'Nyheter du gikk glipp av',
    'Nyheter du missade',
    'Nyheder du missede',
    'Uutiset jälkikäteen',
  ),
  DEMO_MISSED_SERIES: text(
    'Last night’s episodes',
    'Gårsdagens episoder',
    'Gårdagens avsnitt',
    'Gårsdagens afsnit',
    'Eilisen jaksot',
  ),
  DEMO_MISSED_NATURE: text('Out in nature', 'Ute i naturen', 'Ute i naturen', 'Ude i naturen', 'Luonnon helmassa'),
  DEMO_CATCHUP_CHANNELS: text('Catch up by channel', 'Se på nytt', 'Se i efterhand', 'Se igen', 'Katso jälkikäteen'),
  DEMO_FAVOURITES: text('My favourites', 'Mine favoritter', 'Mina favoriter', 'Mine favoritter', 'Omat suosikit'),
  DEMO_FAVOURITE_CHANNELS: text('My channels', 'Mine kanaler', 'Mina kanaler', 'Mine kanaler', 'Omat kanavat'),
  DEMO_RELATED: text('More like this', 'Mer som dette', 'Mer som detta', 'Mere som dette', 'Lisää samanlaista'),
  DEMO_HELP_QUESTIONS: text(
    'Questions and answers',
    'Spørsmål og svar',
    'Frågor och svar',
    'Spørgsmål og svar',
    'Kysymyksiä ja vastauksia',
  ),
  DEMO_HELP_QUESTIONS_HINT: text(
    'What others have asked',
    'Det andre har spurt om',
    'Vad andra har frågat',
    'Det andre har spurgt om',
    'Mitä muut ovat kysyneet',
  ),
  DEMO_HELP_CONTACT: text('Write to us', 'Skriv til oss', 'Skriv till oss', 'Skriv til os', 'Kirjoita meille'),
  DEMO_HELP_CONTACT_HINT: text(
    'We answer within a day',
    'Vi svarer innen en dag',
    'Vi svarar inom ett dygn',
    'Vi svarer inden for et døgn',
    'Vastaamme vuorokaudessa',
  ),
};

export const translationsOf = (language: LanguageCode): Record<string, string> =>
  Object.fromEntries(Object.entries(texts).map(([key, entry]) => [key, entry[language]]));
