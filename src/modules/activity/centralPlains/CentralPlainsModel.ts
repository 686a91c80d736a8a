import { type Offer, offersOf } from '#common/goods/offers.ts';
import { mergeRecord } from '#common/records/mergeRecord.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { WireNotice } from '#framework/Notice.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { goalAwards, meritAwards, winAwards } from './awards/awards.ts';
import { CentralPlainsArmyVo } from './CentralPlainsArmyVo.ts';
import { CentralPlainsConfig } from './CentralPlainsConfig.ts';
import {
  CentralPlainsArmyState,
  CentralPlainsCamp,
  CentralPlainsPointState,
  CentralPlainsState,
  TaskType,
} from './CentralPlainsConst.ts';
import { CentralPlainsReportVo } from './CentralPlainsReportVo.ts';
import type { PlainsArmyRecord, PlainsNews, PlainsUpdate, SignedArmy } from './messages.ts';

type Values = Required<
  Pick<PlainsUpdate, 'hkivo' | 'n' | 'aivos' | 'sis' | 'psm' | 'pm' | 'cm' | 'rris'> &
    Pick<PlainsUpdate, 'rs' | 'mr' | 'kr' | 'itcw' | 'itmr' | 'ithkr' | 'bats' | 'bos' | 'k' | 'cop' | 'm'>
>;

const { CentralPlainsFeatAward, CentralPlainsWinAward, CentralPlainsTaskAward } = ViewConst;
const { SignStart, BattleEnd, Open } = CentralPlainsState;
const { walk, shou, death } = CentralPlainsArmyState;

/** Milliseconds between two redraws by the pushes of one kind. */
const pause = 500;
/** Text id of the base; the points follow it. */
const pointNames = 20816;

/** The battlefield of two camps, as far as the server has told of it. */
export class CentralPlainsModel extends BaseModel implements Values {
  s: CentralPlainsState = CentralPlainsState.notExist;
  /** Seconds as they were told: until sign-up closes, until the battle starts, until it ends, until the field is left. */
  cd = 0;
  scd = 0;
  fcd = 0;
  ccd = 0;
  /** When each countdown was told, in seconds. */
  private readonly lastTimeObj: Record<string, number> = {};
  hkivo: Values['hkivo'] = {};
  lw = 0;
  lm = 0;
  n: Values['n'] = {};
  aivos: SignedArmy[] = [];
  rps: readonly CentralPlainsReportVo[] = [];
  sis: number[] = [];
  psm: Values['psm'] = {};
  rs = 0;
  mr = 0;
  kr = 0;
  itcw = 0;
  itmr = 0;
  ithkr = 0;
  rris: number[] = [];
  camp: CentralPlainsCamp | 0 = 0;
  bats = 0;
  bos = 0;
  k = 0;
  cop = 0;
  m = 0;
  pm: Values['pm'] = {};
  cm: Values['cm'] = {};
  /** Every army that was seen, by its `uid`. */
  as: Record<string, CentralPlainsArmyVo> = {};
  /** The player's own armies, by their numbers. */
  playerArmys: Record<number, CentralPlainsArmyVo> = {};
  msgs: readonly PlainsNews[] = [];
  private readonly notifiedAt = new Map<WireNotice, number>();
  private readonly delayed = new Set<WireNotice>();

  constructor(controller?: BaseController) {
    super(controller);
    const { CentralPlainsMainView, CentralPlainsJoinView, CentralPlainsAwardView, CentralPlainsShopView } = ViewConst;
    const { CentralPlainsGameView, CentralPlainsReportView, CentralPlainsPopupView } = ViewConst;
    this.addListenerView(CentralPlainsMainView, CentralPlainsJoinView, CentralPlainsAwardView, CentralPlainsTaskAward);
    this.addListenerView(CentralPlainsWinAward, CentralPlainsFeatAward, CentralPlainsShopView, CentralPlainsGameView);
    this.addListenerView(CentralPlainsReportView, CentralPlainsPopupView, ViewConst.EmbattleSingle);
    this.addListenerView(ViewConst.WarHallView, ViewConst.HomeBase);
  }

  override clear(): void {
    App.TimerManager.removeAll(this);
  }

  // ---- what the server tells ----

  updateData(body: PlainsUpdate): void {
    const { s, lw, lm, camp, rps, pm = {}, cm, as = {}, msgs, a, cd, scd, fcd, ccd, ...values } = body;
    this.s = s ?? this.s;
    // A new sign-up makes the last result void, whatever else is told of it.
    const isOver = this.s === SignStart;
    this.lw = isOver ? 0 : (lw ?? this.lw);
    this.lm = isOver ? 0 : (lm ?? this.lm);
    this.camp = camp ?? this.camp;
    for (const [key, value] of Object.entries({ cd, scd, fcd, ccd })) {
      if (value === undefined || value === null) continue;
      this[key as 'cd'] = value;
      this.noteTime(key);
    }
    mergeRecord<Partial<Values>>(this, values);
    if (rps) this.rps = rps.map((record) => new CentralPlainsReportVo(record));
    this.pm = { ...this.pm, ...pm };
    for (const point of Object.keys(pm)) this.noteTime(point);
    this.cm = { ...this.cm, ...cm };
    // Whoever leads fewer armies this time would see those of the last battle beside them.
    if (isOver) {
      this.as = {};
      this.playerArmys = {};
    }
    this.updateArmies(Object.values(as));
    if (msgs) this.msgs = a ? [...msgs, ...this.msgs] : msgs;
  }

  private noteTime(key: string): void {
    this.lastTimeObj[key] = DateUtils.getLoad(2);
  }

