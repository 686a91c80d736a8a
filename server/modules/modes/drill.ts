/*
 * Runs the drill: stages grouped in chapters, which a lord wins once by a challenge and may then
 * sweep for their spoils. Both ways draw on the same `tries`, which purchases raise and newDay
 * sets back. Which stages are open is not stored: openIn works it out from the lord's level and
 * the passed stages, and stateOf puts the result into replies and pushes. An event can change the
 * price of tries and the spoils.
 */
import { product } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import type { DrillUpdate } from '#modules/modes/drill/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { sumOf } from '../../core/Tables.ts';
import { effectsOf } from '../activity/events.ts';
import { armorDrillAct } from '../activity/gearSales.ts';
import { fight } from '../fight/battle/fight.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { resultReport, sideOfArmy } from '../mail/fights.ts';

interface Drill {
  /**
   * Stays over the days, and only grows.
   */
  readonly passed: Set<number>;
  /**
   * Those left, not those used.
   */
  tries: number;
  /**
   * Today's purchases. They count against the VIP allowance and are the place in the price list
   * where the next purchase starts.
   */
  bought: number;
}

const stagesOf = (lord: Lord) => lord.tables.rows('drill_base').map((row) => ({ row, id: row.id }));
/**
 * The level is the part after the colon: `1:30` gives 30.
 */
const levelOf = (lord: Lord, chapter: unknown) =>
  Number(lord.tables.text('drill_chapter', String(chapter), 'open').split(':')[1]);

/** An event can make them richer. */
const spoils = (lord: Lord, drop: number) => lord.open(drop, effectsOf(lord, armorDrillAct)[1]);

/** Fights against famous heroes, with a limited number of tries a day. A defeat costs its try, too. */
export const drill: GameModule<Drill> = {
  // A lord who is not new starts with the first stage passed, and with the stages of chapters that
  // opened more than 20 levels below his: at level 60, one that opens at 39 counts and one at 40
  // does not.
  state: (lord) => ({ passed: new Set(wonBefore(lord)), tries: daily(lord), bought: 0 }),

  requests: handlers({
    DRILL_LOAD_REQ: (lord) => ({ ...stateOf(lord), ts: 0, w: 0, ob: [] }),

    DRILL_PURCHASE_REQ(lord, { ts }) {
      const state = lord.of(drill);
      checkCount(ts);
      if (state.bought + ts > lord.tables.number('avatar_vip', lord.record.v, 'buydrill')) refuse(Reason.noTriesLeft);
      const prices = lord.tables.pairs('drill_init', 'buyCost', 'value');
      // One price for each try, the last one repeating when the list ends. With three prices and 2
      // tries bought, 2 more cost the third price twice.
      const due = Array.from({ length: ts }, (_, at) => prices[state.bought + at] ?? prices.at(-1) ?? [0, 0]);
      const [share = 1] = effectsOf(lord, armorDrillAct);
      // Rounded down after summing, not try by try: a share of 0.7 on 25 costs 17. Without an
      // event the share is 1.
      lord.pay(sumOf(due).map(([id, amount]) => [id, Math.floor(product(share, amount))]));
      // Both counts rise: with 1 try left and 2 bought, buying 2 gives 3 left and 4 bought.
      state.bought += ts;
      state.tries += ts;
      return { rts: state.tries, pts: state.bought };
    },

    DRILL_SWEEP_REQ(lord, { bi, sts }) {
      const state = lord.of(drill);
      checkCount(sts);
      if (!state.passed.has(bi)) refuse(Reason.notReached);
      if (sts > 1 && lord.record.v < lord.tables.setting('drill_init', 'needVIP')) refuse(Reason.vipLevel);
      if (state.tries < 1) refuse(Reason.noTriesLeft);
      // Asking for too many is not refused, only cut: 5 sweeps with 3 tries left make 3 rounds.
      // The check above makes sure that there is a try to use.
      const rounds = Math.min(sts, state.tries);
      state.tries -= rounds;
      const ob = Array.from({ length: rounds }, () => spoils(lord, lord.tables.number('drill_base', bi, 'drop')));
      return { rts: state.tries, ob };
    },

    DRILL_CHALLENGE_REQ(lord, { bi, hids }) {
      const state = lord.of(drill);
      const row = lord.tables.row('drill_base', bi) ?? refuse(Reason.unknown);
      // All stages of an open chapter are listed together, so they can be won in any order.
      if (!openIn(lord, row.chapterid).includes(bi)) refuse(Reason.notOpen);
      // A stage is won once; after that its spoils come from sweeps.
      if (state.passed.has(bi)) refuse(Reason.alreadyDone);
      if (state.tries < 1) refuse(Reason.noTriesLeft);
      const foe = monsterArmy(lord.tables, row.monsters);
      const outcome = fight(lord.realm, lordArmy(lord, hids), foe);
      // Taken after the line-up is read, so a refused line-up would cost no try, and before
      // stateOf, so the reply shows what is left.
      state.tries -= 1;
      if (outcome.won) {
        state.passed.add(bi);
        lord.did('drill');
      }
      return {
        ...stateOf(lord),
        rpt: outcome.report,
        rpm: resultReport(lord, RpTargetType.BATTLEFIGHT, outcome, sideOfArmy(foe)),
        w: Number(outcome.won),
        ...(outcome.won && { s: 3, ps: spoils(lord, row.drop) }),
      };
    },
  }),

  // A higher level can open chapters, so the client gets the whole list again.
  newLevel: (lord) => lord.push('DRILL_UPDATE_PUSH', stateOf(lord)),

  newDay(lord) {
    // Tries that are left, bought ones too, do not carry over into the next day.
    assign(lord.of(drill), { tries: daily(lord), bought: 0 });
    lord.push('DRILL_UPDATE_PUSH', stateOf(lord));
  },
};

const daily = (lord: Lord) => lord.tables.setting('drill_init', 'timeChallenge');

/** Who has ruled for a while has passed what opened some levels ago. */
const wonBefore = (lord: Lord): number[] =>
  lord.situation === 'new'
    ? []
    : stagesOf(lord).flatMap(({ row, id }, at) =>
        at === 0 || levelOf(lord, row.chapterid) < lord.record.lv - 20 ? id : [],
      );

/** The stages of a chapter, if the lord's level and the chapter before allow it. */
function openIn(lord: Lord, chapter: number): number[] {
  const { passed } = lord.of(drill);
  const stages = (of: number) => stagesOf(lord).flatMap(({ row, id }) => (row.chapterid === of ? id : []));
  // The chapter before must be passed completely. For the first chapter that list is empty, and
  // `every` is true of an empty list, so the level alone decides. This needs chapter ids that
  // follow each other without gaps.
  if (levelOf(lord, chapter) > lord.record.lv || !stages(chapter - 1).every((id) => passed.has(id))) return [];
  return stages(chapter);
}

function stateOf(lord: Lord): Pick<DrillUpdate, 'cbm' | 'pis' | 'rts' | 'pts'> {
  const { passed, tries, bought } = lord.of(drill);
  // Closed chapters are in the list too, with no stages.
  const chapters = lord.tables.rows('drill_chapter').map(({ id }) => [String(id), openIn(lord, id)]);
  return { cbm: Object.fromEntries(chapters), pis: [...passed], rts: tries, pts: bought };
}
