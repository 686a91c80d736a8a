import { mergeRecord } from '#common/records/mergeRecord.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { BloodWarState, LineupRecord, Settlement, StageRecord } from '../messages.ts';
import { ChallengeFightRepotRes } from './ChallengeFightRepotRes.ts';

/** The stage at which a run stands. */
class ChapterInfoVo {
  readonly id: number;
  /** Line-ups by `FightKind`. */
  readonly osList: Readonly<Record<number, LineupRecord | undefined>>;
  readonly treasure: number;
  readonly boss: boolean;

  constructor({ id, osList, treasure = 0, boss }: StageRecord) {
    this.id = id;
    this.osList = osList;
    this.treasure = treasure;
    this.boss = !!boss;
  }
}

/** The player's blood war, as the server has told it piece by piece. */
export class BloodWarVo {
  lci = 1;
  /** Runs used today. */
  c = 0;
  /** Chapter of the run; 0 for none. */
  cp = 0;
  /** Stars of the run, and those that are left. */
  ms = 0;
  s = 0;
  /** Score of the run, and the one that counts for the ranking. */
  itl = 0;
  mitl = 0;
  /** How the last run ended, until the player has seen it. */
  close: Settlement | undefined;
  shop: readonly number[] = [];
  adda: readonly Reward[] = [];
  /** By chapter: the best stage that was cleared, and how many. */
  pass: Readonly<Record<number, number>> = {};
  mp: Readonly<Record<number, number>> = {};
  cinfo: ChapterInfoVo | undefined;
  /** In the order in which they came. */
  mrp: readonly ChallengeFightRepotRes[] = [];

  update({ lci, pass = [], mp = [], cinfo, reports = [], ob1, close, ...state }: BloodWarState): void {
    const { c, cp, ms, s, itl, mitl, shop, adda } = state;
    mergeRecord<BloodWarVo>(this, { lci: lci || undefined, c, cp, ms, s, itl, mitl, shop, adda });
    const byChapter = (list: readonly Reward[]) => Object.fromEntries(list.map(({ k, v }) => [k, v]));
    this.pass = { ...this.pass, ...byChapter(pass) };
    this.mp = { ...this.mp, ...byChapter(mp) };
    if (cinfo) this.cinfo = new ChapterInfoVo(cinfo);
    // The popup of the end lists the rewards of a whole run, too.
    if (close) this.close = { ...close, ob: [...close.ob, ...(ob1 ?? [])] };
    for (const record of reports) {
      const known = this.mrp.find(({ rid }) => rid === record.rid);
      if (known) known.update(record);
      else this.mrp = [...this.mrp, new ChallengeFightRepotRes(record)];
    }
  }
}
