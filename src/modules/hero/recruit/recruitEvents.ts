import type { Pair } from '#common/cells/pairs.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityConfig } from '#modules/activity/activity/ActivityConfig.ts';

/** The record of a limited recruit event. */
interface RecruitEvent {
  readonly id: number;
  /** 1: it runs. */
  readonly actState: number;
  /** Version of its settings. */
  readonly parVer: number;
  /** Price of one draw, and of ten. */
  readonly cost: readonly Pair[];
  /** The first is the bonus of a draw. */
  readonly drop: readonly Pair[];
  readonly count: number;
  readonly freeCount: number;
  /** Heroes whom the tavern does not offer meanwhile. */
  readonly banHero?: readonly number[];
}

const eventModules = [
  ControllerConst.TimeLimitRec,
  ControllerConst.TimeLimitRec2,
  ControllerConst.TimeLimitRec3,
] as const;
export type EventModule = (typeof eventModules)[number];

export const eventOf = (module: EventModule): RecruitEvent | undefined => modelOf(module)?.actData;

export const heldBackHeroes = (): number[] =>
  eventModules
    .map(eventOf)
    .flatMap((event) => (event?.actState === ActState.running && event.banHero) || [])
    .map(Number);

interface Featured {
  readonly id: number;
  /** Absent: that of its row in the pool. */
  readonly chance: number | undefined;
}

/** The hero and the relic that the third event features while it runs. */
export function featured(): Partial<Record<'hero' | 'artifact', Featured>> {
  const event = eventOf(ControllerConst.TimeLimitRec3);
  const row =
    event?.actState === ActState.running &&
    ActivityConfig.getTimeLimt3Conf(ActivityIds.TIMELIMIT_RECRUIT3, event.parVer);
  const read = ([id, , chance]: readonly string[]) => ({ id: Number(id), chance: chance ? Number(chance) : undefined });
  return row ? { hero: read(row.hero), artifact: read(row.artifact) } : {};
}
