import type { ArenaFighterRecord, ArenaSide } from '../arena/messages.ts';

/** Made-up heroes and lords for the gallery and for tests. */

const heroes = [20005, 20007, 20006, 20001, 20004, 20008];

/** The loser has nobody left. */
export const sampleFighters = (hasWon: boolean): ArenaFighterRecord[] =>
  heroes.map((hid, at) => ({
    hid,
    pos: at + 1,
    lv: 38 + at,
    qu: 1 + at,
    star: 3,
    trp: hasWon ? 900 * at : 0,
    lost: hasWon ? 2400 : 4800,
    kill: 1200 * (6 - at),
    cure: at === 3 ? 800 : 0,
  }));

export const sampleSide = (name: string, icon: number, br: number, ar: number): ArenaSide => ({
  name,
  level: 39,
  icon,
  wid: 1,
  vipLv: 4,
  br,
  ar,
  ln: 'Jade River',
});
