import { fingerAt, fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import type { CircleSlot } from '#common/lists/CircleList.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MazeConfig } from '../MazeConfig.ts';
import { MazeConst } from '../MazeConst.ts';
import type { MazeController } from '../MazeController.ts';
import type { MazeModel } from '../MazeModel.ts';
import { MazeUtil } from '../MazeUtil.ts';
import { MazeAvatarView } from '../panels/MazeAvatarView.ts';
import { MazeHeroView } from '../panels/MazeHeroView.ts';
import { MazeFight } from './MazeFight.ts';
import { MazeItem } from './MazeItem.ts';
import { MazeSkillItem } from './MazeSkillItem.ts';
import { MazeViewSkin } from './MazeViewSkin.ts';
import { RewardBox } from './RewardBox.ts';

/** Milliseconds between two looks at what is due. */
const tick = 40;
/** Stands in a boss's chapter that names none. */
const anyBoss = 20008;

/** Directions in which the cards were moved. */
const next = 1;

/** The maze: the heroes strike by themselves, the lord with each tap on the enemy. */
export class MazeView extends viewOf(MazeViewSkin)<MazeController> {
  /** The chapter whose figures are on stage. */
  private cid: number | undefined;
  private autoAtk = false;
  /** The chapter and the time that stand over the fight. */
  private named = '';
  /** The heroes' last attack. The next one waits for its reply. */
  private attack: ServerRequest | undefined;
  /** The last way into a chapter. */
  private entry: ServerRequest | undefined;
  private fight!: MazeFight;
  private box!: RewardBox;
  private skillItems: readonly MazeSkillItem[] = [];
  private mazeHeroView: MazeHeroView | undefined;
  private mazeAvatarView: MazeAvatarView | undefined;

  protected override childrenCreated(): void {
    this.setResGp('release_maze');
    this.fight = new MazeFight(this.myGrp, this.enemyGrp, this.roleGrp, () => this.attackEnemy());
    this.box = new RewardBox(this.clickRGroup, (take) => this.takeBox(take));
    this.boxBtn.on('tap', () => this.takeBox(1));
    this.nextBtn.on('tap', this.goNext, this);
    this.wjBtn.on('tap', this.openHeroes, this);
    this.zgBtn.on('tap', this.openMaster, this);
    this.jlBtn.on('tap', () => App.ViewManager.open(ViewConst.MazeReward));
    this.pointPurse.on('tap', () => MazeUtil.openPointShop());
    fingerAt(this.wjBtn, 'maze_hero_btn');
    const { chapterList } = this;
    chapterList.setItemCallback((slot, index) => this.fillCard(slot, index));
    chapterList.setIsCanMoveCallback((chapter) => this.checkWay(chapter));
    chapterList.setMovedCallback((chapter, direction) => this.cardsMoved(chapter ?? this.model.cid, direction));
  }

  private get model(): MazeModel {
    return this.controller.model;
  }

  override open(): void {
    super.open();
    this.model.setLoginState(0);
    this.box.begin();
    this.setBottomVisible(true);
    this.updateViews();
    this.enterChapter(this.model.getEnterCid());
    // The screen closes itself while the data is loaded anew.
    if (this.isShow()) App.TimerManager.doTimer(tick, 0, this.tick, this);
  }

  /** The enemy may have gone meanwhile, and only a new one brings the time that is left. */
  override dataReloaded(): void {
    this.box.begin();
    this.entry = this.applyFunc(MazeConst.MAZE_START_FIGHT_REQ, this.model.getEnterCid());
  }

  override close(): void {
    this.fight.release();
    this.box.rest();
    this.cid = undefined;
    this.autoAtk = false;
    for (const panel of [this.mazeHeroView, this.mazeAvatarView]) panel?.destroy();
    this.mazeHeroView = undefined;
    this.mazeAvatarView = undefined;
    super.close();
    this.applyFunc(MazeConst.MAZE_LEAVE_REQ);
  }

  // ---- what stands there ----

  override updateByModel(model: BaseModel, notice?: Notice, detail?: unknown): void {
    if (model !== this.model) return;
    this.updateViews();
    if (notice === ProtoType.MAZE_START_FIGHT_RES) this.startChapter();
    else if (notice === ProtoType.MAZE_HERO_ATK_RES) this.heroesStrike(Number(detail));
    else if (notice === ProtoType.MAZE_MASTER_ATK_RES) this.fight.hit(Number(detail));
    else if (notice === ProtoType.MAZE_BOSS_KILL_PUSH) this.enemyGone(detail === 1);
    else if (notice === ProtoType.MAZE_CLICK_REWARD_RES) this.box.answered();
    else if (notice === ProtoType.MAZE_RESET_PUSH) this.beginAnew();
  }

  private updateViews(): void {
    const { model } = this;
    const { b, mb } = model;
    this.teamHurtLabel.text = App.tr(6002, formatCount(model.getTeamHurt()));
    this.clickHurtLabel.text = App.tr(6003, formatCount(model.atk ?? 0));
    this.pointPurse.amount = formatStock(model.p);
    this.bloodBar.visible = b !== undefined;
    if (b !== undefined && mb) {
      this.bloodBar.value = Math.ceil((b * 100) / mb);
      this.bloodBar.label = `${formatCount(b)}/${formatCount(mb)}`;
    }
    this.wjBtn.dot = model.getHeroRed() > 0;
    this.zgBtn.dot = model.getMasterRed() > 0;
    this.jlBtn.dot = model.getRewardNum() > 0;
    this.nextBtn.visible = !MazeConfig.isMax(model.cid) && model.isOpen(model.cid + 1);
    this.lBtn.visible = model.cid > 1;
    this.rBtn.visible = !MazeConfig.isMax(model.cid);
    for (const panel of [this.mazeHeroView, this.mazeAvatarView]) if (panel?.visible) panel.updateViews();
    this.drawSkills();
    this.drawName();
  }

  private drawSkills(): void {
    const { skills } = this.model;
    if (this.skillItems.length === 0) {
      this.skillItems = skills.map(() => this.skillGroup.add(assign(new MazeSkillItem(), { scale: 0.8 })));
    }
    for (const [at, item] of this.skillItems.entries()) if (skills[at]) item.setCurData(skills[at]);
  }

  /** Called all the time: only another second, or another chapter, is written. */
  private drawName(): void {
    const { model } = this;
    const left = model.getTLeft();
    const shown = `${model.cid} ${left}`;
    if (shown === this.named) return;
    this.named = shown;
    const name = model.getCurChapter()?.name ?? '';
    this.desLabel.text = left === undefined ? name : App.tr(6001, name, DateUtils.formatByType(1000 * left, 1));
  }

  /** The panels stand where the buttons are. */
  setBottomVisible(visible: boolean): void {
    for (const part of [this.wjBtn, this.zgBtn, this.jlBtn, this.bottomGroup]) part.visible = visible;
  }

  private openHeroes(): void {
    this.mazeHeroView ??= this.add(new MazeHeroView(this));
    this.mazeHeroView.show();
    this.setBottomVisible(false);
  }

  private openMaster(): void {
    this.mazeAvatarView ??= this.add(new MazeAvatarView(this));
    this.mazeAvatarView.show();
    this.setBottomVisible(false);
  }

  // ---- the fight ----

  private tick(): void {
    const { model } = this;
    this.drawName();
    if (this.autoAtk && !this.attack?.waiting && model.getDLeft() === 0)
      this.attack = this.applyFunc(MazeConst.MAZE_HERO_ATK_REQ);
    if (this.cid !== undefined) this.box.check(model.getCLeft());
  }

  /** A refused tap leaves the box as it is. Whatever becomes of one that was let go, the next may fall. */
  private takeBox(take: 0 | 1): void {
    const request = this.applyFunc(MazeConst.MAZE_CLICK_REWARD_REQ, take);
    if (take === 0) void request?.done().then(() => this.box.letFall());
  }

  private attackEnemy(): void {
    fingerTapped('maze_enemy_modle');
    this.applyFunc(MazeConst.MAZE_MASTER_ATK_REQ);
  }

  private heroesStrike(damage: number): void {
    this.fight.hit(damage);
    this.fight.strike();
  }

  enterChapter(chapter: number): void {
    if (App.readyNotify) this.entry = this.applyFunc(MazeConst.MAZE_START_FIGHT_REQ, chapter);
    else App.ViewManager.closeView(this);
  }

  /** The heroes march in anew only when the chapter is another one. */
  private startChapter(): void {
    const { model, fight } = this;
    const time = Number(MazeConfig.getInitValue('enterTime'));
    this.autoAtk = false;
    if (this.cid !== model.cid) fight.enterHeroes(time);
    this.cid = model.cid;
    const chapter = model.getCurChapter();
    fight.enterEnemy(chapter?.isBoss() ? (chapter.npcId ?? anyBoss) : MazeConfig.getModel(), time, () => {
      this.autoAtk = true;
      if (fight.enemyArea) fingerWaitsAt(fight.enemyArea, 'maze_enemy_modle');
    });
    this.countCards();
    this.chapterList.setDefaultIndex(model.cid);
  }

  private enemyGone(isWon: boolean): void {
    const { cid } = this.model;
    this.fight.hideEnemy();
    this.autoAtk = false;
    // The player is already on his way to another chapter.
    if (this.entry?.waiting || this.chapterList.getIsMoving()) return;
    const isBoss = MazeConfig.isBoss(cid);
    if (isBoss && !isWon) say(6041);
    const way = isWon && !MazeConfig.isMax(cid) ? 1 : -1;
    this.enterChapter(isBoss ? cid + way : cid);
  }

  private beginAnew(): void {
    say(6044);
    this.countCards();
    this.box.begin();
    this.enterChapter(this.model.cid);
  }

  // ---- chapters ----

  /** The cards of all open chapters, and of the next one. */
  private countCards(): void {
    this.chapterList.setItemCount(Math.min(this.model.getOpen() + 1, this.model.chapters.length));
  }

  private fillCard(slot: CircleSlot, index: number): void {
    slot.item ??= slot.add(new MazeItem());
    (slot.item as MazeItem).setCurData(this.model.chapters[index], this.chapterList);
  }

  /** A boss can be beaten once. Behind the last one there is nothing else to go to. */
  private isBeatenLast = (chapter: number): boolean =>
    MazeConfig.isMax(chapter) && MazeConfig.isBoss(chapter) && this.model.isPass(chapter);

  /** Whether the cards can move to a chapter. At the end of the maze the player is told so. */
  private checkWay(chapter: number): boolean {
    if (chapter > this.model.getOpen()) return false;
    if (!this.isBeatenLast(chapter)) return true;
    say(6040);
    return false;
  }

  private cardsMoved(chapter: number, direction?: number): void {
    const { model, chapterList } = this;
    if (chapter !== model.cid) {
      if (!MazeConfig.isBoss(chapter) || !model.isPass(chapter)) this.enterChapter(chapter);
      else if (direction === next) chapterList.moveToNext();
      else chapterList.moveToPrev();
    }
    chapterList.onSelect();
  }

  private goNext(): void {
    const { model } = this;
    const after = model.cid + 1;
    if (this.isBeatenLast(after)) say(6040);
    else if (!MazeConfig.isMax(model.cid))
      this.enterChapter(MazeConfig.isBoss(after) && model.isPass(after) ? after + 1 : after);
  }
}
