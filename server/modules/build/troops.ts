import { Effects, troopEffect } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { TroopKind } from '#resource/tables/src/ids/kinds.ts';
import { Offices } from '#resource/tables/src/ids/offices.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';
import { officeBonus } from '../city/offices.ts';
import { type Building, reformOf } from './city.ts';

/** What each barracks trains, by its building. */
const kinds: Readonly<
  Record<number, { troops: number; kind: number; effect: number; office: number; cost: Setting<'build_init'> }>
> = {
  [Buildings.barracks]: {
    troops: Resources.infantry,
    kind: TroopKind.infantry,
    effect: troopEffect.infantry,
    office: Offices.infantry,
    cost: 'infantryCost',
  },
  [Buildings.stables]: {
    troops: Resources.cavalry,
    kind: TroopKind.cavalry,
    effect: troopEffect.cavalry,
    office: Offices.cavalry,
    cost: 'cavalryCost',
  },
  [Buildings.archeryRange]: {
    troops: Resources.archers,
    kind: TroopKind.archers,
    effect: troopEffect.archers,
    office: Offices.archers,
    cost: 'archerCost',
  },
  [Buildings.strategyHall]: {
    troops: Resources.strategists,
    kind: TroopKind.strategists,
    effect: troopEffect.strategists,
    office: Offices.strategists,
    cost: 'adviserCost',
  },
};

export const isBarracks = (building: number): boolean => building in kinds;

export const troopsOf = ({ tid }: Building): number => kinds[tid]?.troops ?? 0;
export const troopKindOf = ({ tid }: Building): number => kinds[tid]?.kind ?? 0;

/** Refuses more than a barracks can train at once, or hold. */
export function checkTraining(lord: Lord, building: Building, count: number): void {
  const { tables } = lord;
  checkCount(count);
  const effect = kinds[building.tid]?.effect;
  const most = Math.floor(
    tables.number('build_data', building.lv, 'trainlimit') * (1 + bonus(lord, Effects.trainBatch, effect)),
  );
  if (count > most) refuse(Reason.barracksFull);
  const room = tables.number('build_data', building.lv, 'barracks') * (1 + reformOf(lord, building).bonuses[1]);
  if (lord.count(troopsOf(building)) >= room) refuse(Reason.barracksFull);
}

export function costOfTroops(lord: Lord, building: number, count: number): Amount[] {
  const { cost, effect } = kinds[building] ?? {};
  const price = cost ? lord.tables.pairs('build_init', cost, 'value') : [];
  return price.map(([id, amount]) => [id, Math.ceil(amount * count * (1 + bonus(lord, Effects.trainCost, effect)))]);
}

/** Seconds. */
export function trainingTime(lord: Lord, building: Building, count: number): number {
  const { tables } = lord;
  const faster =
    1 +
    tables.number('build_data', building.lv, 'trainspeed') +
    bonus(lord, Effects.trainSpeed, kinds[building.tid]?.effect) +
    officeBonus(lord, kinds[building.tid]?.office ?? 0) +
    reformOf(lord, building).bonuses[0];
  return Math.ceil((60 / ((tables.setting('build_init', 'baseSpeed') || 50) * faster)) * count);
}
