import { assign } from '#engine/assign.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { ReportMsg } from '../../records/ReportMsg.ts';
import { RpTargetType } from '../../records/RpTargetType.ts';
import type { CrossType } from '../MailConst.ts';

/** Reports that a mode keeps itself: they are in no mailbox. Everything here has a usual answer. */
export interface ReportKind {
  /** Shares it. The module says by itself that it was shared, once the server has agreed. */
  share?(report: ReportMsg, channel: 1 | 2, uid: number | string | undefined): unknown;
  /** Only who has fought may share it. */
  readonly isOfFighters?: true;
  /** Its target can be found on the map. */
  readonly isOnMap?: true;

  /** Markup. */
  title?(report: ReportMsg): string;
  /** Also monsters go by the name and the level that the report gives them. */
  readonly namesMonsters?: true;
  /** Its lords fight far from their cities. */
  readonly hidesProsperity?: true;
  /** The battle of a team: each fight has its winner, and brings nothing by itself. */
  readonly isOfTeam?: true;

  /** Fetches a fight and plays it. */
  replay?(fight: number | string, fromShare: boolean): unknown;
  /** Its fights lie on a server that all share. */
  readonly cross?: CrossType;
  /** From whose side a replay is seen; without it from the player's. */
  readonly seenBy?: 'attacker' | 'defender';
  /** After a replay that was not opened from a share. */
  replayed?(): void;
  /** Shows the result again: after the replay of a fight that came with its report, or on the way back from the report. */
  showResult?(battleType: number): void;
  backToResult?(): void;
}

const kinds: Partial<Record<RpTargetType, ReportKind>> = {};

/** A mode brings its own, in a file `reportKind.ts`. */
export const addReportKinds = (added: typeof kinds): void => void assign(kinds, added);

/** Nothing for reports of the mailbox. From `ARENA` on each kind is kept by its mode. */
export function reportKindOf(kind: RpTargetType | undefined): ReportKind | undefined {
  if (!kind) return undefined;
  return kinds[kind] ?? (kind < RpTargetType.ARENA ? undefined : reportMissing(`reports of kind ${kind}`));
}
