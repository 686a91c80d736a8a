import { clock } from '#engine/clock.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { MailReportType, MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { isKind, RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { FighterRecord, FightRecord, MailRecord, ReportRecord, SideRecord } from '#modules/mail/records/wire.ts';
import { dotRowOf } from '#modules/world/world/mapObjects.ts';
import { lordRecord } from './models.ts';

/** Reports and mails for the gallery and the tests. */

const heroes = [20001, 20004, 20008, 20005, 20029, 20042];
const band = 100_008;
const { SILVER, WOOD, STONE, IRON, FOOD, MEDAL } = ResourceConst;

const fighters = (ids: readonly number[], lostShare: number, isNpc = 0): FighterRecord[] =>
  ids.map((id, at) => {
    const tx = 9600 - 700 * at;
    const tl = Math.min(tx, Math.floor(tx * lostShare * (1 + (at % 3))));
    return {
      id,
      isNpc,
      p: at + 1,
      lv: 38 - at,
      st: 2,
      q: 1 + (at % 3),
      tx,
      tl,
      to: tx - tl,
      d: 4100 + 2900 * (at % 4),
      s: tl,
      c: at === 4 ? 3300 : 0,
    };
  });

const monsters = (lostShare: number) => fighters(Object.values(NpcConfig.getMonsterIds(band)), lostShare, 1);
const player = (): SideRecord => ({
  id: lordRecord().id,
  n: 'Wenzhao',
  lv: 39,
  ic: 1,
  wig: 1,
  ln: 'Jade River',
  p: 4200,
  pm: 4800,
});
const rival: SideRecord = {
  id: 77,
  n: 'Black Tiger',
  lv: 38,
  ic: 3,
  vipLv: 5,
  ln: 'Iron Claw',
  p: 2700,
  pm: 4500,
  pc: -1800,
  pvo: { x: 31, y: 32 },
};
const rebels: SideRecord = { id: band, isNpc: 1, lv: 8 };
const hasLord = (ty: RpTargetType) =>
  !isKind(ty, 'REBEL', 'REBELTOP', 'BOSS', 'BATTLEFIGHT', 'PASSGENERAL') && (ty < 10 || ty > 20);
/** The first row of the target's table. */
const rowOf = (ty: RpTargetType) => [...Array(2000).keys()].find((id) => dotRowOf(ty as ViewDotType, id)) ?? 1;

export const sampleGoods = [SILVER, WOOD, STONE, IRON, FOOD].map((k, at) => ({ k, v: 8400 + 19_000 * at }));

export const sampleFight = (isWon = true, isAgainstLord = true): FightRecord => ({
  off: player(),
  defe: isAgainstLord ? rival : rebels,
  w: Number(isWon),
  t: clock.date(),
  r: 9,
  offF: fighters(heroes, isWon ? 0.08 : 1),
  defeF: isAgainstLord ? fighters(heroes.toReversed().slice(1), isWon ? 1 : 0.1) : monsters(isWon ? 1 : 0.1),
});

/** The player's attack. */
export const sampleBattle = (ty: RpTargetType, isWon = true, more: Partial<ReportRecord> = {}): ReportRecord => ({
  id: 5000 + ty,
  rc: MailReportType.ATTACK,
  ty,
  t: rowOf(ty),
  tid: 10 * ty + (isWon ? 1 : 2),
  blo: 1,
  isuc: Number(isWon),
  fill: [hasLord(ty) ? 'Black Tiger' : 'Highwaymen', 'Silver Vein'],
  tn: 'Black Tiger',
  tlv: 38,
  tic: 3,
  sn: 'Wenzhao',
  slv: 39,
  tp: { x: 212, y: 187 },
  sp: { x: 200, y: 190 },
  st: clock.date(),
  ep: 400_000_000,
  f: [sampleFight(isWon, hasLord(ty))],
  ...(isWon && {
    ob: [
      ...(ty === RpTargetType.PLAYER ? sampleGoods : []),
      { k: 30104, v: 2 },
      { k: 30301, v: 1 },
      { k: MEDAL, v: 640 },
    ],
  }),
  ...more,
});

export function sampleScouting(ty: RpTargetType, more: Partial<ReportRecord> = {}): ReportRecord {
  const armys = hasLord(ty)
    ? [{ defe: rival, fs: fighters(heroes.slice(1), 0.2), har: [{ k: SILVER, v: 12_400 }] }]
    : [1, 0].map((ig) => ({ defe: rebels, fs: monsters(0), ig }));
  const seen = {
    rc: MailReportType.DETECT,
    tid: ty > 6 && ty < 10 ? 65 : 10 * ty + 5,
    f: [],
    ob: sampleGoods,
    ln: hasLord(ty) ? 'Iron Claw' : '',
    buff: 0.15,
    p: 1200,
    armys,
  };
  return sampleBattle(ty, true, { ...seen, ...more });
}

export const sampleMail = (attachments: number, more: Partial<MailRecord> = {}): MailRecord => ({
  id: 6000 + attachments,
  ty: MailSenderType.SYSTEM,
  tid: 2,
  st: clock.date(),
  ep: 400_000_000,
  ir: 1,
  att: [30101, 30104, 30107, 30110, 30113].slice(0, attachments).map((k) => ({ k, v: 3 })),
  ...more,
});
