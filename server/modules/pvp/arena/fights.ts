/*
 * Fights the arena's battles and turns each outcome into a report with both armies and both sides'
 * places. `attack` is the lord's own challenge and leaves the move to its caller, while `suffer`
 * moves the lord down itself when he loses. The fights of the top lords are drawn between others
 * and change no places.
 */
import { clock } from '#engine/clock.ts';
import type { ArenaReportRecord } from '#modules/pvp/arena/messages.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import { chanceFrom } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { holding, keepReplay } from '../../mail/mailbox.ts';
import { worldOf } from '../../world/surroundings.ts';
import { fightersTold } from '../fighters.ts';
import { topFights } from '../topFights.ts';
import { lastPlace } from './holders.ts';
import { holderAt, losePlace, sideAt, standing } from './ladder.ts';

const ownSide = (lord: Lord, br: number, ar: number) => {
  const { n: name, lv: level, icon, wig: wid, v: vipLv } = lord.record;
  return { name, level, icon, wid, vipLv, br, ar, ln: worldOf(lord).alliance?.name ?? '' };
};

/**
 * The replay's id serves as the report's id. `win` is seen from the attacker, so in a report from
 * `suffer` a 1 means that the lord has lost.
 */
const told = (lord: Lord, { won, report }: Outcome) =>
  holding({ rid: String(keepReplay(lord, report)), win: Number(won), ot: clock.date(), read: 0 }, report);

/** The lord attacks who holds a place; nobody has moved yet. */
export function attack(lord: Lord, place: number, hids: string): { outcome: Outcome; report: ArenaReportRecord } {
  const { r } = lord.of(standing);
  const [own, holder] = [lordArmy(lord, hids), holderAt(lord, place)];
  const outcome = fight(lord.realm, own, holder.army, { ground: Grounds.arena });
  const climbs = outcome.won && (r === 0 || place < r);
  // From place 8 a victory over place 7 gives after 7 and before 8, and the beaten holder is shown
  // going to 8. Without a place of his own, the lord counts as coming from the last.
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
export function suffer(lord: Lord) {
  const state = lord.of(standing);
  if (!state.hids || state.r < 1 || state.r >= lastPlace) return undefined;
  // The reach is 5% of his place, but at least three: place 8 is attacked from 9 to 11, place 100
  // from 101 to 105.
  let place = Math.min(lastPlace, state.r + 1 + Math.floor(lord.realm.chance() * Math.max(3, state.r * 0.05)));
  // Officers attack nobody.
  while (place > state.r && !holderAt(lord, place).person) place -= 1;
  // The search came up to his own place without meeting a person, so there is no fight.
  if (place === state.r) return undefined;
  const [own, rival] = [lordArmy(lord, state.hids), holderAt(lord, place)];
  const outcome = fight(lord.realm, rival.army, own, { ground: Grounds.arena });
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
  // Moves him only once the report is complete, because `sideAt` looks up who holds a place at
  // that moment.
  if (outcome.won) losePlace(lord, place);
  return report;
}

/** Somebody challenges one of the first ten, and fails: whoever had won would stand above him in the ranking. */
function challengeAt(lord: Lord, second: number): ArenaReportRecord {
  // The pairs are drawn from the second given, not from the realm's chance.
  const luck = chanceFrom(second);
  for (;;) {
    const to = 1 + Math.floor(luck() * 10);
    // The challenger stands one to five places below the one he challenges.
    const from = to + 1 + Math.floor(luck() * 5);
    const [rival, holder] = [holderAt(lord, from), holderAt(lord, to)];
    // Draws again if the challenger is no person or the lord himself holds one of the two places.
    if (!rival.person || [from, to].includes(lord.of(standing).r)) continue;
    const outcome = fight(lord.realm, rival.army, holder.army, { ground: Grounds.arena });
    if (outcome.won) continue;
    // `ot` follows the spread and so replaces the present time with the second of this fight, in
    // milliseconds.
    return {
      ...told(lord, outcome),
      ot: second * 1000,
      type: 0,
      npcId: holder.group ?? 0,
      af: fightersTold(rival.army, outcome.attacker),
      df: fightersTold(holder.army, outcome.defender),
      ainfo: sideAt(lord, from, from),
      dinfo: sideAt(lord, to, to),
    };
  }
}
export const reportsOfTop = topFights(challengeAt);
