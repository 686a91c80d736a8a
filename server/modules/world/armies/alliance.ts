/*
 * Defines what armies do at forts, mines and other buildings of alliances: build, guard, tear down
 * or gather. The checks refuse an order before it is paid for, while `arrive` looks again at what
 * may have changed on the way. Whoever has work there is handed to `stayAtSite`, and remains until
 * that work ends or he is called home.
 */
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { bonus } from '../../avatar/buff.ts';
import { alliesAt, beset, stayAtSite } from '../../league/sites.ts';
import { keepWatch } from '../foes.ts';
import type { Place } from '../land/Place.ts';
import { worldOf } from '../surroundings.ts';
import type { Errand } from './Errand.ts';
import { Gathering } from './Gathering.ts';
import { drivesOff } from './gather.ts';
import { checkNoAlly, endShield } from './raid.ts';

/** Armies that go to the buildings of alliances. */

const { fort, bartizan, leagueMine, depot } = ViewDotType;

/**
 * Refuses a lord without an alliance, another alliance's building, and one in the wrong stage.
 * With `isComplete` true an unfinished building gives `stillBuilding`; with false a finished one
 * gives `builtAlready`.
 */
function checkOwn(lord: Lord, { dot }: Place, isComplete: boolean): void {
  const { alliance } = worldOf(lord);
  if (!alliance) refuse(Reason.noAlliance);
  if (dot.lid !== alliance?.id) refuse(Reason.unknown);
  if ((dot.cpl === 1) !== isComplete) refuse(isComplete ? Reason.stillBuilding : Reason.builtAlready);
}

function checkRoom(lord: Lord, place: Place): void {
  const room = lord.tables.setting('league_init', 'buildNum') + bonus(lord, Effects.allianceBuilders);
  // The limit itself is full: with room for 5, a fifth army may still go and a sixth is refused.
  if (alliesAt(lord, place).length >= room) refuse(Reason.placeTaken);
}

/** Helps to build until the work is done. */
export const build: Errand = {
  target: [fort, bartizan, leagueMine, depot],
  cost: 'singleFightCost',
  check(lord, place) {
    checkOwn(lord, place, false);
    checkRoom(lord, place);
  },
  // Others may have finished the work while this army marched; then it turns back with its price
  // refunded.
  arrive: (army) => (army.target.dot.cpl === 1 ? army.comeTooLate() : stayAtSite(army)),
};

/** Guards a fort until it is called home. */
export const guardFort: Errand = {
  target: fort,
  cost: 'singleFightCost',
  check(lord, place) {
    checkOwn(lord, place, true);
    checkRoom(lord, place);
  },
  arrive(army) {
    stayAtSite(army);
    keepWatch(army, () => beset(army.lord, army.target, army));
  },
};

/** Drives the guard from another alliance's fort, and tears at it until it falls or the army is called home. */
const strike = (cost: Errand['cost']): Errand => ({
  target: fort,
  table: 'league_fort',
  cost,
  sparesAllies: true,
  check: checkNoAlly,
  sent: endShield,

  arrive(army) {
    const { target } = army;
    if (target.neighbour) army.marchShown.showFight(target.dot);
    // A beaten army must leave before the next lines, which clear the defender and begin the
    // tearing down.
    if (!drivesOff(army)) return army.goHome();
    target.neighbour = undefined;
    stayAtSite(army);
  },
});
export const strikeFort = strike('singleFightCost');
export const strikeFortTogether = strike('encircleFightCost');

/** Gathers beside all others until it can carry no more. */
export const gatherTogether: Errand = {
  target: leagueMine,
  cost: 'singleFightCost',
  check: (lord, place) => checkOwn(lord, place, true),

  arrive(army) {
    const { lord, target } = army;
    const [resource, crop] = (['type', 'crop'] as const).map((column) =>
      lord.tables.number('league_mine', target.dot.tid ?? 0, column),
    );
    // Passed as a function, so that `renew` sees a changed bonus: a `crop` of 1000 yields 1000 an
    // hour, and 1200 once the bonus is 0.2.
    const gathering = new Gathering(army, resource, () => crop * (1 + bonus(lord, Effects.allianceMineSpeed)));
    stayAtSite(army, TaskState.collection, {
      gathered: () => gathering.gathered,
      told: () => gathering.record,
      left: () => gathering.end(),
    });
  },
};
