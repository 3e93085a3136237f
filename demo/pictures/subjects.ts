import { pick } from '../catalogue/random';
import type { Palette } from './palettes';

type Random = () => number;

/**
 * What the subject stands on. With "behind", it stands behind the ground, which hides the lower part of the subject.
 */
type Ground = 'water' | 'land' | 'either' | 'behind';

/**
 * Draws the subject of a picture, about 100 units high. The origin is the middle of its lower edge. `dark` is the
 * colour of the land in front, and `light` that of lamps.
 */
type Draw = (colours: { dark: string; light: string; accent: string }, random: Random) => string;

/** A person in a long coat, seen from behind. The two small shapes are the gaps between the arms and the body. */
const coat =
  'M-3.500-88L-6-84C-10-83-12.500-81-13-76C-14.500-69-15.500-63-14.500-58C-14-54.500-11.500-52-9.500-51C-10-43-11.500-33-13-24C-11-23.300-10-23-8.500-22.700L-7.500-5C-7.500-3-10-2-10.500 0H-2.500L-2-5L0-36L5-6C5-4 5-2 5.500 0H13.500C13-2 11-3 10.500-5.500L9-23.300C13-24.200 17-26 21-29C15-35 11-43 9.500-51C12-52 14-54.500 14.500-58C15.500-63 14.500-69 13-76C12.500-81 10-83 6-84L3.500-88ZM-9.500-71C-8.700-66-8.500-60-9-55C-10-55.500-11-56.500-11.500-58.500C-12-61-10.500-66-9.500-71ZM9.500-71C10.500-66 12-61 11.500-58.500C11-56.500 10-55.500 9-55C8.500-60 8.700-66 9.500-71Z';
const shortHair =
  'M0-102C-4.500-102-6-98.500-5.600-94.500C-5.300-90-3.500-87 0-87C3-87 5-89 5.400-93C6.500-93.500 7.800-95 8-97C7-96.800 6.300-97 5.800-97.500C7-98.500 7.500-100 7.300-101.500C5.500-100.500 3-102 0-102Z';
const longHair =
  'M0-102C-4.500-102-6.500-98.500-6-94C-6-88-7-82-5-76C0-73 5-74 10-71C8-76 9-80 7-85C6-88 6.500-91 6-95C5.500-99 3.500-102 0-102Z';

const person = (hair: string) => `<path fill-rule="evenodd" d="${coat}"/><path d="${hair}"/>`;
const scarf =
  '<path d="M-5.500-88.500C-3-86 3-86 5.500-88.500L7-85C12-88 17-83 25-87L26-81.500C19-77 13-82 6.500-81C1-79.500-4-80-7.500-83Z"/>';

const fir = (x: number, tall: number) =>
  `<path d="M${x} ${-tall}l${tall * 0.2} ${tall * 0.4}h-${tall * 0.07}l${tall * 0.13} ${tall * 0.32}h-${tall * 0.08}l${tall * 0.12} ${tall * 0.3}h-${tall * 0.6}l${tall * 0.12}-${tall * 0.3}h-${tall * 0.08}l${tall * 0.13}-${tall * 0.32}h-${tall * 0.07}z"/>`;

const windows = (random: Random, x: number, y: number, columns: number, rows: number) => {
  let lit = '';
  for (let cell = 0; cell < columns * rows; cell += 1) {
    if (random() < 0.45) lit += `M${x + (cell % columns) * 6} ${y + Math.floor(cell / columns) * 8}h3v4h-3z`;
  }
  return lit;
};

const alone: Draw = ({ dark, accent }) => `<g fill="${dark}">${person(shortHair)}</g><g fill="${accent}">${scarf}</g>`;

const together: Draw = (colours, random) =>
  `<g fill="${colours.dark}" transform="translate(-13) scale(.92)">${person(longHair)}</g><g transform="translate(12)">${alone(colours, random)}</g>`;

