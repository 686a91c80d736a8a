import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';
import { levelOf } from './city.ts';

/** Refuses when something must come before a building's next level. */
export function checkConditions(lord: Lord, tid: number, level: number): void {
  const { tables, record } = lord;
  if (level > tables.number('build_base', tid, 'maxlv')) refuse(Reason.highestLevel);
  const behind = tables.text('build_base', tid, 'uplimit').split(';').filter(Boolean);
  if (behind.some((other) => levelOf(lord, Number(other)) < level)) refuse(Reason.palaceLevel);
  if (tid !== Buildings.palace) return;
  if (record.lv < tables.number('build_data', level, 'playlv')) refuse(Reason.lordLevel);
  const others = tables.pairs('build_data', level, 'buildlimit');
  if (others.some(([other, needed]) => levelOf(lord, other) < needed)) refuse(Reason.otherBuildingsFirst);
}

export function costOf({ tables }: Lord, tid: number, level: number): Amount[] {
  const of = (column: Column<'build_base'>) =>
    Math.ceil(tables.number('build_base', tid, column) * tables.number('build_data', level, 'reduce'));
  const costs: Amount[] = [
    [Resources.wood, of('re_wood')],
    [Resources.stone, of('re_stone')],
    [Resources.iron, of('re_iron')],
  ];
  return tid === Buildings.featherHall ? [...costs, ...tables.pairs('build_data', level, 'feathercost')] : costs;
}

/** Seconds. */
export const timeOf = (lord: Lord, tid: number, level: number): number =>
  Math.ceil(
    (lord.tables.number('build_time', level, `time${tid}`) * (1 - bonus(lord, Effects.buildTime))) /
      (1 + bonus(lord, Effects.buildSpeed)),
  );
