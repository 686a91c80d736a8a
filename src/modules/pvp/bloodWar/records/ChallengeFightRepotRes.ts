import { mergeRecord } from '#common/records/mergeRecord.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ArenaFighterVo } from '../../arena/records/ArenaFighterVo.ts';
import { DuelledReport } from '../../arena/records/DuelledReport.ts';
import type { ChallengeReportRecord } from '../messages.ts';

/** One fight of the blood war. The enemies are always monsters. */
export class ChallengeFightRepotRes extends DuelledReport {
  win: number | undefined;
  ot = 0;
  rid = 0;
  read: number | undefined;
  star = 0;
  itl = 0;
  cid = 0;
  order = 0;
  ob: readonly Reward[] = [];
  af: readonly ArenaFighterVo[] = [];
  df: readonly ArenaFighterVo[] = [];
  avo: ChallengeReportRecord['avo'];
  gid: number | undefined;
  mid: number | undefined;

  constructor(record: ChallengeReportRecord) {
    super();
    this.update(record);
  }

  protected get own() {
    return this.af;
  }

  /** Line-ups are replaced even by none. */
  update({ af = [], df = [], avo, gid, mid, ...plain }: ChallengeReportRecord): void {
    const { win, ot, rid, read, star, itl, cid, order, ob } = plain;
    mergeRecord<ChallengeFightRepotRes>(this, { win, ot, rid, read, star, itl, cid, order, ob });
    mergeRecord<ChallengeFightRepotRes>(this, { avo, gid: gid || undefined, mid: mid || undefined });
    this.af = af.map((fighter) => new ArenaFighterVo(fighter));
    this.df = df.map((fighter) => new ArenaFighterVo(fighter, true));
  }

  getIsNpc = (): boolean => true;
}
