import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import type { LeagueRecord } from './records/wire.ts';

/** An alliance as its members know it. */
export const sampleLeague: LeagueRecord = {
  id: 1,
  nm: 'Jade River',
  rk: 4,
  ma: { k: 900_001, v: 'Lady Yun' },
  mb: 97,
  mmb: 100,
  s: 412_800_300,
  aw: 1,
  lv: 25,
  sc: 1_500_000,
  ts: 3,
  apn: 3,
  fg: 113,
  tt: 213,
  he: 3,
  ac: 58_200,
  alv: 7,
  vn: 2,
  en: 8,
  ww: 'We build by day and march by night. Bring a spear and a friend.',
  of: LeagueJobId.level4,
  ct: 12_480,
  jt: 900_000,
  nt: 'War on Iron Claw starts Saturday at 20:00. Keep two armies at home, and bring wood to the Long Slope camp. Scouts: write to Lady Yun.',
};
