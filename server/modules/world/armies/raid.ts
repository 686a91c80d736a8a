import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import type { Amount } from '../../../core/Tables.ts';
import { endBuff } from '../../avatar/buff.ts';
import { takeCaptive } from '../../city/capture.ts';
import type { Place } from '../land/Place.ts';
import { dotOf, tellPlace } from '../places.ts';
import { burn, despoil, garrisonOf, goodsIn } from '../recovery.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import { type Errand, loadOf } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import { mayLoseHero } from './fallen.ts';
import { after } from './troops.ts';

/** What raiders take. */
export const loot = [Resources.silver, Resources.wood, Resources.stone, Resources.iron, Resources.grain];

export const isAlly = (lord: Lord, { dot }: Place): boolean => !!dot.lid && dot.lid === worldOf(lord).alliance?.id;

export function checkNoAlly(lord: Lord, place: Place): void {
  if (isAlly(lord, place)) refuse(Reason.ally);
}

/** Who attacks gives up his peace shield. */
export function endShield(lord: Lord): void {
  endBuff(lord, Buffs.shield8Hours);
  tellPlace(lord, worldOf(lord).city);
}

/** Each resource gets an equal share of the load; what one of them doesn't need is left to the others. */
function plunder(army: FieldArmy): Amount[] {
  const goods = loot
    .map((id) => ({ id, load: loadOf(army, id), there: goodsIn(army.lord, army.target, id) }))
    .filter(({ load, there }) => load > 0 && there > 0)
    .sort((a, b) => a.there / a.load - b.there / b.load);
  let free = 1;
  const taken = goods.map(({ id, load, there }, at): Amount => {
    const count = Math.floor(Math.min((load * free) / (goods.length - at), there));
    free -= count / load;
    return [id, count];
  });
  return taken.filter(([, count]) => count > 0).sort(([a], [b]) => a - b);
}

/** One army or a rally against a neighbour's city. It ends the lord's own peace shield. */
export const raid: Errand = {
  target: ViewDotType.playerCity,
  cost: 'singleFightCost',
  sparesAllies: true,

  check(lord, target) {
    if (!target.neighbour) refuse(Reason.unknown);
    if (dotOf(lord, target).pt) refuse(Reason.shielded);
    checkNoAlly(lord, target);
  },

  sent: ({ lord }) => endShield(lord),

  arrive(army) {
    const { lord, target } = army;
    const { neighbour } = target;
    if (!neighbour) return army.comeTooLate();
    const foe = garrisonOf(lord, target, neighbour);
    const battle = army.attack(foe);
    const taken = battle.won ? plunder(army) : [];
    army.spoils.push(...taken);
    army.marchShown.showFight(target.dot);
    if (battle.won) {
      lord.did('plunder');
      lord.did(
        'plundered',
        taken.reduce((sum, [, count]) => sum + count, 0),
      );
    }
    despoil(lord, target, neighbour, after(foe, battle.defender), taken);
    const burnt = battle.won ? burn(lord, target, 0.6) : 0;
    fileReport(lord, {
      kind: 'attack',
      dot: dotOf(lord, target),
      foe,
      battles: [battle],
      captive: battle.won ? takeCaptive(lord, neighbour, foe) : undefined,
      gained: taken.map(([k, v]) => ({ k, v })),
      burnt,
    });
    if (!battle.won && army.order.warType !== CityWarType.Combin) mayLoseHero(army);
    army.goHome();
  },
};
