/** Each avatar is an animal's head in one colour, with its own kind of ears, on a coloured background. */
type Ears = 'pointed' | 'round' | 'long' | 'none' | 'antlers';

const avatars: Record<string, { ground: [string, string]; fur: string; ears: Ears }> = {
  fox: { ground: ['#fdaf7f', '#fc5f2b'], fur: '#fff3e8', ears: 'pointed' },
  owl: { ground: ['#cb2eff', '#5507e1'], fur: '#f3dcff', ears: 'pointed' },
  elk: { ground: ['#ccff00', '#34a853'], fur: '#5b3a24', ears: 'antlers' },
  whale: { ground: ['#00ccff', '#2e86ff'], fur: '#0d2f5c', ears: 'none' },
  seal: { ground: ['#9be7f5', '#3fb8c9'], fur: '#f4fbfd', ears: 'none' },
  hare: { ground: ['#f2b632', '#d96f4a'], fur: '#fffaf0', ears: 'long' },
  bear: { ground: ['#7f8cf5', '#3c3fa5'], fur: '#f4ead5', ears: 'round' },
  puffin: { ground: ['#6fbf73', '#1d6b52'], fur: '#14212b', ears: 'none' },
  lynx: { ground: ['#f26113', '#ff004d'], fur: '#ffe2b0', ears: 'pointed' },
  wolf: { ground: ['#a7b4b8', '#3a4750'], fur: '#ffffff', ears: 'pointed' },
  mouse: { ground: ['#f9a8d4', '#b5487f'], fur: '#e9e4ea', ears: 'round' },
  reindeer: { ground: ['#8ecdff', '#4d63c8'], fur: '#7a4e32', ears: 'antlers' },
};

export const avatarIds = Object.keys(avatars);

const earShapes: Record<Ears, string> = {
  pointed: '<path d="M58 92 66 40l40 30zM142 92l-8-52-40 30z"/>',
  round: '<circle cx="66" cy="68" r="20"/><circle cx="134" cy="68" r="20"/>',
  long: '<ellipse cx="80" cy="50" rx="11" ry="36"/><ellipse cx="120" cy="50" rx="11" ry="36"/>',
  none: '',
  antlers:
    '<path d="M80 76 62 34m6 14L46 44m74 32 18-42m-6 14 22-4" fill="none" stroke="#f4ead5" stroke-width="8" stroke-linecap="round"/>',
};

export function drawAvatar(id: string): string | undefined {
  const avatar = Object.hasOwn(avatars, id) ? avatars[id] : undefined;
  if (!avatar) return undefined;
  const { ground, fur, ears } = avatar;
  const face = fur < '#8' ? '#ffffff' : '#1b2330';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="400" height="400"><defs><linearGradient id="ground" x2="0" y2="1"><stop stop-color="${ground[0]}"/><stop offset="1" stop-color="${ground[1]}"/></linearGradient></defs><rect width="200" height="200" fill="url(#ground)"/><g fill="${fur}">${earShapes[ears]}<ellipse cx="100" cy="112" rx="54" ry="50"/><path d="M40 200c4-34 28-46 60-46s56 12 60 46z"/></g><g fill="${face}"><circle cx="80" cy="106" r="6"/><circle cx="120" cy="106" r="6"/><ellipse cx="100" cy="126" rx="9" ry="6"/></g><path d="M88 138q12 10 24 0" fill="none" stroke="${face}" stroke-width="4" stroke-linecap="round"/></svg>`;
}
