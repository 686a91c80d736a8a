import type { Point } from '#framework/kit/MathUtils.ts';
import { FightInfluence } from '../FightConst.ts';
import { distance, pointAt } from './geometry.ts';
import type { Seat } from './slots.ts';

/** What the rules of walking need to know of a unit. */
export interface Walker extends Seat, Point {
  readonly alive: boolean;
  readonly atkRange: number;
}

/** The distance that units keep from each other. */
export const elbowRoom = 70;

type Angles = readonly [left: number, right: number];
const ahead: Angles = [135, 315];
const ofTwo: readonly [Angles, Angles] = [
  [170, 280],
  [100, 350],
];
const ofThree: readonly Angles[] = [[-154, 247], ahead, [67, 26]];

/** Who fights whom round a unit of the front row, so that several attackers spread out round one target. */
export class FightRelate {
  readonly hero: Walker;
  readonly tarHero: Walker;
  /** The front row's friends with the same target, the hero among them, by position. */
  readonly teamHero: readonly Walker[];
  /** The front row's enemies whose target is the hero. */
  readonly atkMeList: readonly Walker[];

  constructor(hero: Walker, tarHero: Walker, teamHero: readonly Walker[], atkMeList: readonly Walker[]) {
    this.hero = hero;
    this.tarHero = tarHero;
    this.teamHero = teamHero;
    this.atkMeList = atkMeList;
  }

  getAtkMeNum(): number {
    return this.atkMeList.length;
  }

  getMyTeamNum(): number {
    return this.teamHero.length;
  }

  /** The point from which the hero strikes. */
  initTargetInfo(): Point {
    const { hero, tarHero, atkMeList } = this;
    const [left, right] = this.angles();
    const around = (this.getMyTeamNum() === 1 && this.getAtkMeNum() === 3 && atkMeList[1]) || tarHero;
    return this.getTargetPos(around, hero.influence === FightInfluence.LD ? left : right);
  }

  private angles(): Angles {
    const [team, attackers] = [this.getMyTeamNum(), this.getAtkMeNum()];
    const place = this.teamHero.indexOf(this.hero);
    if (team === 1 && attackers === 2) return ofTwo[this.tarHero === this.atkMeList[0] ? 1 : 0];
    if (team === 2 && attackers <= 2) return ofTwo[place] ?? ahead;
    if (team === 3 && attackers <= 1) return ofThree[place] ?? ahead;
    return ahead;
  }

  /** A hero who is within his range already does not step back to its edge. */
  getTargetPos(other: Walker, angle: number): Point {
    const { hero } = this;
    const far = distance(hero, other);
    return pointAt(other, angle, far < hero.atkRange ? Math.max(elbowRoom, far) : hero.atkRange);
  }
}
