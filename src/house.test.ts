import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** The floors of the house, from the top: a folder uses what lies below it, never its neighbours on the same floor. */
const FLOORS = [
  ['routes'],
  ['partner/account', 'partner/agent', 'partner/agentAccount', 'partner/broker', 'partner/carrier'],
  ['partner/book'],
  ['partner/clients', 'partner/commissions', 'partner/leads'],
  ['partner'],
  ['features/account'],
  ['features/claims'],
  ['features/discovery'],
  ['features/policies'],
  ['features/purchase'],
  ['features/insurers'],
  ['auth'],
  ['forms', 'runtime'],
  ['ui'],
  // These two need each other: errors have texts, and texts have dates and amounts.
  ['core, i18n'],
  ['platform'],
];

const IMPORTED = /(?:\bfrom|\bimport|\bimport\(|\brequire\()\s*'([^']+)'/g;

const roomOf = (file: string) => {
  const [folder = '', inner = ''] = dirname(file).split('/');
  const room = ['features', 'partner'].includes(folder) && inner ? `${folder}/${inner}` : folder;
  return ['core', 'i18n'].includes(room) ? 'core, i18n' : room;
};
const floorOf = (room: string) => FLOORS.findIndex((rooms) => rooms.includes(room));

const files = (readdirSync(__dirname, { recursive: true }) as string[]).filter(
  (file) => /\.tsx?$/.test(file) && !/\.test\./.test(file) && dirname(file) !== '.',
);

test('every folder has its floor', () => {
  expect([...new Set(files.map(roomOf))].filter((room) => floorOf(room) < 0)).toEqual([]);
});

test('every file uses only its own folder and those below', () => {
  const upwards = files.flatMap((file) => {
    const text = readFileSync(join(__dirname, file), 'utf8');
    return [...text.matchAll(IMPORTED)].flatMap(([, name = '']) => {
      if (!/^(@\/|\.)/.test(name)) return [];
      const used = name.startsWith('@/') ? name.slice(2) : join(dirname(file), name);
      const [from, to] = [roomOf(file), roomOf(used)];
      // Assets stand beside the house.
      const isFine = used.startsWith('..') || from === to || floorOf(to) > floorOf(from);
      return isFine ? [] : [`${file} uses ${name}`];
    });
  });
  expect(upwards).toEqual([]);
});