const town: Draw = ({ dark, light }, random) => {
  const houses = Array.from({ length: 8 }, (_, index) => {
    const tall = 34 + Math.round(random() * 62);
    const left = -96 + index * 24;
    return {
      wall: `M${left} 0v${-tall}h23v${tall}z`,
      lit: windows(random, left + 3, 6 - tall, 3, Math.floor(tall / 9)),
    };
  });
  return `<path fill="${dark}" d="${houses.map(({ wall }) => wall).join('')}"/><path fill="${light}" opacity=".8" d="${houses.map(({ lit }) => lit).join('')}"/>`;
};

const boathouses: Draw = ({ dark, light, accent }, random) =>
  [-72, -36, 0, 36]
    .map((left) => {
      const eaves = -34 - Math.round(random() * 12);
      return `<path fill="${accent}" d="M${left} 0v${eaves}l17-20 17 20v${-eaves}z"/><path fill="${dark}" d="M${left - 3} ${eaves + 3}l20-25 20 25h-6l-14-17-14 17zM${left + 2} 0h3v9h-3zm27 0h3v9h-3z"/><path fill="${light}" d="M${left + 12} ${eaves + 8}h10v11h-10z"/>`;
    })
    .join('');

const farm: Draw = ({ dark, light, accent }) =>
  `<path fill="${accent}" d="M-62 0v-42l28-26 28 26v42z"/><path fill="${dark}" d="M-68-38l34-32 34 32h-8l-26-24-26 24zM-42 0v-24h16v24zM14 0v-28h44v28z"/><path fill="${dark}" d="M8-26l12-18h32l12 18z"/><path fill="${light}" d="M22-20h9v10h-9zm19 0h9v10h-9zM-39-48h10v9h-10z"/>`;

const lighthouse: Draw = ({ dark, light, accent }) =>
  `<path fill="${light}" opacity=".3" d="M0-88-260-140v70zM0-88l260-34v56z"/><path fill="#fff" d="M-11 0l4-78H7l4 78z"/><path fill="${accent}" d="M-10-18l1-17H9l1 17zM-8-52l1-16H7l1 16z"/><path fill="${dark}" d="M-10-78h20v4h-20zM-8-94L0-102l8 8zM-34 4c6-10 20-12 34-12s28 2 34 12z"/><path fill="${light}" d="M-6-94H6v16H-6z"/>`;

const ship: Draw = ({ dark, light, accent }) =>
  `<path fill="${dark}" d="M-96-30h192L78 4h-150z"/><path fill="#fff" opacity=".9" d="M-62-30v-22h18v-16h48v16h30v22z"/><path fill="${accent}" d="M-10-68l2-22h14l2 22zM-92-22h182l-3 5h-176z"/><path fill="${light}" d="M-54-46h78v5h-78zM-38-62h36v5h-36z"/>`;

const train: Draw = ({ dark, light, accent }) =>
  `<path fill="${dark}" d="M-400-44h800v10h-800z"/><path fill="none" stroke="${dark}" stroke-width="9" d="M-178 20v-40a27 22 0 0 1 54 0v40m0-40a27 22 0 0 1 54 0v40m0-40a27 22 0 0 1 54 0v40m0-40a27 22 0 0 1 54 0v40m0-40a27 22 0 0 1 54 0v40m0-40a27 22 0 0 1 54 0v40"/><path fill="${accent}" d="M-400-68H60c16 0 26 10 30 24h-490z"/><path fill="${light}" d="M-96-62h18v9h-18zm26 0h18v9h-18zm26 0h18v9h-18zm26 0H0v9h-18zm26 0h18v9H8zm26 0h18l8 9H34z"/>`;

const caravan: Draw = ({ dark, light, accent }) =>
  `<path fill="#fff" d="M-50-10v-34c0-14 8-20 20-20h62c16 0 24 12 24 28v26z"/><path fill="${accent}" d="M-50-26H56v16H-50z"/><path fill="${dark}" d="M56-14h18v4H56zM10-10v-40h17v40z"/><circle cx="-14" cy="-8" r="10" fill="${dark}"/><path fill="${light}" d="M-40-50h40v18h-40zM33-50h14v14H33z"/><path fill="none" stroke="${dark}" d="M-110-74Q-70-52-30-64M32-64q40 12 80-14"/><g fill="${light}"><circle cx="-92" cy="-66" r="3"/><circle cx="-72" cy="-61" r="3"/><circle cx="-50" cy="-61" r="3"/><circle cx="54" cy="-61" r="3"/><circle cx="76" cy="-64" r="3"/><circle cx="96" cy="-71" r="3"/></g>`;

