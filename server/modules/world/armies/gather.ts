import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { bonus } from '../../avatar/buff.ts';
import { vacate } from '../land/Place.ts';
import { tellPlace } from '../places.ts';
import { despoil, garrisonOf } from '../recovery.ts';
import { fileReport } from '../reports.ts';
import { companyAt } from './company.ts';
import { type Errand, loadOf } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import { Gathering } from './Gathering.ts';
import { checkNoAlly, endShield } from './raid.ts';

/** Takes a place of a resource site, by force if need be, and stays until it can carry no more. */
export const gather: Errand = {
  target: ViewDotType.mine,
  table: 'world_mine',
  cost: 'singleFightCost',
  sparesAllies: true,
  isFed: true,

  check(lord, target) {
    if (target.dot.ie) refuse(Reason.placeTaken);
    checkNoAlly(lord, target);
  },

  sent(army) {
    if (army.target.neighbour) endShield(army);
  },

  arrive(army) {
    if (army.target.dot.ie) army.comeTooLate();
    else if (drivesOff(army)) begin(army);
    else army.goHome();
  },
};

/** Fights whoever holds the target, if anybody does. */
export function drivesOff(army: FieldArmy): boolean {
  const { lord, target } = army;
  const { neighbour } = target;
  if (!neighbour) return true;
  const foe = garrisonOf(lord, target, neighbour);
  const { won, left, told } = army.assault(foe);
  despoil(lord, target, neighbour, left);
  fileReport(lord, { kind: 'attack', dot: { ...target.dot }, foe, ...told });
  return won;
}

/** Seconds at most. A main quest asks a new lord for his first load, and as long as that stands the campaign is closed. */
const firstLoad = 60;
const newUntil = 12;

function begin(army: FieldArmy): void {
  const { lord, target } = army;
  const [resource, crop] = (['type', 'crop'] as const).map((column) =>
    lord.tables.number('world_mine', target.dot.tid ?? 0, column),
  );
  const isFirst = lord.record.lv < newUntil && lord.deeds.count('gather', 0) === 0;
  const least = isFirst ? Math.ceil((loadOf(army, resource) * 3600) / firstLoad) : 0;
  const faster = () => bonus(lord, Effects.gatherSpeed, resource) + companyAt(lord, target).bonus;
  const speed = () => Math.max(least, Math.floor(crop * (1 + faster())));
  const gathering = new Gathering(army, resource, speed);

  vacate(target);
  assign(target.dot, { oid: lord.record.id, ie: 1 });
  tellPlace(lord, target);
  army.stayAs({
    state: TaskState.collection,
    told: () => gathering.record,
    leave() {
      vacate(target);
      tellPlace(lord, target);
      gathering.end();
    },
  });
}
