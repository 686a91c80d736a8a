import { FunctionID } from '#boot/platform/FunctionID.ts';
import { say } from '#common/tips/say.ts';
import type { Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Notice } from '#framework/Notice.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { FightDialogView } from '../dialogue/FightDialogView.ts';
import { FightConfig } from './FightConfig.ts';
import type { FightInfluence } from './FightConst.ts';
import type { FightController } from './FightController.ts';
import type { BattleReport } from './messages.ts';
import { FightViewSkin } from './scene/FightViewSkin.ts';
import { Hud } from './scene/Hud.ts';
import { Opening } from './scene/Opening.ts';
import { Playback, type Screen } from './scene/Playback.ts';
import { DialogueKind } from './scene/Script.ts';
import { Switches } from './scene/Switches.ts';
import { showGround } from './scene/showGround.ts';
import { TestTools } from './scene/TestTools.ts';

const usualGround = 'v1_bg_zhubeijing2_png';

/** The screen on which a battle is replayed. The controller says which one, and sees to what follows it. */
export class FightView extends viewOf(FightViewSkin)<FightController> implements Screen {
  playback: Playback | undefined;
  private readonly hud = new Hud(this);
  private readonly opening = new Opening(this);
  private switches!: Switches;
  private testTools!: TestTools;
  private fightDialogView: FightDialogView | undefined;
  private tuneBefore = '';

  protected override childrenCreated(): void {
    this.setResGp('release_fight');
    this.switches = new Switches(this);
    this.testTools = new TestTools(this, (report) => this.initGame(report));
    // Effects come and go in every frame: the drawing library would put the whole field together anew for each.
    for (const layer of [
      this.objGroup,
      this.buffGroup,
      this.skillGroup,
      this.blackGroup,
      this.flyTextGroup,
      this.viewGroup,
    ]) {
      layer.ownLayer = true;
    }
    this.jumpBtn.on('tap', this.jumpBtnTouch, this);
    this.on('resize', () => this.hud.onResize(this.width));
  }

  override open(): void {
    if (this.isShow()) return;
    super.open();
    const { rpt, isTest = false, isNoJump = false, postVo } = this.controller.viewData;
    App.ViewManager.fixScreen(this);
    App.ViewManager.addFullDlg(this);
    this.playMusic();
    this.jumpBtn.grey = isNoJump;
    this.testTools.show(isTest);
    this.initGame(rpt);
    if (this.playback?.isGuideFight) App.ViewManager.open(ViewConst.FightGuide, () => this.jumpBtnTouch());
    if (postVo?.b === 0) this.hud.showHint(postVo.id);
  }

  private playMusic(): void {
    const { SoundManager: sounds, MathUtils } = App;
    this.tuneBefore = sounds?.getCurrBg() ?? '';
    sounds?.playBg(MathUtils.randomArray([SoundConst.battle_bgm_1, SoundConst.battle_bgm_2]) ?? '');
    sounds?.playEffect(SoundConst.battle_start);
  }

  /** Without a report, the field stays empty. */
  private initGame(report: BattleReport | undefined): void {
    this.cleanAllObj();
    // Started first: if the report can't be laid out, the next frame ends the battle.
    App.TimerManager.doFrame(1, 0, this.onUpdateFrame, this);
    this.testTools.prevRpt = report;
    void showGround(this, report?.bs || usualGround);
    if (report?.log && platform.enableFunc(FunctionID.DISABLE_FIGHT_TEST)) Log.trace(report.log);
    const playback = report && new Playback(this, report, this.controller.viewData);
    this.playback = playback;
    App.SoundManager?.prepare(playback?.sounds ?? []);
    playback?.initScene();
    this.hud.show(playback);
    this.switches.apply(playback);
    for (const part of [this.topGrp, this.jumpBtn, this.speedBtn]) part.visible = !playback?.isGuideFight;
    if (playback) this.start(playback);
  }

  private start({ script, isGuideFight }: Playback): void {
    const speak = () => script.checkFightDialog(DialogueKind.opening);
    script.checkHeroShow();
    this.opening.zoomIn();
    if (isGuideFight) speak();
    else this.opening.showBanner(speak);
  }

  private onUpdateFrame(frameTime: number): void {
    const { playback } = this;
    try {
      const isOver = playback?.onUpdateFrame(frameTime) ?? true;
      this.hud.showTime(playback?.time ?? 0);
      if (!isOver) return;
    } catch (error) {
      Log.error('The battle could not be played to its end:', error);
    }
    App.TimerManager.remove(this.onUpdateFrame, this);
    if (this.controller.viewData.isTest) return;
    App.ViewManager.close(ViewConst.FightGuide);
    const end = () => this.controller.endBattle();
    if (!playback?.isGuideFight || !App.ViewManager.open(ViewConst.GuideStory, end)) end();
  }

  private jumpBtnTouch(): void {
    if (this.controller.viewData.isNoJump) say(3135);
    else this.controller.endBattle();
  }

  override windowResized(): void {
    this.playback?.camera.show();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { testReport } = this.controller.model;
    if (notice === ProtoType.GET_RPT_RES && this.controller.viewData.isTest) this.initGame(testReport);
    if (notice === ProtoType.AVATAR_PLAYSPED_RES || notice === ProtoType.AVATAR_SETTINGUPDATE_RES) {
      this.switches.apply(this.playback);
    }
  }

  updateGameHp(side: FightInfluence, change: number): void {
    this.hud.updateGameHp(side, change);
  }

  showDialogue(lines: string, done: () => void): void {
    this.fightDialogView ??= this.add(new FightDialogView(FightConfig.getDialogue), this.indexOf(this.jumpBtn));
    this.fightDialogView.open(lines, done);
  }

  /** Where a unit stands, as another part measures it. */
  getHeroPosInTarget(side: FightInfluence, pos: number, target: Part): Point | undefined {
    const unit = this.playback?.armies.getHero(side, pos);
    const onStage = unit && toStage(this.objGroup, unit.x, unit.y);
    return onStage && toLocal(target, onStage.x, onStage.y);
  }

  private cleanAllObj(): void {
    App.TimerManager.remove(this.onUpdateFrame, this);
    this.opening.stop();
    this.fightDialogView?.distory();
    this.fightDialogView = undefined;
    this.playback?.cleanAllObj();
    this.playback = undefined;
  }

  override close(): void {
    super.close();
    this.controller.sceneClosed();
    App.ViewManager.removeFullDlg(this);
    App.ViewManager.close(ViewConst.FightGuide);
    this.cleanAllObj();
    this.hud.close();
    App.SkeletonUtils?.destroyRes();
    App.MCUtils?.destroyRes(true);
    if (this.tuneBefore) App.SoundManager?.playBg(this.tuneBefore);
  }
}