const helicopter: Draw = ({ dark, light, accent }) =>
  `<path fill="${light}" opacity=".35" d="M6-78 70 40H-40z"/><path fill="${accent}" d="M-24-96c24-8 56-2 60 12 0 10-16 12-32 12s-26-6-30-14l-56-6-6-14h6l8 8z"/><path fill="${dark}" d="M12-94c12 0 20 4 22 10H12zM-62-112H74v3H-62zM4-110h4v12H4zM-10-66h50v3h-50z"/>`;

const planet: Draw = ({ dark, light, accent }) =>
  `<circle cx="10" cy="-92" r="46" fill="${accent}"/><path fill="#fff" opacity=".18" d="M-28-116c30 14 50 10 74 2l8 14c-30 12-60 10-88-2z"/><ellipse cx="10" cy="-92" rx="82" ry="13" transform="rotate(-16 10 -92)" fill="none" stroke="${light}" stroke-width="4" opacity=".8"/><path fill="${accent}" d="M-35-104a46 46 0 0 1 86-8l-88 25z"/><path fill="${dark}" d="M-60 4a26 26 0 0 1 52 0zM0 4a16 16 0 0 1 32 0zM44 4v-44h3V4z"/><path fill="${light}" d="M-48-6h28v4h-28zM10-5h12v4H10z"/><circle cx="45.500" cy="-42" r="3" fill="${light}"/>`;

const dish: Draw = ({ dark, light }) =>
  `<g fill="${dark}"><path d="M-16 4l10-44H8l12 44zM-58-76c6 40 50 56 84 34z"/><path d="M-18-58l34-34 3 3-32 34z"/></g><circle cx="18" cy="-91" r="5" fill="${light}"/><g fill="none" stroke="${light}" stroke-width="2.500" opacity=".7"><path d="M28-108a18 18 0 0 1 8 22M36-120a32 32 0 0 1 14 40M44-132a46 46 0 0 1 20 58"/></g>`;

const whale: Draw = ({ dark, light }) =>
  `<path fill="${dark}" d="M-13 6C-5-20-6-42-10-56c-16 2-36-4-48-24 20-4 42-2 56 14 2 2 4 2 6 0 14-16 36-18 56-14-12 20-32 26-48 24-4 14-5 36 3 62z"/><path fill="none" stroke="${light}" stroke-width="2" opacity=".6" d="M-44 4h22m44 0h30M-70 11h34m60 0h20"/>`;

const reindeer: Draw = ({ dark }) =>
  `<g fill="${dark}"><ellipse cx="-6" cy="-45" rx="31" ry="14"/><path d="M14-54l16-24 13-2 12 9-4 6-13 1-8 24z"/><path d="M-36-46l3 22-4 24h5l6-24 6-14zM-24-38l3 18-1 20h5l4-34zM10-38l2 18-1 20h5l3-24 3-18zM20-42l7 20-1 22h5l1-24-4-22z"/></g><path fill="none" stroke="${dark}" stroke-width="3" stroke-linecap="round" d="M34-79C26-92 16-96 12-114m10 16-14-4m20 10-2-20M38-80c4-12 14-16 14-34m-5 16 12-8m-18 16-5-20"/>`;

const tent: Draw = ({ dark, light, accent }) =>
  `<g fill="${dark}">${fir(-78, 92)}${fir(-52, 66)}${fir(72, 84)}${fir(98, 60)}</g><path fill="${accent}" d="M-38 2L0-48l38 50z"/><path fill="${light}" d="M-13 2L0-46 13 2z"/>`;

const balloon: Draw = ({ dark, light, accent }) =>
  `<path fill="${accent}" d="M0-128c26 0 40 18 40 38 0 22-20 36-30 52h-20c-10-16-30-30-30-52 0-20 14-38 40-38z"/><path fill="${light}" d="M0-128c10 0 16 18 16 38 0 22-8 36-11 52H-5c-3-16-11-30-11-52 0-20 6-38 16-38z"/><path fill="${dark}" d="M-9-28H9l-2 13H-7zM-9-38h1l2 10h-2zM8-38h1l-1 10H6z"/>`;

