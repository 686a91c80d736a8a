import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../../core/Lord.ts';
import { once } from '../../../core/once.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import type { Amount } from '../../../core/Tables.ts';
import { endBuff, resumeBuff } from '../../avatar/buff.ts';
import { takeCaptive } from '../../city/capture.ts';
import type { Place } from '../land/Place.ts';
import { dotOf } from '../places.ts';
import { burn, despoil, garrisonOf, goodsIn } from '../recovery.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import { type Errand, loadOf } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';
import { loseHeroByChance } from './fallen.ts';

/** What raiders take. */
export const loot = [Resources.silver, Resources.wood, Resources.stone, Resources.iron, Resources.grain];

export const isAlly = (lord: Lord, { dot }: Place): boolean => !!dot.lid && dot.lid === worldOf(lord).alliance?.id;

export function checkNoAlly(lord: Lord, place: Place): void {
  if (isAlly(lord, place)) refuse(Reason.ally);
}

/** The end that a lord's last peace shield would have had, and the ids of the armies for which it is gone. */
const givenUp = once((_lord: Lord) => ({ until: 0, attackers: new Set<number>() }));

/** Who attacks gives up his peace shield. */
export function endShield({ lord, id }: FieldArmy): void {
  const until = endBuff(lord, Buffs.shield8Hours);
  if (until > 0) assign(givenUp(lord), { until, attackers: new Set() });
  givenUp(lord).attackers.add(id);
}

/** An army has attacked nobody: unless others have set out, the shield that was given up for it holds until its old end. */
export function renewShield({ lord, id }: FieldArmy): void {
  const { until, attackers } = givenUp(lord);
  if (!attackers.delete(id) || attackers.size > 0 || until <= lord.now) return;
  resumeBuff(lord, Buffs.shield8Hours, until);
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

  sent: endShield,

  arrive(army) {
    const { lord, target } = army;
    const { neighbour } = target;
    if (!neighbour) return army.comeTooLate();
    const foe = garrisonOf(lord, target, neighbour);
    const { won, left, met, told } = army.assault(foe);
    const taken = won ? plunder(army) : [];
    army.spoils.push(...taken);
    army.marchShown.showFight(target.dot);
    if (won) {
      lord.did('plunder');
      lord.did(
        'plundered',
        taken.reduce((sum, [, count]) => sum + count, 0),
      );
    }
    despoil(lord, target, neighbour, left, taken);
    const burnt = won ? burn(lord, target, 0.6) : 0;
    fileReport(lord, {
      kind: 'attack',
      dot: dotOf(lord, target),
      foe,
      ...told,
      captive: won && met ? takeCaptive(lord, neighbour, met) : undefined,
      gained: taken.map(([k, v]) => ({ k, v })),
      burnt,
    });
    if (!won && army.order.warType !== CityWarType.Combin) loseHeroByChance(army);
    army.goHome();
  },
};
