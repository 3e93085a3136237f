import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/** Returns the folder of a file in `src/components`, and otherwise its family of screens or its layer. */
function roomOf(file: string) {
  const folders = path.dirname(file).split('/');
  if (folders[1] === 'components') return folders.join('/');
  return folders.slice(0, folders[1] === 'screens' ? 3 : 2).join('/');
}

test('src/components has no folder that only one family of screens uses, because it belongs to that family', () => {
  const users = new Map<string, Set<string>>();
  for (const name of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
    const file = path.join('src', name);
    if (!/\.tsx?$/.test(file) || /\.test\.|\/testing\//.test(file)) continue;
    for (const [, source = ''] of readFileSync(file, 'utf8').matchAll(/'((?:src|\.\.?)\/[^'\n]+)'/g)) {
      const room = roomOf(source.startsWith('.') ? path.join(path.dirname(file), source) : source);
      if (room !== roomOf(file)) users.set(room, new Set(users.get(room)).add(roomOf(file)));
    }
  }
  const misplaced = [...users].flatMap(([room, [user = '', ...others]]) =>
    room.startsWith('src/components/') && !others.length && !user.startsWith('src/components/')
      ? `${room} → ${user}`
      : [],
  );
  expect(misplaced).toEqual([]);
});
