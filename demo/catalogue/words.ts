/** Invented places, names and the words that titles are made of. */
export const places = [
  'Skarvøy',
  'Grimsund',
  'Eldvåg',
  'Tjeldholmen',
  'Ravnsvik',
  'Isfjorden',
  'Måsenes',
  'Ulvdalen',
  'Hvitbergen',
  'Storjordet',
  'Nattøya',
  'Kaldvika',
  'Sølvsundet',
  'Bjørkhamn',
  'Vinterdal',
  'Fyrholmen',
  'Granåsen',
  'Torskevåg',
  'Alvheim',
  'Snøhavn',
  'Dyrskaret',
  'Lyngnes',
  'Orresund',
  'Svartelva',
  'Havblikk',
  'Krokvatnet',
  'Solberget',
  'Steinøra',
  'Tåkeheimen',
  'Villvika',
];

export const firstNames = [
  'Astrid',
  'Bjørn',
  'Dagny',
  'Eirik',
  'Freja',
  'Gro',
  'Halvard',
  'Ingrid',
  'Jonas',
  'Kaisa',
  'Leif',
  'Maren',
  'Nils',
  'Oda',
  'Petter',
  'Ragna',
  'Signe',
  'Torunn',
  'Ulrik',
  'Vilja',
  'Ylva',
  'Åse',
];

export const surnames = [
  'Fjellvåk',
  'Skarvmo',
  'Isgren',
  'Ravnhamn',
  'Solvang-Eik',
  'Nattmark',
  'Tindelv',
  'Havskog',
  'Grimlund',
  'Lyngfoss',
  'Snøvik',
  'Eldmyr',
  'Kråkmo',
  'Vinterå',
  'Myrhavn',
];

interface Genre {
  name: string;
  /** What the titles are about, in the definite form. */
  nouns: string[];
  storylines: string[];
}

export const genres: Genre[] = [
  {
    name: 'Thriller',
    nouns: ['Tausheten', 'Vitnet', 'Løgnen', 'Fella', 'Sporet', 'Skyggen', 'Nøkkelen', 'Alibiet'],
    storylines: [
      'A night ferry arrives in {place} with one passenger too many, and {name} is the only one who noticed.',
      'When the lights go out in {place}, {name} finds that an old case was never closed.',
      '{name} has nine hours to find out who in {place} is lying. The tide will not wait.',
    ],
  },
  {
    name: 'Drama',
    nouns: ['Arven', 'Brevet', 'Hjemkomsten', 'Høsten', 'Gården', 'Søstrene', 'Løftet', 'Naustet'],
    storylines: [
      '{name} returns to {place} to sell the family farm, and stays for a winter that changes everything.',
      'Three generations share one kitchen in {place}, and one letter that nobody has dared to open.',
      'After forty years at sea {name} comes home to {place} and must learn to be somebody’s father.',
    ],
  },
  {
    name: 'Comedy',
    nouns: ['Bryllupet', 'Naboen', 'Hytta', 'Festen', 'Campingvogna', 'Revyen', 'Ferien', 'Dugnaden'],
    storylines: [
      '{name} has promised a wedding for two hundred in {place}. There are eleven chairs.',
      'The village choir of {place} wins a trip abroad by mistake, and {name} has to teach them to sing.',
      'A cabin, two families and one booking error: {name} makes the best of a wet week in {place}.',
    ],
  },
  {
    name: 'Action',
    nouns: ['Jakten', 'Stormen', 'Raset', 'Konvoien', 'Grensen', 'Flukten', 'Redningen', 'Isbryteren'],
    storylines: [
      'An avalanche cuts {place} off from the world. {name} takes the only way out: over the glacier.',
      'A convoy vanishes near {place}, and {name} is sent in with half a map and a borrowed snowmobile.',
      'The storm of the century heads for {place}. {name} heads the other way to bring the last crew home.',
    ],
  },
  {
    name: 'Romance',
    nouns: ['Sommeren', 'Valsen', 'Postkortet', 'Fyret', 'Midnattssola', 'Kafeen', 'Toget', 'Melodien'],
    storylines: [
      '{name} answers a postcard that was meant for somebody else, and takes the train to {place}.',
      'One summer, one lighthouse and one room: {name} and a stranger both have a key to the same house in {place}.',
      'The sun never sets over {place} in June, which gives {name} no time at all to think it over.',
    ],
  },
  {
    name: 'Sci-Fi',
    nouns: ['Signalet', 'Stillheten', 'Kolonien', 'Nordlyset', 'Satellitten', 'Ekkoet', 'Stasjonen', 'Kometen'],
    storylines: [
      'A signal from beneath the ice at {place} repeats {name}’s own voice, recorded tomorrow.',
      'In 2091 the last people of {place} vote on whether to wake the machine that built their town.',
      '{name} keeps watch alone at the station in {place} until the northern lights begin to answer.',
    ],
  },
  {
    name: 'Documentary',
    nouns: ['Elven', 'Havet', 'Fjellet', 'Reinen', 'Håndverket', 'Isen', 'Skogen', 'Fiskerne'],
    storylines: [
      'A year among the people and animals of {place}, filmed from the first snow to the last.',
      '{name} builds a boat in {place} the way it was done for a thousand years, and shows every step.',
      'What lives under the ice outside {place}? A diver and a biologist go down to see.',
    ],
  },
  {
    name: 'Kids',
    nouns: ['Trollungen', 'Sjørøverne', 'Snøugla', 'Månehesten', 'Elgekalven', 'Nissene', 'Selungen', 'Dragebyen'],
    storylines: [
      '{name} finds a very small troll in the boathouse of {place}, and it is hungry.',
      'Who took all the buns in {place}? {name} and the snow owl follow the crumbs.',
      'The littlest seal of {place} wants to see the moon up close, and {name} has a plan.',
    ],
  },
];
