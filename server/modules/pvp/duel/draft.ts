import { HeroKind } from '#framework/ids/HeroKind.ts';
import { HeroPosType } from '#modules/pvp/duel/KingBattleConst.ts';
import { type Chance, oneOf, sample } from '../../../core/drops.ts';
import type { Tables } from '../../../core/Tables.ts';
import type { Person } from '../../chat/people.ts';

interface Pick {
  /** The lord himself; otherwise his rival. */
  readonly isLords: boolean;
  readonly hero: number;
}

const poolSize = 8;
const ofRow = 3;
const heroesOfBoth = 12;
/** Milliseconds that the formation screen leaves; until it opens both look at what they have drawn. */
const timeToArrange = 10_000;

/** Two lords pick heroes from common pools, in turns. */
export class Draft {
  readonly picks: Pick[] = [];
  /** The lord's heroes in their order, once he has sent it. */
  lineUp: string | undefined;
  private readonly fronts: readonly number[];
  private readonly backs: readonly number[];
  private readonly lordBegins: boolean;

  constructor(
    tables: Tables,
    readonly rival: Person,
    private readonly chance: Chance,
  ) {
    const isFront = ({ kind }: Record<string, unknown>) => kind === HeroKind.Infantry || kind === HeroKind.Sowar;
    const heroes = tables.rows('hero_info').filter(({ show }) => show === 1);
    const pool = (rows: readonly Record<string, unknown>[]) =>
      sample(
        rows.map(({ id }) => Number(id)),
        poolSize,
        chance,
      );
    this.fronts = pool(heroes.filter(isFront));
    this.backs = pool(heroes.filter((hero) => !isFront(hero)));
    this.lordBegins = chance() < 0.5;
  }

  get isOver(): boolean {
    return this.picks.length === heroesOfBoth;
  }

  get isLordsTurn(): boolean {
    return !this.isOver && (this.picks.length % 2 === 0) === this.lordBegins;
  }

  heroesOf = (isLords: boolean): number[] =>
    this.picks.filter((pick) => pick.isLords === isLords).map(({ hero }) => hero);

  /** Whom he whose turn it is may pick. */
  get free(): number[] {
    const own = this.heroesOf(this.isLordsTurn);
    const taken = new Set(this.picks.map(({ hero }) => hero));
    const isFull = (pool: readonly number[]) => own.filter((hero) => pool.includes(hero)).length >= ofRow;
    const open = [this.fronts, this.backs].filter((pool) => !isFull(pool));
    return open.flat().filter((hero) => !taken.has(hero));
  }

  pick(hero = oneOf(this.free, this.chance) ?? 0): void {
    this.picks.push({ isLords: this.isLordsTurn, hero });
  }

  /** Heroes of the front pool first. */
  ordered(isLords: boolean): number[] {
    const heroes = this.heroesOf(isLords);
    return [this.fronts, this.backs].flatMap((pool) => heroes.filter((hero) => pool.includes(hero)));
  }

  told(lord: number, ht: number, at: number) {
    const player = (aid: number, isLords: boolean) => {
      const hid = this.heroesOf(isLords);
      const countOf = (pool: readonly number[]) => hid.filter((hero) => pool.includes(hero)).length;
      return { aid, hid, fn: countOf(this.fronts), bn: countOf(this.backs) };
    };
    const { fronts, backs, isLordsTurn, isOver, rival } = this;
    return {
      fronts: [...fronts],
      backs: [...backs],
      choice: Number(isLordsTurn),
      end: Number(isOver),
      players: [player(lord, true), player(rival.id, false)],
      ...(isOver ? { at, ht: at - timeToArrange } : { ht }),
    };
  }

  isPoolOf = (side: HeroPosType, hero: number): boolean =>
    (side === HeroPosType.FRONT ? this.fronts : this.backs).includes(hero);
}
