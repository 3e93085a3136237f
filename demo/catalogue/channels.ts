export type Theme = 'general' | 'news' | 'film' | 'series' | 'sport' | 'kids' | 'nature' | 'life' | 'music';

export interface Channel {
  id: string;
  position: number;
  name: string;
  theme: Theme;
  colour: string;
  catchup: boolean;
  startOver: boolean;
  /** True if the client has to request the channel's stream address from the back end before each start. */
  psum: boolean;
  /** True if viewers must not skip the channel's ads. Its streams contain markers for them. */
  antiFFW: boolean;
  /** False if the guide has no programmes of this channel. */
  hasEpg: boolean;
}

const lineup: [string, Theme][] = [
  ['Norrsken 1', 'general'],
  ['Norrsken 2', 'general'],
  ['Kysten', 'general'],
  ['Fjordkino', 'film'],
  ['Nytt Nå', 'news'],
  ['Arena Nord', 'sport'],
  ['Granskog', 'nature'],
  ['Lille', 'kids'],
  ['Måneby', 'series'],
  ['Hverdag', 'life'],
  ['Fjordkino Klassisk', 'film'],
  ['Arena Is', 'sport'],
  ['Arena Ball', 'sport'],
  ['Storyn', 'series'],
  ['Tone', 'music'],
  ['Hav & Himmel', 'nature'],
  ['Kvart', 'news'],
  ['Snøfnugg', 'kids'],
  ['Køkken', 'life'],
  ['Skumring', 'series'],
  ['Fjordkino Spenning', 'film'],
  ['Sauna', 'life'],
  ['Revon', 'general'],
  ['Talvi Urheilu', 'sport'],
  ['Sago', 'kids'],
  ['Ekko', 'music'],
  ['Sund', 'general'],
  ['Øresus', 'general'],
  ['Bølgen', 'series'],
  ['Tiden', 'nature'],
  ['Nordlys Film', 'film'],
  ['Hytta', 'life'],
  ['Puls Nord', 'music'],
  ['Arena Motor', 'sport'],
  ['Børsen Direkte', 'news'],
  ['Kråka', 'kids'],
  ['Gåten', 'series'],
  ['Vidda', 'nature'],
  ['Latter', 'series'],
  ['Ravn', 'film'],
];

const colours = ['#fd6100', '#3fb8c9', '#e0457b', '#6fbf73', '#f2b632', '#7f8cf5', '#d96f4a', '#4fa3ff', '#b56be0'];

/**
 * The number of channels in the largest package. This package starts with the usual channels. The others have the same
 * names with a number, such as "Norrsken 1 +1".
 */
const MAX_CHANNELS = 400;

export const largestLineup: Channel[] = Array.from({ length: MAX_CHANNELS }, (_, index) => {
  const [name, theme] = lineup[index % lineup.length]!;
  const sister = Math.floor(index / lineup.length);
  return {
    id: String(101 + index),
    position: index + 1,
    name: sister ? `${name} +${sister}` : name,
    theme,
    colour: colours[index % colours.length]!,
    catchup: index % 4 !== 3,
    startOver: index % 2 === 0,
    psum: [1, 4].includes(index % 10),
    antiFFW: name === 'Arena Motor',
    hasEpg: name !== 'Børsen Direkte',
  };
});

export const channels = largestLineup.slice(0, lineup.length);

export const findChannel = (id: string | undefined) => largestLineup.find((channel) => channel.id === id);
