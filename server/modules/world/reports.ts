import type { Reward } from '#framework/net/Messages.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Army, Outcome } from '../fight/battle/Army.ts';

/** What has happened to a lord in the world. */
export interface WorldReport {
  readonly kind: 'attack' | 'defence' | 'gathering' | 'scouting';
  /** Where, as it was then. */
  readonly dot: DotRecord;
  /** The other side: whom he fought, or whom his scout saw. */
  readonly foe?: Army | undefined;
  /** One after the other. In a defence he is their `defender`. */
  readonly battles?: readonly Outcome[];
  readonly gained?: readonly Reward[];
  readonly lost?: readonly Reward[];
}

/** Who keeps reports: it gives the id of the one that it has made. The mail puts itself in. */
export const reportKeeper: { file?: (lord: Lord, report: WorldReport) => number } = {};

/** Every end of a march, and every scout, comes through here. */
export const fileReport = (lord: Lord, report: WorldReport): number | undefined => reportKeeper.file?.(lord, report);
