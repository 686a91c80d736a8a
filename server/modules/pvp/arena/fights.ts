import { clock } from '#engine/clock.ts';
import type { ArenaReportRecord } from '#modules/pvp/arena/messages.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { keepReplay } from '../../mail/mailbox.ts';
import { worldOf } from '../../world/surroundings.ts';
import { fightersTold } from '../fighters.ts';
import { lastPlace } from './holders.ts';
import { holderAt, losePlace, sideAt, standing } from './ladder.ts';

const ownSide = (lord: Lord, br: number, ar: number) => {
  const { n: name, lv: level, icon, wig: wid, v: vipLv } = lord.record;
  return { name, level, icon, wid, vipLv, br, ar, ln: worldOf(lord).alliance?.name ?? '' };
};

const told = (lord: Lord, { won, report }: Outcome): ArenaReportRecord => ({
  rid: String(keepReplay(lord, report)),
  win: Number(won),
  ot: clock.date(),
  read: 0,
});

/** The lord attacks who holds a place; nobody has moved yet. */
export function attack(lord: Lord, place: number, hids: string): { outcome: Outcome; report: ArenaReportRecord } {
  const { r } = lord.of(standing);
  const [own, holder] = [lordArmy(lord, hids), holderAt(lord, place)];
  const outcome = fight(lord.realm, own, holder.army);
  const climbs = outcome.won && (r === 0 || place < r);
  const [after, before] = climbs ? [place, r || lastPlace] : [r, r];
  const report = {
    ...told(lord, outcome),
    type: 0,
    npcId: holder.group ?? 0,
    af: fightersTold(own, outcome.attacker),
    df: fightersTold(holder.army, outcome.defender),
    ainfo: ownSide(lord, before, after),
    dinfo: sideAt(lord, place, climbs ? before : place),
  };
  return { outcome, report };
}

/** Somebody from below tries to take the lord's place. */
export function suffer(lord: Lord): ArenaReportRecord | undefined {
  const state = lord.of(standing);
  if (!state.hids || state.r < 1 || state.r >= lastPlace) return undefined;
  let place = state.r + 1 + Math.floor(lord.realm.chance() * Math.max(3, state.r * 0.05));
  while (!holderAt(lord, place).person) place += 1;
  const [own, rival] = [lordArmy(lord, state.hids), holderAt(lord, place)];
  const outcome = fight(lord.realm, rival.army, own);
  const { r } = state;
  const [after, rivals] = outcome.won ? [place, r] : [r, place];
  const report = {
    ...told(lord, outcome),
    type: 1,
    npcId: 0,
    af: fightersTold(rival.army, outcome.attacker),
    df: fightersTold(own, outcome.defender),
    ainfo: sideAt(lord, place, rivals),
    dinfo: ownSide(lord, r, after),
  };
  if (outcome.won) losePlace(lord, place);
  return report;
}

/** Fights among the top lords, which everybody can watch. */
export function topFights(lord: Lord): ArenaReportRecord[] {
  return [
    [2, 1],
    [5, 4],
    [8, 4],
    [11, 10],
  ].map(([from, to], at) => {
    const [rival, holder] = [holderAt(lord, from), holderAt(lord, to)];
    const outcome = fight(lord.realm, rival.army, holder.army);
    const { won } = outcome;
    return {
      ...told(lord, outcome),
      ot: clock.date() - (at + 1) * 5_400_000,
      type: 0,
      npcId: holder.group ?? 0,
      af: fightersTold(rival.army, outcome.attacker),
      df: fightersTold(holder.army, outcome.defender),
      ainfo: sideAt(lord, from, won ? to : from),
      dinfo: sideAt(lord, to, won ? from : to),
    };
  });
}
