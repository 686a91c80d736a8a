/*
 * Moves a lord's wounded troops from their beds through a paid treatment back into his army. A
 * request takes them out of `wounded` into the single `treatment`, `settle` passes them on to
 * `healed` when the time is up, and a further request hands them over. Paying for the time as well
 * skips the two middle steps. Battle losses come in through `admitWounded`, while `releaseThird`
 * lets some out without treatment. Nearly every answer and push carries the infirmary's whole
 * record, built by `told`.
 */
import type { CityUpdate } from '#modules/build/build/messages.ts';
import type { Infirmary } from '#modules/build/hospital/messages.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import { Offices } from '#resource/tables/src/ids/offices.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { priceOfTime, takeSpeedUps } from '../../core/speedUp.ts';
import { type Amount, pairs, sumOf } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';
import { officeBonus } from '../city/offices.ts';
import { type Building, city, reformOf } from './city.ts';
import { costOfTroops } from './troops.ts';

interface Patients {
  /** Counts by kind of troops: who lies there, and who is well again. */
  readonly wounded: Map<number, number>;
  /**
   * Treated troops waiting to be fetched. They no longer count as wounded, so they take up no bed
   * in `admitWounded`.
   */
  healed: readonly Amount[];
  /** Who is being treated, for how many seconds, until when. */
  treatment: { readonly of: readonly Amount[]; readonly seconds: number; until: number } | undefined;
}

const { infantry, cavalry, archers, strategists } = Resources;
/** The barracks whose prices hold for a kind of troops. */
const barracksOf: Readonly<Record<number, number>> = {
  [infantry]: Buildings.barracks,
  [cavalry]: Buildings.stables,
  [archers]: Buildings.archeryRange,
  [strategists]: Buildings.strategyHall,
};

export const hospital: GameModule<Patients> = {
  state({ situation }) {
    // The count holds for each of the four kinds, so a `poor` lord starts with 4800 wounded in
    // all.
    const count = { new: 0, mid: 300, poor: 1200, rich: 5000 }[situation];
    return {
      wounded: new Map([infantry, cavalry, archers, strategists].map((kind) => [kind, count])),
      healed: [],
      treatment: undefined,
    };
  },

  goals: { heal: 'counted' },

  ends: (lord) => [lord.of(hospital).treatment?.until ?? 0],

  /** Who is well again waits to be fetched. */
  settle(lord) {
    const state = lord.of(hospital);
    if (!state.treatment || state.treatment.until > lord.now) return;
    // Added to those still waiting, because a new treatment may begin before the last one's troops
    // have been fetched.
    state.healed = sumOf([...state.healed, ...state.treatment.of]);
    state.treatment = undefined;
  },

  requests: handlers({
    BUILD_HEAL_REQ(lord, { hos, costType }) {
      const state = lord.of(hospital);
      const chosen = pairs(hos);
      if (state.treatment) refuse(Reason.underWork);
      if (chosen.length === 0) refuse(Reason.unknown);
      for (const [kind, count] of chosen) {
        checkCount(count);
        if (count > (state.wounded.get(kind) ?? 0)) refuse(Reason.troops);
      }
      // The time depends on the total number only, not on the kinds. This also refuses a lord
      // without an infirmary, before he has paid.
      const seconds = treatmentTime(
        lord,
        chosen.reduce((sum, [, count]) => sum + count, 0),
      );
      lord.pay([
        ...sumOf(chosen.flatMap((patients) => costOf(lord, patients))),
        ...(costType === 2 ? priceOfTime(lord, seconds) : []),
      ]);
      for (const [kind, count] of chosen) state.wounded.set(kind, (state.wounded.get(kind) ?? 0) - count);
      for (const [, count] of chosen) lord.did('heal', count);
      // With `costType` 2 the time has been paid for above, so the troops join him at once and
      // `treatment` stays empty.
      if (costType === 2) lord.gain(chosen);
      else state.treatment = { of: chosen, seconds, until: lord.now + seconds };
      return { ...told(lord), hoss: costType };
    },

    BUILD_HEALFINISH_REQ(lord) {
      const { treatment, healed } = lord.of(hospital);
      // Changes nothing: `settle` has already moved the troops, and this only tells the page so.
      // It is refused while a treatment still runs.
      if (treatment || healed.length === 0) refuse(Reason.tooEarly);
      return told(lord);
    },

    BUILD_HEALSPEED_REQ(lord, { t, itemId, num }) {
      const treatment = lord.of(hospital).treatment ?? refuse(Reason.alreadyDone);
      if (t === 1) lord.pay(priceOfTime(lord, treatment.until - lord.now));
      // Paying takes off the full length, which is never less than what is left. A treatment of
      // 600 seconds due at 1600 and paid off at 1200 gets 1000 as its end, which has passed.
      treatment.until -=
        t === 1 ? treatment.seconds : takeSpeedUps(lord, ItemEffect.speedUpHeal, { itemId, num }, t === 3);
      // Settles at once, so that a treatment which has just ended shows as healed in this very
      // answer.
      hospital.settle?.(lord);
      return told(lord);
    },

    BUILD_GETHEAL_REQ(lord) {
      const state = lord.of(hospital);
      if (state.healed.length === 0) refuse(Reason.alreadyClaimed);
      const out = lord.gain(state.healed);
      state.healed = [];
      return { ...told(lord), hosc: out.reduce((sum, { v }) => sum + v, 0) };
    },
  }),
};