  private updateArmies(records: readonly PlainsArmyRecord[]): void {
    const before = new Map(Object.values(this.playerArmys).map(({ i, s }) => [i, s]));
    for (const record of records) {
      const army = this.as[record.uid] ?? new CentralPlainsArmyVo(record);
      army.update(record);
      this.as[record.uid] = army;
      this.noteTime(record.uid);
      if (!record.hm) continue;
      const was = before.get(army.i);
      const name = App.tr(20803, army.i);
      if (was === walk && army.s === shou) say(20846, name, App.tr(pointNames + army.p));
      if (was === shou && army.s === death) say(20845, name);
      this.playerArmys[army.i] = army;
    }
  }

  /** What counts for goals, by `TaskType`. */
  get tp(): Readonly<Record<TaskType, number>> {
    const { bats, bos, k, cop, m } = this;
    return { [TaskType.bats]: bats, [TaskType.bos]: bos, [TaskType.k]: k, [TaskType.cop]: cop, [TaskType.m]: m };
  }

  // ---- times ----

  /** Seconds left by now of a time that was told under this key: "cd", "scd", "fcd", "ccd", a point or an army. */
  getCdByKey = (seconds: number | undefined, key: string | number): number =>
    DateUtils.getCD(seconds, this.lastTimeObj[key], 2);

  /** From the sign-up until the battle has ended. */
  get isFighting(): boolean {
    return this.s > Open && this.s < BattleEnd;
  }

  // ---- armies ----

  /** Troops of all own armies at the start, and those that are left. */
  getArmyTroopData(): { readonly all: number; readonly now: number } {
    const heroes = Object.values(this.playerArmys).flatMap(({ hm = {} }) => Object.values(hm));
    const all = heroes.reduce((sum, { t }) => sum + t, 0);
    return { all, now: all - heroes.reduce((sum, { dt }) => sum + dt, 0) };
  }

  /** Numbers of the own armies that stand at a point. */
  getArmyIDList = (point: number): number[] =>
    Object.values(this.playerArmys).flatMap(({ i, s, p }) => (s !== walk && p === point ? [i] : []));

  /** Points from which the player's armies may go on to another one: his camp is twice as strong there as the other. */
  get ktwObj(): Readonly<Record<number, boolean>> {
    const { red, blue } = CentralPlainsCamp;
    const { match, capture } = CentralPlainsPointState;
    return Object.fromEntries(
      Object.entries(this.pm).map(([point, { s, cac = {} }]) => {
        const mine = (this.camp && cac[this.camp]) || 0;
        const theirs = cac[this.camp === blue ? red : blue] ?? 0;
        return [point, (s === match || s === capture) && mine > 0 && 2 * theirs <= mine];
      }),
    );
  }

  getsignArmyVo = (army: number): SignedArmy | null => this.aivos.find(({ i }) => i === army) ?? null;

  /** The heroes of a signed army by position. */
  getMap = (army: number): Record<number, number> =>
    Object.fromEntries(Object.entries(this.getsignArmyVo(army)?.hm ?? {}).map(([position, { i }]) => [position, i]));

  /** Heroes who march with other armies. */
  getMapDict = (army: number): Record<number, boolean> =>
    Object.fromEntries(
      this.aivos.filter(({ i }) => i !== army).flatMap(({ hm = {} }) => Object.values(hm).map(({ i }) => [i, true])),
    );

  isCanEnter = (): boolean => this.aivos.length > 0 && (this.s !== BattleEnd || this.getCdByKey(this.ccd, 'ccd') > 0);

  // ---- shop and rewards ----

  getIsGoodHadBuy = (id: number): boolean => !!this.psm[id];

  getShopGoods = (): Offer[] =>
    offersOf(this.sis, this.sis.filter(this.getIsGoodHadBuy), CentralPlainsConfig.getShopGoodById);

  getFeatReward = () => meritAwards(this);
  getWinReward = () => winAwards(this);
  getTaskReward = () => goalAwards(this);

  /** 1 while a reward waits in the list of that view, or, for any other view, in one of them. */
  getAwardViewRed(view?: number): 0 | 1 {
    const lists = new Map([
      [CentralPlainsFeatAward as number, this.getFeatReward],
      [CentralPlainsWinAward, this.getWinReward],
      [CentralPlainsTaskAward, this.getTaskReward],
    ]);
    const list = view === undefined ? undefined : lists.get(view);
    const waits = (list ? [list] : [...lists.values()]).some((rows) =>
      rows().some(({ awardState }) => awardState === AwardState.CAN_GET),
    );
    return waits ? 1 : 0;
  }

  /** 1 while the player could sign up another army. */
  getJoinViewRed = (): 0 | 1 =>
    this.s === SignStart && this.aivos.length < Math.max(1, WorldUtils.getWorldQueueLimit()) ? 1 : 0;

  getRedNum = (): 0 | 1 => (this.getJoinViewRed() || this.getAwardViewRed() ? 1 : 0);

  // ---- notices ----

  /** For pushes, which may come many times a second: the views hear of those of one kind at most twice a second. */
  notifyDelay(notice: WireNotice): void {
    if (this.delayed.has(notice)) return;
    const rest = (this.notifiedAt.get(notice) ?? Number.NEGATIVE_INFINITY) + pause - clock.now();
    const tell = () => {
      this.delayed.delete(notice);
      this.notifiedAt.set(notice, clock.now());
      this.notify(notice);
    };
    if (rest <= 0) {
      tell();
      return;
    }
    this.delayed.add(notice);
    App.TimerManager.doTimer(rest, 1, tell, this);
  }
}