const stadium: Draw = ({ dark, light }) =>
  `<path fill="${light}" opacity=".22" d="M-92-96-30 10h110zM92-96 30 10H-80z"/><path fill="${dark}" d="M-95-90h5V8h-5zM90-90h5V8h-5zM-190 8c30-34 100-40 190-40s160 6 190 40z"/><path fill="${light}" d="M-108-106h32v16h-32zM76-106h32v16H76z"/><path fill="none" stroke="${light}" stroke-width="2" opacity=".8" d="M-150 0c40-20 90-22 150-22s110 2 150 22"/>`;

const stage: Draw = ({ dark, light, accent }) =>
  `<path fill="${light}" opacity=".22" d="M-70-190-50 0h100zM70-190 50 0H-50z"/><path fill="${accent}" opacity=".35" d="M-150-190-140 0h90zM150-190 140 0H50z"/><g fill="${dark}">${person(longHair)}<path d="M22-72h3V0h-3zM-200 0h400v10h-400z"/><circle cx="21" cy="-75" r="4"/></g>`;

const coats = ['#ff8a5c', '#7bd3c4', '#c58bf2', '#f2b632', '#6fa8ff', '#f59ac0'];
const crests = [
  '<path d="M-36-74l-6-36 30 20zM36-74l6-36-30 20z"/>',
  '<circle cx="-32" cy="-94" r="15"/><circle cx="32" cy="-94" r="15"/>',
  '<path d="M-20-96l-6-28 14 14 12-22 12 22 14-14-6 28z"/>',
  '<ellipse cx="-16" cy="-114" rx="8" ry="26"/><ellipse cx="16" cy="-114" rx="8" ry="26"/>',
];

/** A small friendly creature that looks over a hill. */
const creature: Draw = (_, random) =>
  `<g fill="${pick(random, coats)}">${pick(random, crests)}<path d="M-50 12v-62c0-32 22-50 50-50s50 18 50 50v62z"/></g><ellipse cy="-30" rx="30" ry="24" fill="#fff" opacity=".35"/><g fill="#fff"><circle cx="-18" cy="-62" r="13"/><circle cx="18" cy="-62" r="13"/></g><g fill="#1b2330"><circle cx="-15" cy="-60" r="7"/><circle cx="21" cy="-60" r="7"/><ellipse cy="-44" rx="6" ry="4"/></g><path fill="none" stroke="#1b2330" stroke-width="3.500" stroke-linecap="round" d="M-13-34q13 12 26 0"/>`;

const grounds = new Map<Draw, Ground>([
  [ship, 'water'],
  [whale, 'water'],
  [boathouses, 'water'],
  [lighthouse, 'either'],
  [town, 'either'],
  [train, 'either'],
  [helicopter, 'either'],
  [planet, 'either'],
  [creature, 'behind'],
]);

const subjects: Record<string, Draw[]> = {
  Thriller: [alone, town, lighthouse, boathouses, train],
  Drama: [farm, boathouses, together, alone, ship],
  Comedy: [caravan, balloon, farm, together],
  Action: [helicopter, ship, town, train, tent],
  Romance: [together, lighthouse, balloon, train, boathouses],
  'Sci-Fi': [planet, dish, planet, alone],
  Documentary: [reindeer, whale, tent, ship],
  Kids: [creature],
  News: [town],
  Sport: [stadium],
  Lifestyle: [farm, tent, caravan, boathouses],
  Music: [stage],
};

/**
 * Draws a subject that fits the genre. For an unknown genre it draws nothing, so the picture shows only the landscape.
 */
export function drawSubject(random: Random, genre: string, { land, light, accent }: Palette) {
  const known = subjects[genre];
  if (!known) return { ground: 'either', markup: '' };
  const draw = pick(random, known);
  return { ground: grounds.get(draw) ?? 'land', markup: draw({ dark: land[2], light, accent }, random) };
}
