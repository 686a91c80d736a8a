import { str2kv1 } from '#common/cells/pairs.ts';
import { PushUtils } from '#common/notifications/PushUtils.ts';
import { TipsConst } from '#common/notifications/TipsConst.ts';
import { mergeRecord } from '#common/records/mergeRecord.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { Countdown } from '#common/time/Countdown.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { BossConfig } from './BossConfig.ts';
import { BossRewardType } from './BossConst.ts';
import { BossRewardVo } from './BossRewardVo.ts';
import { BossUtils } from './BossUtils.ts';
import { type BloodData, bloodAt } from './bloodAt.ts';
import type { BossFighter, BossRank, BossUpdate } from './messages.ts';

const settingOf = (key: Setting<'boss_init'>): string => String(BossConfig.getInitByKey(key) ?? '');

/** The boss of the whole server, and what the lord has done to him. */
export class BossModel extends BaseModel {
  /** Time until the boss comes. */
  private rest = new Countdown(0);
  private atRest = new Countdown(0);
  private muRest = new Countdown(0);
  /** What was left of each segment of his life when it was told, and their whole lengths in seconds. */
  private cds: readonly number[] = [];
  private cdt: readonly number[] = [];
  private cdsEnd = new Countdown(0);
  /** The saved formation, by position. */
  hs: Record<number, number> = {};
  /** Other lords' heroes, who fight on the screen. Absent until they have been asked for. */
  fighters: readonly BossFighter[] | undefined;
  obAtk = 0;
  obDmg = 0;
  obOne = 0;
  onePunch = 0;
  dropItem: number | undefined;
  atk: readonly BossRank[] = [];
  dmg: readonly BossRank[] = [];
  atr = -1;
  dr = -1;
  at = 0;
  d = 0;
  /** The boss's army; 0 until it is loaded. */
  bid = 0;
  /** Troops that it has left. */
  b = 0;
  /** 1: attacks go out with the saved formation. */
  s = 0;
  k: BossUpdate['k'];
  addon: BossUpdate['addon'];
  readonly costId: number;
  readonly costNum: number;
  readonly mulitCostId: number;
  readonly mulitCostNum: number;
  readonly timesRewards = this.rewardsOf(BossRewardType.Times, 'timesRankAwards');
  readonly hurtRewards = this.rewardsOf(BossRewardType.Hurt, 'hurtRankAwards');

  constructor(controller?: BaseController) {
    super(controller);
    const { BossMain, BossBattle, BossReward, WarHallView, HomeBase, HomeHead, OverView } = ViewConst;
    this.addListenerView(BossMain, BossBattle, BossReward, WarHallView, HomeBase, HomeHead, OverView);
    ({ k: this.costId, v: this.costNum } = str2kv1(settingOf('timeCost')));
    ({ k: this.mulitCostId, v: this.mulitCostNum } = str2kv1(settingOf('stormCost')));
  }

  private rewardsOf(type: BossRewardType, setting: Setting<'boss_init'>): readonly BossRewardVo[] {
    const awards = StringUtils.initAwards(settingOf(setting));
    return [new BossRewardVo(this, BossRewardType.Boss), ...awards.map((award) => new BossRewardVo(this, type, award))];
  }

  // ---- what the server tells ----

  refreshDatasByService({ cd, cds, cdt = [], atCd, muCd, arr, ob, ...values }: BossUpdate): void {
    const inSeconds = (time: number) => new Countdown(time / 1000);
    if (cd !== undefined) {
      this.rest = inSeconds(cd);
      this.updateTipsPushBoss();
    }
    if (cds) {
      this.cds = cds;
      this.cdt = cdt;
      this.cdsEnd = inSeconds(cds.reduce((sum, length) => sum + length, 0));
    }
    if (atCd !== undefined) this.atRest = inSeconds(atCd);
    if (muCd !== undefined) this.muRest = inSeconds(muCd);
    if (arr) this.hs = arr;
    // No drop and no killer come as 0.
    const { dropItem, k, addon, ...plain } = values;
    mergeRecord<Partial<BossModel>>(this, plain);
    this.dropItem = dropItem || this.dropItem;
    this.k = k || this.k;
    this.addon = addon || this.addon;
    this.bid ||= 1;
    BossUtils.bossWarnCheck();
  }

  setFighters(fighters: readonly BossFighter[]): void {
    this.fighters = fighters;
  }

  updateTipsPushBoss(): void {
    const isOpen = AvatarUtil.getIsSysOpen(SystemId.worldBoss, false);
    const seconds = isOpen ? Math.floor(this.getCdLeft() / 1000) : 0;
    if (seconds > 0) PushUtils.setAlarmNotif(TipsConst.bossBattle, seconds);
    else PushUtils.delAlarmNotif(TipsConst.bossBattle);
  }

  // ---- times, in milliseconds ----

  getCdLeft = (): number => this.rest.millisecondsLeft;
  getAtCdLeft = (): number => this.atRest.millisecondsLeft;
  getMuCdLeft = (): number => this.muRest.millisecondsLeft;

  getBloodData = (): BloodData => bloodAt(this.cds, this.cdt, this.cdsEnd.millisecondsLeft);

  /** Until he falls, if the lords go on as they do. */
  get life(): Countdown {
    return this.cdsEnd;
  }

  isBossDie = (): boolean => this.cdsEnd.millisecondsLeft <= 0;

  // ---- what the screens ask ----

  isHerosEmpty = (): boolean => Object.keys(this.hs).length === 0;

  /** Who killed the last boss. */
  getSkillHero = (): BossUpdate['k'] | null => (this.k?.h ? this.k : null);

  private waits = (rewards: readonly BossRewardVo[]): 0 | 1 =>
    rewards.some((reward) => reward.type !== BossRewardType.Boss && reward.getState() === AwardState.CAN_GET) ? 1 : 0;

  getLeftRewardRed = (): 0 | 1 => this.waits(this.timesRewards);
  getRightRewardRed = (): 0 | 1 => this.waits(this.hurtRewards);

  /** The reward for the last blow waits. */
  getOnePunchRed = (): 0 | 1 => (this.onePunch !== 0 && this.obOne === 0 ? 1 : 0);

  /** `onlyRewards`: a boss who can be attacked does not count. */
  getRedNum(onlyRewards = false): 0 | 1 {
    const isUp = !onlyRewards && this.getCdLeft() <= 0;
    return this.getOnePunchRed() || isUp || this.getLeftRewardRed() || this.getRightRewardRed() ? 1 : 0;
  }
}
