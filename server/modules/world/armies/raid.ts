import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { endBuff } from '../../avatar/buff.ts';
import { takeCaptive } from '../../city/capture.ts';
import type { Place } from '../land/Place.ts';
import { armyOf } from '../neighbours.ts';
import { dotOf, tellPlace } from '../places.ts';
import { fileReport, unprotectedGoods } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import { type Errand, loadOf } from './Errand.ts';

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
    const { dot, neighbour } = target;
    if (neighbour) {
      const foe = armyOf(lord, neighbour);
      const battle = army.attack(foe);
      const share = (id: number) =>
        Math.floor(Math.min(loadOf(army, id) / loot.length, unprotectedGoods(neighbour.level)));
      const gained = battle.won ? loot.map((k) => ({ k, v: share(k) })) : [];
      army.spoils.push(...gained.map(({ k, v }) => [k, v] as const));
      army.marchShown.showFight(dot);
      const before = dot.pro ?? 0;
      if (battle.won) {
        lord.did('plunder');
        lord.did(
          'plundered',
          gained.reduce((sum, { v }) => sum + v, 0),
        );
        dot.pro = Math.floor(before * 0.6);
        tellPlace(lord, target);
      }
      fileReport(lord, {
        kind: 'attack',
        dot: { ...dot },
        foe,
        battles: [battle],
        captive: battle.won ? takeCaptive(lord, neighbour, foe) : undefined,
        gained,
        burnt: before - (dot.pro ?? 0),
      });
    }
    army.goHome();
  },
};
