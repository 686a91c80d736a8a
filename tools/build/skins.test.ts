/*
 * Builds layouts from a tiny project that is written to a temporary folder before each test and
 * removed after it. Its sources import the real layout functions by absolute path, since they lie
 * outside the repository. The cache of loadSkins lies in the project too, so only calls within one
 * test can share it.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { root } from '../prepare.mjs';
import { buildSkins, loadSkins } from './skins.ts';

const from = (file: string) => `from ${JSON.stringify(join(root, 'src/engine/layout', file))};`;
const imports = `import { skin } ${from('node.ts')}\nimport { group, label } ${from('nodes.ts')}\n`;

let project: string;
/**
 * Seconds given to files as their time, one more for each put. A file written twice within a
 * moment still gets another age, which is all that the cache compares.
 */
let age = 0;
const put = (path: string, text: string) => {
  const file = join(project, 'src', path);
  mkdirSync(join(file, '..'), { recursive: true });
  writeFileSync(file, text);
  utimesSync(file, ++age, age);
};

beforeEach(() => {
  project = mkdtempSync(join(tmpdir(), 'skins-'));
  put('register.ts', "registerClasses({ Group,\n  'Label': Label });");
  put('boot/LoginSkin.ts', `${imports}export const LoginSkin = skin({ width: 640 }, label('account', { text: 'A' }));`);
  put('words.ts', "export const greeting = 'Hello';");
  put(
    'common/theme/BagSkin.ts',
    `${imports}import { greeting } from '../../words.ts';\nexport const BagSkin = skin({}, group({}, label({ text: greeting })));`,
  );
});
afterEach(() => rmSync(project, { recursive: true }));

test('the layouts of the start and of the game come into files of their own', async () => {
  const output = join(project, 'out');
  await buildSkins(output, project);
  const read = (name: string) => JSON.parse(readFileSync(join(output, name), 'utf8'));
  expect(read('startUi.json')).toEqual({
    LoginSkin: {
      kind: 'skin',
      props: { width: 640 },
      children: [{ kind: 'Label', name: 'account', props: { text: 'A' } }],
    },
  });
  expect(Object.keys(read('gameUi.json'))).toEqual(['BagSkin']);
});

test('a change in any file that a layout uses is seen', async () => {
  // Fills the cache. words.ts is no layout, but the bundle reads it for BagSkin, so its age is
  // noted as well.
  await loadSkins(project);
  put('words.ts', "export const greeting = 'Good day';");
  expect(JSON.stringify((await loadSkins(project)).game)).toContain('Good day');
  // A missing file has no age, which differs from the noted one, so the layouts are made anew
  // without it.
  rmSync(join(project, 'src/common/theme/BagSkin.ts'));
  expect((await loadSkins(project)).game).toEqual({});
});

test('refuses names given twice and kinds that nobody registers', async () => {
  put('common/theme/OtherSkin.ts', `${imports}export const BagSkin = skin({}, { kind: 'Lable', props: {} });`);
  // The dot matches no line break, so both faults must stand in one message, on neighbouring
  // lines.
  await expect(loadSkins(project)).rejects.toThrow(/called "BagSkin".*\n.*unknown kind of part: Lable/);
  rmSync(join(project, 'src/common/theme/OtherSkin.ts'));
  // Has to succeed: a refused call writes no cache. The cache now notes register.ts as the home of
  // Label, though no layout imports it, and so the next change to it is seen.
  await loadSkins(project);
  put('register.ts', 'registerClasses({ Group });');
  await expect(loadSkins(project)).rejects.toThrow('unknown kind of part: Label');
});
