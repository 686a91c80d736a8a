import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { drawDrop } from '../../../core/drops.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { sumOf } from '../../../core/Tables.ts';
import { findsOf } from '../../activity/events.ts';
import type { Outcome } from '../../fight/battle/Army.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { driveAway } from '../places.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';

/** Against rebels, once or ten times in a row. Each level has to be beaten before the next. */
export const hunt: Errand = {
  target: ViewDotType.rebel,
  table: 'world_rebel',
  cost: 'singleMonsterCost',
  isRepeatable: true,

  check(lord, { dot }) {
    if (lord.tables.number('world_rebel', dot.tid ?? 0, 'level') > worldOf(lord).beaten + 1) refuse(Reason.notReached);
  },

  arrive(army) {
    const { lord, target, order } = army;
    const world = worldOf(lord);
    const { x, y, tid = 0 } = target.dot;
    const column = (name: string) => lord.tables.number('world_rebel', tid, name);
    const loot = (drop: string) => army.spoils.push(...drawDrop(lord.tables, column(drop), lord.realm.chance));
    const foe = monsterArmy(lord.tables, column('group'));
    const times = order.kn ?? 1;

    const battles: Outcome[] = [];
    while (battles.length < times && battles.at(-1)?.won !== false) battles.push(army.attack(foe));
    const victories = battles.filter(({ won }) => won).length;
    for (let left = victories; left > 0; left--) {
      loot('dropid');
      army.spoils.push(...findsOf(lord));
    }
    if (world.isWatching) lord.push('WORLD_FIGHT_PUSH', { x, y, uuid: army.march.id });

    if (victories > 0) {
      if (!world.firstKills.includes(tid)) {
        world.firstKills.push(tid);
        loot('firstreward');
      }
      world.beaten = Math.max(world.beaten, column('level'));
      lord.did('rebels', victories, column('level'));
      driveAway(lord, target);
      lord.push('MAX_REBELLV_PUSH', { ml: world.beaten, ifks: world.firstKills });
    }
    // A defeat ends the row, and the orders for its other fights were not used.
    if (battles.length < times) lord.gain(lord.tables.pairs('world_init', hunt.cost, 'value'), times - battles.length);
    const gained = sumOf(army.spoils).map(([k, v]) => ({ k, v }));
    fileReport(lord, { kind: 'attack', dot: target.dot, foe, battles, gained });
    army.goHome();
  },
};
