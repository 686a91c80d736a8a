import { toNumbers } from '#common/cells/pairs.ts';
import { toHtmlStr } from '#common/text/templates.ts';
import { reached } from '../widgets/reached.ts';
import { GodsuitConfig } from './GodsuitConfig.ts';
import { godsuitPositions } from './GodsuitConst.ts';
import { GodsuitStock } from './GodsuitStock.ts';
import type { GodsuitChainRow } from './rows.ts';

/** Whether each position of a tier has a piece that counts for it. */
export type TierState = Readonly<Record<number, boolean>>;

interface SuitProgress {
  readonly id: number;
  readonly nowSuitData: TierState;
  /** Absent at the last tier. */
  readonly nextId?: number;
  readonly nextSuitData?: TierState;
}

/** What the worn pieces add up to: suits, and chains of stars. */
export class GodsuitSets extends GodsuitStock {
  private hasGrade = (position: number, grade: number): boolean => (this.wornAt(position)?.conf.grade ?? 0) >= grade;

  isFull = (grade: number, positions: string | number): TierState =>
    Object.fromEntries(toNumbers(positions).map((position) => [position, this.hasGrade(position, grade)]));

  /** The highest tier that is reached, or the first one, and the tier after it. */
  getNowSuitList(type: number): SuitProgress | undefined {
    const tiers = GodsuitConfig.getTypeList(type).map(({ id, num, grade, position }) => {
      const state = this.isFull(grade, position);
      return { id, state, isReached: Object.values(state).filter(Boolean).length >= num };
    });
    const at = Math.max(
      0,
      tiers.findLastIndex(({ isReached }) => isReached),
    );
    const [now, next] = [tiers[at], tiers[at + 1]];
    return now && { id: now.id, nowSuitData: now.state, ...(next && { nextId: next.id, nextSuitData: next.state }) };
  }

  // ---- chains of stars ----

  /** 1 as soon as a position is empty. */
  getMyWearMinGrade = (): number =>
    Math.min(...godsuitPositions.map((position) => this.wornAt(position)?.conf.grade ?? 1));

  /** Stars of the pieces of that grade or a higher one. */
  getMyStar = (grade: number): number =>
    this.worn.reduce((total, { conf, starLv }) => total + (conf.grade >= grade ? starLv : 0), 0);

  /** How many pieces of that grade or a higher one are worn; or markup with the names of all positions. */
  getMyWearStr(grade: number, isCounted: true): number;
  getMyWearStr(grade: number, isCounted?: false): string;
  getMyWearStr(grade: number, isCounted = false): number | string {
    if (isCounted) return godsuitPositions.filter((position) => this.hasGrade(position, grade)).length;
    return this.namePositions(this.isFull(grade, godsuitPositions.join()));
  }

  /** Markup: those that count are green. */
  namePositions = (state: TierState): string =>
    Object.entries(state)
      .map(([position, counts]) => `${toHtmlStr(GodsuitConfig.getPosName(Number(position)) ?? '', reached(counts))}`)
      .join(', ');

  /** The chain that is in force. */
  getStarItemColor(): GodsuitChainRow | undefined {
    const grade = this.getMyWearMinGrade();
    return GodsuitConfig.getChainsList(grade).findLast(
      (row) => row.star <= this.getMyStar(grade) && row.num <= this.getMyWearStr(row.grade, true),
    );
  }

  isMaxVo = ({ id }: GodsuitChainRow): boolean => this.getStarItemColor()?.id === id;
}
