import { splitMuilt } from '#common/cells/pairs.ts';
import { type Amount, type Offer, offersOf } from '#common/goods/offers.ts';
import { isWithin } from '#common/records/isWithin.ts';
import { mergeRecord } from '#common/records/mergeRecord.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { Countdown } from '#common/time/Countdown.ts';
import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import type { RankEntry } from '#modules/chat/rank/RankPages.ts';
import { unlockOf } from '#modules/fight/embattle/data/army.ts';
import { backRow, frontRow, kindsAt, type Positions } from '#modules/fight/embattle/data/lineUps.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { ArenaConfig, type RankBandRow } from './ArenaConfig.ts';
import { ReadOp, ReportType } from './ArenaConst.ts';
import type { ArenaFightReply, ArenaReportRecord, ArenaState } from './messages.ts';
import { ArenaFightRepotRes } from './records/ArenaFightRepotRes.ts';
import { ArenaRankViewRes } from './records/ArenaRankViewRes.ts';

/** A step of the score. */
export interface ScoreAward {
  readonly score: number;
  readonly status: AwardState;
  readonly items: readonly Amount[];
}

/** A band of places. */
interface RankAward {
  readonly state: AwardState;
  readonly conf: RankBandRow;
  /** Who holds its first place. */
  readonly name: string;
}

export interface LuckyAward {
  readonly rank: number;
  readonly name: string;
  readonly state: AwardState;
  readonly items: readonly Amount[];
}

export interface ReportRow {
  readonly rType: ReportType;
  readonly report: ArenaFightRepotRes;
}

const { CAN_GET, HAVE_GOT, CANNOT_GET } = AwardState;

/** What the server tells of the player's arena. Nothing in it changes by itself but the wait between two challenges. */
export class ArenaModel extends BaseModel {
  /** Challenges left today, and bought today. */
  c = 0;
  vc = 0;
  /** Score. */
  itg = 0;
  /** Place; 0 for none. */
  r = 0;
  /** Power of the line-up that defends it. */
  tsc = 0;
  /** Refreshes of the shop today. */
  rfn = 0;
  cd = 0;
  /** 0: other opponents come free. */
  rf = 0;
  la = 0;
  ra = 0;
  /** Place at the last settlement. */
  yr = 0;
  /** Scores whose rewards are claimed. */
  get: readonly number[] = [];
  lucky: readonly Reward[] = [];
  myba: Readonly<Record<number, HeroData>> = {};
  shop: readonly number[] = [];
  bs: readonly number[] = [];
  yls: NonNullable<ArenaState['yls']> = [];
  ans: readonly string[] = [];
  mrp: readonly ArenaFightRepotRes[] = [];

