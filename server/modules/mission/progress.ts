import { type GoalName, Mode } from '#resource/tables/src/ids/goals.ts';
import type { Lord } from '../../core/Lord.ts';

const goalNames = new Map<number, GoalName>(Object.entries(Mode).map(([name, mode]) => [mode, name as GoalName]));

/** A row with a goal, as `Mode` counts it. */
interface Target {
  /** The building, post, level … that it is about. */
  readonly goal?: string | number | undefined;
  readonly num?: string | number | undefined;
}

/** How far the lord is with a task or a target, up to what it needs. With a `day`, only that day's deeds count. */
export function progressOf(
  lord: Lord,
  mode: string | number,
  { goal: about = 0, num = 0 }: Target,
  day?: number,
): number {
  const name = goalNames.get(Number(mode));
  const goal = name && lord.realm.goalOf(name);
  if (!goal) throw new Error(`No module answers for the goals of mode ${mode}`);
  const done = goal === 'counted' ? lord.deeds.count(name, Number(about), day) : goal(lord, Number(about));
  return Math.min(Number(num), done);
}

/** Remembers what the client was told of records, so that each is told again only when it has changed. */
export class Known {
  readonly #told = new Map<number | string, string>();

  has(key: number | string): boolean {
    return this.#told.has(key);
  }

  /** Whether it was news. From now on it is not. */
  tell(key: number | string, record: unknown): boolean {
    const written = JSON.stringify(record);
    const isNews = this.#told.get(key) !== written;
    this.#told.set(key, written);
    return isNews;
  }
}
