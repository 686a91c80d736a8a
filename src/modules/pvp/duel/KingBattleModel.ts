import { type Amount, type Offer, offersOf } from '#common/goods/offers.ts';
import { mergeRecord } from '#common/records/mergeRecord.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { serverDate } from '#common/time/serverDate.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { type Positions, positionsOf } from '#modules/fight/embattle/data/lineUps.ts';
import { DuelDraft } from './DuelDraft.ts';
import { KingBattleConfig } from './KingBattleConfig.ts';
import type { DraftState, DuelReportRecord, DuelState } from './messages.ts';
import { KingBattleReportVo } from './records/KingBattleReportVo.ts';
import { winRateText } from './winRate.ts';

export interface SegmentAwardRow {
  readonly segId: number;
  readonly state: AwardState;
  readonly items: readonly Amount[];
}

interface FightAwardRow {
  readonly num: number;
  readonly state: AwardState;
  readonly items: readonly Amount[];
}

/** Where the player stood before he rose or won a star: the match screen shows the way from there. */
export interface RiseFrom {
  readonly sg: number;
  readonly star: number;
}

const { CAN_GET, HAVE_GOT, CANNOT_GET } = AwardState;
const formationSize = 6;

const newestFirst = (reports: readonly KingBattleReportVo[]) => sortedBy(reports, ({ ot }) => -ot);
const reportsOf = (records: readonly DuelReportRecord[] = []) =>
  records.map((record) => new KingBattleReportVo(record));

/** The player's season in the king's duel, and the duel that is on. */
export class KingBattleModel extends BaseModel {
  state = 0;
  sg = 0;
  star = 0;
  tw = 0;
  td = 0;
  cw = 0;
  r = 0;
  /** When the season ends, in milliseconds of the server. */
  t: number | undefined;
  fn = 0;
  fa: readonly number[] = [];
  hs = 0;
  aw: readonly number[] = [];
  shop: readonly number[] = [];
  buy: readonly number[] = [];
  rfn = 0;
  rps: readonly KingBattleReportVo[] = [];
  arp: readonly KingBattleReportVo[] = [];
  hids: readonly number[] = [];
  readonly draft = new DuelDraft();
  /** The server has the player's line-up. */
  isHadArray = false;
  private sgAminData: RiseFrom | undefined;
  private starAminData: RiseFrom | undefined;
  private curRpt: KingBattleReportVo | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const view = ViewConst;
    this.addListenerView(view.KingBattle, view.KingBattleRank, view.KingBattleHeroSelect, view.Embattle);
    this.addListenerView(view.EmbattleSingle, view.KingBattleReportView, view.KingBattleMain, view.SegmentPrize);
    this.addListenerView(
      view.FightNumAwardView,
      view.KingBattlePrize,
      view.KingBattleShop,
      view.HomeHead,
      view.OverView,
      view.WarHallView,
    );
  }

  // ---- what the server tells ----

  loadData(body: DuelState): void {
    this.merge(body);
    this.rps = newestFirst(reportsOf(body.rps));
  }

  updateByServer(body: DuelState): void {
    const { sg: segment, star } = this;
    if (body.sg) this.sgAminData = segment && body.sg > segment ? { sg: segment, star } : undefined;
    // Fewer stars after a fall would look like a gain against those of the segment below.
    if (body.sg && body.sg < segment) this.starAminData = undefined;
    else if (body.star) this.starAminData = body.star > star ? { sg: segment, star } : undefined;
    this.merge(body);
    if (body.hids) this.hids = body.hids;
    if (body.rps)
      this.rps = newestFirst([...this.rps, ...reportsOf(body.rps)]).slice(0, KingBattleConfig.getNumber('recordCount'));
  }

  /** 0 is news for a count, but not for a segment or a state. */
  private merge({ state, sg, hs, fa, aw, shop, buy, ...counts }: DuelState): void {
    const { star, tw, td, cw, r, t, fn, rfn } = counts;
    mergeRecord<KingBattleModel>(this, { star, tw, td, cw, r, t, fn, rfn, fa, aw, shop, buy });
    mergeRecord<KingBattleModel>(this, { state: state || undefined, sg: sg || undefined, hs: hs || undefined });
  }

  updateBattleInfo(body: DraftState): void {
    this.draft.update(body);
  }

  updateGodReport({ arp }: { readonly arp?: readonly DuelReportRecord[] }): void {
    this.arp = newestFirst(reportsOf(arp));
  }

  // ---- the season ----

  getEndTime = (): number | undefined => this.t;

  /** Whether no duel begins any more, because the season is about to end. */
  getIsOverMatch(): boolean {
    return this.t !== undefined && serverDate() >= this.t - KingBattleConfig.getMatchOverTime();
  }

  getWinRateStr = (): string => winRateText(this.tw, this.td);
  getWinningStreak = (): number => this.cw;
  /** Duels that still count for rewards. */
  getLeftFightNum = (): number => Math.max(0, KingBattleConfig.fightNumMax - this.fn);

  getFightAwards = (): FightAwardRow[] =>
    KingBattleConfig.getFightNumAward().map(({ num, items }) => {
      const state = this.fn < num ? CANNOT_GET : this.fa.includes(num) ? HAVE_GOT : CAN_GET;
      return { num, state, items };
    });

  getSegmentAwardConfs = (): SegmentAwardRow[] =>
    KingBattleConfig.getSegmentAward().map(({ segId, items }) => {
      const state = this.hs < segId ? CANNOT_GET : this.isGetSegmentAward(segId) ? HAVE_GOT : CAN_GET;
      return { segId, state, items };
    });

  getSegmentAwardNum = (): number => this.getSegmentAwardConfs().filter(({ state }) => state === CAN_GET).length;
  isGetSegmentAward = (segment: number): boolean => this.aw.includes(segment);
  /** Beginners meet a rival from the guard if nobody else is there. */
  getIsMatchCpu = (): boolean => KingBattleConfig.cpuRange.includes(this.sg);

  getShopGoods = (): Offer[] => offersOf(this.shop, this.buy, KingBattleConfig.getShopGoodById);

  // ---- reports ----

  getMyReports = () => this.rps;
  getGodReports = () => this.arp;
  getMyReportById = (id: number) => this.rps.find(({ reportId }) => reportId === id);
  setCurReport(report: KingBattleReportVo): void {
    this.curRpt = report;
  }
  getCurReport = (): KingBattleReportVo | undefined => this.curRpt;

  getSgAnimData = (): RiseFrom | undefined => this.sgAminData;
  getStarAnimData = (): RiseFrom | undefined => this.starAminData;
  removeAnimData(): void {
    this.sgAminData = undefined;
    this.starAminData = undefined;
  }

  // ---- for the formation screen ----

  getEmbattleLeftCD = (): number => this.draft.getEmbattleLeftCD();
  getEnemyEmbattle = (): Positions => positionsOf(this.hids);
  isEnemyEmbattle = (): boolean => this.hids.length === formationSize;
  removeEnemyEmbattle(): void {
    this.hids = [];
  }
}
