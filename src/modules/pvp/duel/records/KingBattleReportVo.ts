import { assign } from '#engine/assign.ts';
import { ArenaFighterVo } from '../../arena/records/ArenaFighterVo.ts';
import { DuelledReport } from '../../arena/records/DuelledReport.ts';
import type { DuelReportRecord, DuelSide } from '../messages.ts';
import { winRateText } from '../winRate.ts';

/** One lord of a duel. */
export class KingBattleAvatarVo {
  name = '';
  level = 1;
  icon = 0;
  wid = 0;
  vipLv = 0;
  win = 0;
  lose = 0;

  update(side: DuelSide): void {
    assign<KingBattleAvatarVo>(this, side);
  }

  getWinRate = (): string => winRateText(this.win, this.lose);
}

/** A king's duel. The lord whose report it is stands on the m side. */
export class KingBattleReportVo extends DuelledReport {
  win = 0;
  ot = 0;
  reportId = 0;
  mf: readonly ArenaFighterVo[] = [];
  df: readonly ArenaFighterVo[] = [];
  readonly mvo = new KingBattleAvatarVo();
  readonly dvo = new KingBattleAvatarVo();

  constructor(record: DuelReportRecord) {
    super();
    this.update(record);
  }

  protected get own() {
    return this.mf;
  }

  update({ win = 0, ot = 0, reportId, mf = [], df = [], mvo = {}, dvo = {} }: DuelReportRecord): void {
    this.win = win;
    this.ot = ot;
    this.reportId = reportId;
    this.mf = mf.map((fighter) => new ArenaFighterVo(fighter));
    this.df = df.map((fighter) => new ArenaFighterVo(fighter));
    this.mvo.update(mvo);
    this.dvo.update(dvo);
  }

  getIsWin = (): boolean => this.win === 1;
  getIsInvalid = (): boolean => this.win === 2;
}
