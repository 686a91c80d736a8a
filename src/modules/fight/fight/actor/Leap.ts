import { HeroKind } from '#framework/ids/HeroKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { AngerWorldConfig } from '../AngerWorldConfig.ts';
import { distance } from '../field/geometry.ts';
import type { FightHero } from './FightHero.ts';
import { HeroActState } from './Marcher.ts';

/** Pixels: how near the figure comes to its enemy, and how high it jumps there and back. */
const [gap, height] = [34, 26];
/** Battle time in which a figure is back that is struck in mid-leap. */
const fallTime = 150;

/** Whether the hero's great skill is a blow that he deals himself: a charge, a duel or an ambush. */
const leaps = ({ heroInfo: { angerWorldId, kind } }: FightHero): boolean =>
  AngerWorldConfig.getBase(angerWorldId)?.leaps === 1 && (kind === HeroKind.Infantry || kind === HeroKind.Sowar);

/** His leap at the nearest enemy whom his great skill strikes, if he is one who leaps. */
export function leapAt(hero: FightHero, targets: readonly FightHero[]): Leap | undefined {
  if (!leaps(hero)) return undefined;
  const enemies = targets.filter(({ influence }) => influence !== hero.influence);
  const [nearest] = enemies.sort((one, other) => distance(hero, one) - distance(hero, other));
  return nearest && new Leap(hero, nearest);
}

/** The way of a figure to the enemy and back while it strikes. Its unit stays where it is, with all that hangs on it. */
export class Leap {
  private readonly way: Point;
  /** The place beside the unit, and the height above it. */
  private aside: Point = { x: 0, y: 0 };
  private up = 0;
  /** Less than `fallTime` once the blow is over, or was cut short. */
  private timeToFall = fallTime;

  constructor(
    private readonly hero: FightHero,
    enemy: Point,
  ) {
    const share = Math.max(0, 1 - gap / distance(hero, enemy));
    this.way = { x: share * (enemy.x - hero.x), y: share * (enemy.y - hero.y) };
  }

  update(elapsed: number): void {
    const { hero, way, aside, up } = this;
    // His next blows are no leaps.
    const isOver = this.timeToFall < fallTime;
    if (!isOver && hero.alive && hero.actState === HeroActState.atking) {
      const turn = Math.PI * hero.mc.progress;
      // He stays with the enemy for half of the time.
      const share = Math.min(1, 1.4 * Math.sin(turn));
      this.stand({ x: share * way.x, y: share * way.y }, height * Math.sin(2 * turn) ** 2);
    } else if (this.timeToFall > 0) {
      const left = Math.max(0, 1 - elapsed / this.timeToFall);
      this.timeToFall -= elapsed;
      this.stand({ x: left * aside.x, y: left * aside.y }, left * up);
    }
  }

  end(): void {
    this.timeToFall = 0;
    this.stand({ x: 0, y: 0 }, 0);
  }

  private stand(aside: Point, up: number): void {
    this.aside = aside;
    this.up = up;
    this.hero.showAside(aside, up);
  }
}
