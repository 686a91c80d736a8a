import { clock } from '#engine/clock.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { LeagueHState } from './LeagueHConst.ts';
import type { BattleRecord, LeagueHHeroVo, WarState } from './messages.ts';

/** A made-up war for the gallery and for tests. */

const names = ['Jade River', 'Silent Gate', 'Golden Hawks', 'Peach Garden', 'Northern Spears', 'Autumn Orchard'];
const servers = ['S1', 'S2', 'S3', 'S4'];

export const sampleArmy: LeagueHHeroVo[] = [20005, 20007, 20006].map((id, at) => ({
  id,
  p: at + 1,
  t: 4200 - 300 * at,
  s: 5,
  l: 60 - at,
}));

/** Each fourth one puts an alliance out of the war, and each twelfth ends it. */
export const sampleBattle = (id: number): BattleRecord => {
  const hasWon = id % 3 > 0;
  const ql = id % 4 === 0 ? (hasWon ? 1 : 2) : 0;
  return {
    w: Number(hasWon),
    al: names[id % 6],
    dl: names[(id + 1) % 6],
    asn: servers[id % 4],
    dsn: servers[(id + 1) % 4],
    ai: 1 + (id % 8),
    di: 1 + ((id + 3) % 8),
    aw: 1,
    dw: 1,
    an: hasWon ? id % 5 : 0,
    dn: hasWon ? 0 : id % 4,
    at: 24_000,
    atr: hasWon ? 8123 + id : 0,
    dt: 22_000,
    dtr: hasWon ? 0 : 14_980,
    ql,
    rk: ql ? 4 : 0,
    fln: id % 12 === 0 ? names[0] : '',
    rps: {
      id,
      ty: RpTargetType.LEAGUEHEGEMONY,
      tid: 10 * RpTargetType.LEAGUEHEGEMONY + 1,
      blo: 1,
      isuc: Number(hasWon),
      st: clock.date() + id,
      sn: 'Lord Wenzhao',
      tn: 'Lady Black Tiger',
      fill: ['Lady Black Tiger'],
      f: [],
    },
  };
};

export const sampleBattles = (count: number): BattleRecord[] =>
  Array.from({ length: count }, (_, at) => sampleBattle(at + 1));

const champions: WarState = {
  mn: 'Lady Mi',
  mw: 9,
  mv: 7,
  mic: 3,
  ma: 900_001,
  ln: 'Jade River',
  lf: 113,
  lt: 213,
  llid: 1,
};

export const sampleWar = (s: LeagueHState): WarState => ({
  s,
  cd: 4321,
  lm: 14,
  ls: Array.from({ length: 14 }, (_, at) => ({
    i: at + 1,
    n: names[at % 6],
    sn: servers[at % 4],
    s: 420_000_000 - 23_456_789 * at,
    c: 12 - (at % 5),
  })),
  ...(s === LeagueHState.Open || s === LeagueHState.BattleEnd ? { ...champions, f1sn: 'S2', l1sn: 'S1' } : {}),
});