  shows: readonly ArenaRankViewRes[] = [];
  ranks: readonly RankVo[] = [];
  luckys: readonly RankVo[] = [];
  /** Fights among the top lords, and those that the player has read. */
  arp: readonly ArenaFightRepotRes[] = [];
  aread: readonly string[] = [];
  hidsStr = '';
  private wait = new Countdown(0);
  private curReportRst: ArenaFightReply | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const view = ViewConst;
    this.addListenerView(view.ArenaMain, view.ArenaChallenge, view.ArenaRankMain, view.ArenaShop, view.ArenaRankView);
    this.addListenerView(view.ArenaLuckyRankView, view.ArenaRewardMain, view.ArenaScoreRewardView);
    this.addListenerView(view.ArenaRankRewardView, view.ArenaLuckyRewardView, view.ArenaReportView);
    this.addListenerView(view.BuyArenaChallengeTime, view.HomeBase, view.WarHallView, view.HomeHead, view.OverView);
  }

  override takeOver({ curReportRst }: this): void {
    this.curReportRst = curReportRst;
  }

  // ---- what the server tells ----

  /** All of the player's arena: lists that are left out are empty. */
  loadArenaData(state: ArenaState): void {
    const { get = [], lucky = [], ans = [], bs = [], mrp } = state;
    this.merge({ ...state, get, lucky, ans, bs });
    if (mrp) this.mrp = mrp.map((record) => new ArenaFightRepotRes(record));
  }

  /** What has changed. */
  updateArenaData(state: ArenaState): void {
    this.merge(state);
    for (const record of state.mrp ?? []) {
      const known = this.mrp.find(({ rid }) => rid === record.rid);
      if (known) known.update(record);
      else this.mrp = [...this.mrp, new ArenaFightRepotRes(record)];
    }
  }

  private merge({ tsc, cd, bs, myba, ...state }: ArenaState): void {
    const { c, vc, itg, r, rfn, rf, la, ra, yr, get, lucky, shop, yls, ans } = state;
    const plain = { c, vc, itg, r, rfn, rf, la, ra, yr, get, lucky, shop, yls, ans, cd, tsc: tsc || undefined };
    mergeRecord<ArenaModel>(this, plain);
    // Of new goods none is bought yet.
    this.bs = bs ?? (shop ? [] : this.bs);
    if (cd !== undefined && cd !== null) this.wait = new Countdown(cd);
    if (!myba) return;
    const placed = myba.flatMap(({ k, v }) => {
      const hero = HeroUtils.heroOf(v);
      return hero ? [[k, hero]] : [];
    });
    this.myba = Object.fromEntries(placed);
  }

  /** A new fight of the player. One without an id, or that is known, changes nothing. */
  pushMyReport(record: ArenaReportRecord): void {
    if (record.rid && !this.getMyReportByRId(record.rid)) this.mrp = [...this.mrp, new ArenaFightRepotRes(record)];
  }

  refreshArenaViews({
    r,
    rf,
    shows,
  }: Pick<ArenaState, 'r' | 'rf'> & { shows?: ConstructorParameters<typeof ArenaRankViewRes>[0][] }): void {
    mergeRecord<ArenaModel>(this, { r, rf });
    if (shows)
      this.shows = sortedBy(
        shows.map((entry) => new ArenaRankViewRes(entry)),
        ({ rank }) => rank,
      );
  }

  /** A lord may have changed his place since the last page. NPCs without an id never take each other's row. */
  refreshArenaRanks({ ranks = [] }: { readonly ranks?: readonly RankVo[] }): void {
    const fresh = new Set(ranks.flatMap(({ i }) => i ?? []));
    const kept = this.ranks.filter(({ i }) => i === undefined || !fresh.has(i));
    this.ranks = sortedBy([...kept, ...ranks], ({ r }) => r);
  }

  refreshLuckys({ luckys = [] }: { readonly luckys?: readonly RankVo[] }): void {
    this.luckys = sortedBy(luckys, ({ r }) => r);
  }

  refreshGodREports({
    arp = [],
    aread,
  }: {
    readonly arp?: readonly ArenaReportRecord[];
    readonly aread?: readonly string[];
  }): void {
    if (arp.length > 0) this.arp = arp.map((record) => new ArenaFightRepotRes(record));
    if (!aread) return;
    this.aread = aread;
    for (const report of this.arp) report.read = Number(aread.includes(report.rid));
  }

  setReportStatus(list: ReportType, op: ReadOp, id?: string): void {
    const reports = list === ReportType.MYREPORT ? this.mrp : this.arp;
    const read = op === ReadOp.one ? reports.filter(({ rid }) => !!id && rid === id) : reports;
    for (const report of read) report.read = 1;
    if (list === ReportType.GODREPORT) this.aread = [...this.aread, ...read.map(({ rid }) => rid)];
  }

  setFightArray(hids: string): void {
    this.hidsStr = hids;
  }

  clearRanks(): void {
    this.ranks = [];
  }

  clearLuckys(): void {
    this.luckys = [];
  }

  // ---- red dots ----

  getRewardRed(view: number): number {
    if (view === ViewConst.ArenaScoreRewardView)
      return this.getScoreRewardConfs().filter(({ status }) => status === CAN_GET).length;
    if (view === ViewConst.ArenaRankRewardView)
      return Number(this.getRankAwards().some(({ state }) => state === CAN_GET));
    if (view === ViewConst.ArenaLuckyRewardView)
      return Number(this.getIsYestodayLucky() && !this.getIsHadGetLuckyReward());
    return 0;
  }

  private get rewardsWaiting(): number {
    const { ArenaScoreRewardView, ArenaRankRewardView, ArenaLuckyRewardView } = ViewConst;
    return [ArenaScoreRewardView, ArenaRankRewardView, ArenaLuckyRewardView].reduce(
      (sum, view) => sum + this.getRewardRed(view),
      0,
    );
  }

  getRedNum(view: number): number {
    if (view === ViewConst.ArenaRewardMain) return this.rewardsWaiting;
    return view === ViewConst.ArenaChallenge ? this.getNewFightReportNum() + this.c : 0;
  }

  getWarHallRed = (): number => this.rewardsWaiting + this.c;
  getNewFightReportNum = (): number => this.getUnReadReportNum(ReportType.MYREPORT);
  getUnReadReportNum = (list: ReportType): number =>
    (list === ReportType.MYREPORT ? this.mrp : this.arp).filter((report) => !report.getIsRead()).length;

  // ---- places ----

  getIsInLuckys = (rank: number): boolean => this.lucky.some(({ k }) => k === rank);
  getIsHadFreeRefresh = (): boolean => this.rf === 0;
  /** Seconds until the next challenge. */
  getLeftTime = (): number => (this.cd > 0 ? this.wait.left : 0);

  getArenaRanks = (): RankEntry[] => this.entriesOf(this.ranks);
  getArenaLuckyRanks = (): RankEntry[] => this.entriesOf(this.luckys);
  private entriesOf(rows: readonly RankVo[]): RankEntry[] {
    return rows.map((rank) => ({ rank, rankType: RankIds.ARENA, isMe: rank.r === this.r }));
  }

  /** Pages that are held. */
  getCurRankPage = (): number => Math.ceil(this.ranks.length / ArenaConfig.rankOnce);
  getIsRankBot = (): boolean => this.ranks.length >= ArenaConfig.getRankingRecordCount();

  // ---- rewards ----

  getScoreRewardStatus(score: number): AwardState {
    if (this.itg < score) return CANNOT_GET;
    return this.get.includes(score) ? HAVE_GOT : CAN_GET;
  }

  getScoreRewardConfs(): ScoreAward[] {
    return ArenaConfig.getItgExcs().map(({ score, items }) => ({
      score,
      status: this.getScoreRewardStatus(score),
      items,
    }));
  }

  getIsHadGetRankReward = (): boolean => this.ra === 1;

  getRankAwardState(first: number, last: number): AwardState {
    if (!isWithin(this.yr, first, last)) return CANNOT_GET;
    return this.getIsHadGetRankReward() ? HAVE_GOT : CAN_GET;
  }

  getRankAwards(): RankAward[] {
    return ArenaConfig.getRankRewardConfs().map((conf) => ({
      state: this.getRankAwardState(conf.startrk, conf.endrk),
      conf,
      name: this.ans[conf.startrk - 1] ?? '',
    }));
  }

  getIsYestodayLucky = (): boolean => this.yls.some(({ lr }) => lr === this.yr);
  getIsHadGetLuckyReward = (): boolean => this.la === 1;

  getLuckyRankAwardState(rank: number): AwardState {
    if (rank !== this.yr) return CANNOT_GET;
    return this.getIsHadGetLuckyReward() ? HAVE_GOT : CAN_GET;
  }

  getYestodayLuckyRanks(): LuckyAward[] {
    const awards = this.yls.map(({ lr: rank, ln: name, li }) => {
      return { rank, name, state: this.getLuckyRankAwardState(rank), items: ArenaConfig.getLuckyRewards(li) };
    });
    return sortedBy(awards, ({ rank }) => rank);
  }

  // ---- shop ----

  getShopGoods = (): Offer[] => offersOf(this.shop, this.bs, ArenaConfig.getShopGoodById);

  /** Price of `count` more challenges. */
  getFightTimeCost(count: number): Amount {
    const { id } = ArenaConfig.getCostByNum(1);
    const prices = Array.from({ length: count }, (_, at) => ArenaConfig.getCostByNum(this.vc + at + 1).c);
    return { id, c: prices.reduce((sum, price) => sum + price, 0) };
  }

  // ---- reports ----

  /** The newest first. */
  getReports(rType: ReportType): ReportRow[] {
    const reports = rType === ReportType.MYREPORT ? this.mrp : this.arp;
    return sortedBy(reports, ({ ot }) => -ot).map((report) => ({ rType, report }));
  }

  getMyReportByRId = (id: string): ArenaFightRepotRes | undefined => this.mrp.findLast(({ rid }) => rid === id);

  /** The result from which the player looks at a report, to come back to it. */
  setCurReportResult(result: ArenaFightReply): void {
    this.curReportRst = result;
  }
  getCurReportResult = (): ArenaFightReply | undefined => this.curReportRst;

  // ---- line-ups ----

  isHadSetUpArray = (): boolean => Object.keys(this.myba).length > 0;

  /** The line-up that defends his place. */
  getArenaArray = (): Positions =>
    Object.fromEntries(Object.entries(this.myba).map(([position, { id }]) => [position, id]));

  /** The line-up of his last challenge. */
  getArenaFightArray(): Positions {
    const placed = this.hidsStr ? splitMuilt(this.hidsStr, ';', ':') : [];
    return Object.fromEntries(
      placed.flatMap(([position = '', hero]) => (hero ? [[position, Number.parseInt(hero, 10)]] : [])),
    );
  }

  /** Whether his best heroes, as many as have a place, are stronger than those who defend his place. */
  getHasHigherScore(): boolean {
    const heroes = modelOf(ControllerConst.Hero);
    const best = [frontRow, backRow].flatMap((row) => {
      const open = row.filter((position) => unlockOf(position).isUnlock);
      return heroes?.getHerosByOrders(HeroSortType.combat, kindsAt(row[0])).slice(0, open.length) ?? [];
    });
    return best.reduce((sum, { sc }) => sum + sc, 0) > this.tsc;
  }
}

registerClass('ArenaModel', ArenaModel);
