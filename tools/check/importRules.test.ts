/*
 * Hands small invented import maps to moduleRings and foreignScreens and counts the complaints.
 * Only the paths matter, so none of these files has to exist.
 */
import { expect, test } from 'vitest';
import { foreignScreens, moduleRings } from './importRules.ts';

const hub = 'src/modules/fight/embattle/kinds.ts';
const feature = 'src/modules/pvp/duel/formation.ts';

// In the first row fight/embattle and pvp/duel load each other, which makes one ring. In the
// second the way back ends in Const.ts and doesn't count.
test.each([
  ['a hub that names its feature', { [hub]: [feature], [feature]: [hub] }, 1],
  ['a feature that hands itself in', { [feature]: [hub], [hub]: ['src/modules/pvp/duel/DuelConst.ts'] }, 0],
  ['two files of one module', { [hub]: ['src/modules/fight/embattle/screen.ts'] }, 0],
  ['a test', { 'src/modules/fight/embattle/a.test.ts': [feature], [feature]: [hub] }, 0],
])('%s', (_name, loads, rings) => {
  expect(moduleRings(new Map(Object.entries(loads)))).toHaveLength(rings);
});

const [controller, row] = ['src/modules/mail/mail/MailController.ts', 'src/modules/mail/mail/MailItem.ts'];

// The second map has no key ending in Controller.ts, so mail/mail is no module and its row is free
// to use.
test.each([
  ["another module's row", { [controller]: [row], [feature]: [row] }, 1],
  ['what lies in a folder without a controller', { [feature]: [row] }, 0],
])('%s', (_name, loads, faults) => {
  expect(foreignScreens(new Map(Object.entries(loads)))).toHaveLength(faults);
});
