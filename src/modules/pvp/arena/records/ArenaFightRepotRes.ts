import { mergeRecord } from '#common/records/mergeRecord.ts';
import { ReportType } from '../ArenaConst.ts';
import type { ArenaReportRecord, ArenaSide } from '../messages.ts';
import { ArenaFighterVo } from './ArenaFighterVo.ts';
import { DuelledReport } from './DuelledReport.ts';

const fightersOf = (records: ArenaReportRecord['af'], areNpcs = false): ArenaFighterVo[] =>
  (records ?? []).map((record) => new ArenaFighterVo(record, areNpcs));

/** One fight for a place in the arena. */
export class ArenaFightRepotRes extends DuelledReport {
  /** 1: the attacker has won. */
  win = 0;
  /** 1: whoever the report belongs to has defended himself. */
  type = 0;
  npcId = 0;
  ot = 0;
  rid = '';
  read = 0;
  af: readonly ArenaFighterVo[] = [];
  df: readonly ArenaFighterVo[] = [];
  ainfo: ArenaSide | undefined;
  dinfo: ArenaSide | undefined;

  constructor(record: ArenaReportRecord) {
    super();
    this.update(record);
  }

  protected get own() {
    return this.af;
  }

  /** Line-ups are replaced even by none; a time or an id of nothing is no news. */
  update({ win, type, npcId, read, ot, rid, af, df, ainfo, dinfo }: ArenaReportRecord): void {
    mergeRecord<ArenaFightRepotRes>(this, { win, type, npcId, read, ainfo, dinfo });
    mergeRecord<ArenaFightRepotRes>(this, { ot: ot || undefined, rid: rid || undefined });
    this.af = fightersOf(af);
    this.df = fightersOf(df, this.getIsNpc());
  }

  getIsRead = (): boolean => this.read === 1;
  /** The attacker has won. */
  getIsWin = (): boolean => this.win === 1;
  getIsAtk = (): boolean => this.type !== 1;
  getIsNpc = (): boolean => this.npcId !== 0;
  /** Whether the owner of the report has won. */
  getIsVictory = (): boolean => this.getIsAtk() === this.getIsWin();

  /** By how many places the owner of the report has moved; below 0 he has climbed. */
  getRankChange(): number {
    const { ar = 0, br = 0 } = (this.getIsAtk() ? this.ainfo : this.dinfo) ?? {};
    return ar - br;
  }

  /** Text id of its title, which takes `getFill`. */
  getContent(list: ReportType): number {
    if (list !== ReportType.MYREPORT) return 10462;
    return this.getIsAtk() ? 10460 : 10461;
  }

  getFill(list: ReportType): (string | number)[] {
    const { ainfo, dinfo } = this;
    const sides = list !== ReportType.MYREPORT ? [ainfo, dinfo] : [this.getIsAtk() ? dinfo : ainfo];
    return sides.flatMap((side) => [side?.name ?? '', side?.level ?? 0]);
  }
}