/** Takes in the losses of a battle, as far as there are beds. All others are lost for good. */
export function admitWounded(lord: Lord, losses: readonly Amount[]): void {
  // Without an infirmary nobody is admitted, and nothing is pushed.
  const building = lord.of(city).buildings.get(Buildings.infirmary);
  if (!building || losses.every(([, count]) => count === 0)) return;
  const { wounded } = lord.of(hospital);
  const more = bonus(lord, Effects.infirmaryRoom) + reformOf(lord, building).bonuses[1];
  let free = Math.floor(lord.tables.number('build_data', building.lv, 'hospital') * (1 + more));
  // Only those still lying there fill beds. The result can drop below zero when more lie there
  // than there is room for, which is why `admitted` is kept from going negative.
  for (const count of wounded.values()) free -= count;
  for (const [kind, count] of losses) {
    // Beds go in the order of the losses. With 100 free and losses of 80 and 50, the first kind
    // gets 80 beds and the second 20; the other 30 are lost.
    const admitted = Math.max(0, Math.min(count, free));
    wounded.set(kind, (wounded.get(kind) ?? 0) + admitted);
    free -= admitted;
  }
  lord.push('BUILD_PUSH', told(lord));
}

/** Takes a third of the wounded out, without a treatment. */
export function releaseThird(lord: Lord): Amount[] {
  const { wounded } = lord.of(hospital);
  // At least one kind needs three wounded, or every third would round down to nothing.
  if (![...wounded.values()].some((count) => count >= 3)) refuse(Reason.fewWounded);
  // Rounded down for each kind: of 10 wounded 3 leave and 7 stay. They are only returned here, so
  // giving them to the lord is up to the caller.
  const well = [...wounded].map(([kind, count]): Amount => [kind, Math.floor(count / 3)]);
  for (const [kind, count] of well) wounded.set(kind, (wounded.get(kind) ?? 0) - count);
  lord.push('BUILD_PUSH', told(lord));
  return well;
}

const infirmaryOf = (lord: Lord): Building =>
  lord.of(city).buildings.get(Buildings.infirmary) ?? refuse(Reason.notOpen);
const told = (lord: Lord): CityUpdate => ({ bv: { ...infirmaryOf(lord), ...infirmaryRecord(lord) } });

/**
 * The price is a share of what training the same troops costs in their own barracks. It is rounded
 * up twice: 101 at a share of 0.5 gives 51, and a saving of 0.1 then makes 46 of 45.9.
 */
function costOf(lord: Lord, [kind, count]: Amount): Amount[] {
  const share = lord.tables.setting('build_init', 'cureRatio');
  const saved = 1 - bonus(lord, Effects.healCost);
  return costOfTroops(lord, barracksOf[kind] ?? refuse(Reason.unknown), count).map(([id, amount]) => [
    id,
    Math.ceil(Math.ceil(amount * share) * saved),
  ]);
}

function treatmentTime(lord: Lord, count: number): number {
  const building = infirmaryOf(lord);
  const faster =
    1 +
    lord.tables.number('build_data', building.lv, 'trainspeed') +
    reformOf(lord, building).bonuses[0] +
    bonus(lord, Effects.healSpeed);
  // Troops healed in a minute, 50 if the setting is zero. Speed bonuses add up before they
  // multiply: 0.2 in all makes 60 a minute, so 300 wounded take 300 seconds, or 270 with a time
  // bonus of 0.1. However large the bonuses, at least one second remains.
  const speed = (lord.tables.setting('build_init', 'cureSpeed') || 50) * faster;
  return Math.max(
    1,
    Math.ceil((60 / speed) * count * (1 - bonus(lord, Effects.healTime) - officeBonus(lord, Offices.healing))),
  );
}

/**
 * Writes amounts as `kind:count` pairs joined by semicolons, such as `1:20;2:5`.
 */
const written = (amounts: readonly Amount[]): string => amounts.map((pair) => pair.join(':')).join(';');

/**
 * `ht` is the full length of the treatment and `hft` what is left of it; both are 0 when none
 * runs.
 */
export function infirmaryRecord(lord: Lord): Infirmary {
  const { wounded, healed, treatment } = lord.of(hospital);
  const lying = (kind: number) => wounded.get(kind) ?? 0;
  return {
    hi: lying(infantry),
    hc: lying(cavalry),
    har: lying(archers),
    had: lying(strategists),
    hh: treatment ? 1 : 0,
    ht: treatment?.seconds ?? 0,
    hft: treatment ? Math.max(0, treatment.until - lord.now) : 0,
    hos: written(treatment?.of ?? []),
    hosed: written(healed),
  };
}
