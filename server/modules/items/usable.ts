import { SystemId } from '#framework/ids/SystemId.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { effectsOf } from '../avatar/buff.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { city, levelOf } from '../build/city.ts';
import { isBarracks } from '../build/troops.ts';

const isOpen = (system: number) => (lord: Lord) => lord.record.lv >= levelToOpen(lord, system);
const has = (building: number) => (lord: Lord) => levelOf(lord, building) > 0;
const canMarch = isOpen(SystemId.world);

/** From when on an effect helps a lord; those that always do are left out. */
const helps: Readonly<Record<number, (lord: Lord) => boolean>> = {
  [Effects.silverOutput]: has(Buildings.silverMine),
  [Effects.woodOutput]: has(Buildings.lumberYard),
  [Effects.stoneOutput]: has(Buildings.quarry),
  [Effects.ironOutput]: has(Buildings.ironMine),
  [Effects.grainOutput]: has(Buildings.farm),
  [Effects.trainSpeed]: (lord) => [...lord.of(city).buildings.values()].some(({ tid }) => isBarracks(tid)),
  [Effects.marchSpeed]: canMarch,
  [Effects.gatherSpeed]: canMarch,
  [Effects.gatherSpeedOfAll]: canMarch,
  [Effects.allianceMineSpeed]: canMarch,
  [Effects.load]: canMarch,
  [Effects.marchGrain]: canMarch,
};
const canFight = isOpen(SystemId.arena);

/** Whether an item is of any use to him yet. */
export function isUsable(lord: Lord, item: number): boolean {
  if (item === Items.arenaPass) return canFight(lord);
  const buff = lord.tables.number('item_base', item, 'buffid');
  return !buff || effectsOf(lord.tables, buff).some(([effect]) => helps[effect]?.(lord) ?? true);
}

export function checkUsable(lord: Lord, item: number): void {
  if (!isUsable(lord, item)) refuse(Reason.notOpen);
}
