import { mergeRecord } from '#common/records/mergeRecord.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { Countdown } from '#common/time/Countdown.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { MazeConfig } from './MazeConfig.ts';
import { MazeUtil } from './MazeUtil.ts';
import type { MazeUpdate } from './messages.ts';
import { MazeChapterVo } from './records/MazeChapterVo.ts';
import { MazeFighterVo } from './records/MazeFighterVo.ts';
import { MazeRankVo } from './records/MazeRankVo.ts';
import { MazeSkillVo } from './records/MazeSkillVo.ts';
import { MazeStageVo } from './records/MazeStageVo.ts';

const ofLord = 1;

/** The maze as the server tells it: how far the heroes are, whom they fight, and what waits for the lord. */
export class MazeModel extends BaseModel {
  cid = 1;
  pass: number | undefined;
  /** The enemy's health, now and at full. */
  b: number | undefined;
  mb: number | undefined;
  /** The lord. */
  lv: number | undefined;
  atk: number | undefined;
  p = 0;
  lr = 0;
  rob = 0;
  r = 0;
  lmc = 0;
  cob: readonly number[] | undefined;
  heroes: readonly MazeFighterVo[];
  readonly skills: readonly MazeSkillVo[];
  readonly chapters: readonly MazeChapterVo[];
  private readonly stageList: readonly MazeStageVo[];
  private readonly rankList: readonly MazeRankVo[];
  /** 1 until the player has been there in this login. */
  loginState = 1;
  private d = new Countdown(0);
  private ct = new Countdown(0);
  /** Absent while no chapter has had a limit. */
  private t: Countdown | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const { MazeAvatar, MazeHero, MazeOnline, MazeRank, MazeReward, MazeSubReward, MazeStageReward } = ViewConst;
    const { Maze, WarHallView, HomeBase, HomeHead, OverView } = ViewConst;
    this.addListenerView(MazeAvatar, MazeHero, MazeOnline, MazeRank, MazeReward, MazeSubReward, MazeStageReward);
    this.addListenerView(Maze, WarHallView, HomeBase, HomeHead, OverView);
    this.chapters = Object.values(MazeConfig.base).map((row) => new MazeChapterVo(row));
    this.heroes = Object.values(MazeConfig.hero).map((row) => new MazeFighterVo(row));
    this.skills = Object.values(MazeConfig.skill).flatMap((row) => (row.type === ofLord ? new MazeSkillVo(row) : []));
    this.stageList = Object.values(MazeConfig.stage).map((row) => new MazeStageVo(row));
    this.rankList = Object.values(MazeConfig.ranking).map((row) => new MazeRankVo(row));
  }

  /** Takes over what is there. Times of 0 do not count: what ran before runs on. */
  refreshDatasByService({ t, ct, d, f, cd, mc, cid, ...values }: MazeUpdate): void {
    mergeRecord<Partial<MazeModel>>(this, values);
    if (t) this.t = new Countdown(t / 1000);
    if (ct) this.ct = new Countdown(ct / 1000);
    if (d) this.d = new Countdown(d / 1000);
    for (const record of f ?? []) this.getHeroById(record.id)?.refreshItemDataByService(record);
    const joinedFirst = (hero: MazeFighterVo) => Number(hero.lv <= 0);
    if (f) this.heroes = sortedBy(this.heroes, joinedFirst, ({ id }) => id);
    for (const [skill, rest] of Object.entries(cd ?? {}))
      this.getSkillById(Number(skill))?.refreshItemDataByService(rest);
    this.pass = mc ?? this.pass;
    this.cid = (cid ?? this.cid) || 1;
  }

  // ---- chapters ----

  getChapterById = (id: number): MazeChapterVo | undefined => this.chapters.find((chapter) => chapter.id === id);
  getCurChapter = (): MazeChapterVo | undefined => this.getChapterById(this.cid);

  /** Where a visit begins: a boss has to be challenged. */
  getEnterCid = (): number => (MazeConfig.isBoss(this.cid) ? this.cid - 1 : this.cid);

  /** The highest chapter that is open. */
  getOpen(): number {
    const { pass = 0 } = this;
    return MazeConfig.isMax(pass) && pass > 0 ? pass : pass + 1;
  }

  isPass = (chapter: number): boolean => (this.pass ?? 0) >= chapter;
  isOpen = (chapter: number): boolean => chapter <= this.getOpen();

  // ---- heroes and skills ----

  getHeroById = (id: number): MazeFighterVo | undefined => this.heroes.find((hero) => hero.id === id);
  getSkillById = (id: number): MazeSkillVo | undefined => this.skills.find((skill) => skill.id === id);
  getTeamHurt = (): number => this.heroes.reduce((sum, { atk }) => sum + atk, 0);
  getAvartarUpNeed = (levels: number): number => MazeUtil.getMasterUpNeed(this.lv ?? 0, levels);

  // ---- times: whole seconds ----

  getDLeft = (): number => this.d.left;
  getCLeft = (): number => this.ct.left;
  /** Absent while there is no limit. */
  getTLeft = (): number | undefined => this.t?.left;

  // ---- rewards and dots ----

  getStageList = (): readonly MazeStageVo[] => this.stageList;
  getRankList = (): readonly MazeRankVo[] => this.rankList;

  getStageRedNum = (): 0 | 1 => (this.stageList.some((stage) => stage.isFinish() && !stage.isGet()) ? 1 : 0);
  getRankRedNum = (): 0 | 1 => (this.rankList.some((rank) => rank.isCanGet() && !rank.isGet()) ? 1 : 0);
  getRewardNum = (): 0 | 1 => this.getStageRedNum() || this.getRankRedNum();

  getRedNum(): number {
    return this.getRewardNum() + (AvatarUtil.getIsSysOpen(SystemId.maze, false) ? this.loginState : 0);
  }

  /** 1 when some hero can rise by ten levels. */
  getHeroRed(): 0 | 1 {
    const highest = Object.keys(MazeConfig.heroLv).length;
    const canRise = ({ lv }: MazeFighterVo) => lv > 0 && lv < highest && this.p >= MazeUtil.getHeroUpNeed(lv, 10);
    return this.heroes.some(canRise) ? 1 : 0;
  }

  /** 1 when the lord can rise by ten levels. */
  getMasterRed(): 0 | 1 {
    const { lv = 0 } = this;
    return lv < Object.keys(MazeConfig.levelup).length && this.p >= this.getAvartarUpNeed(10) ? 1 : 0;
  }

  setLoginState(state: 0 | 1): void {
    this.loginState = state;
    this.notify();
  }
}
