import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ShowSeqType } from '#common/popups/ShowSeqType.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { ChatConst } from '#modules/chat/chat/ChatConst.ts';
import { FightConfig } from './FightConfig.ts';
import { FightConst } from './FightConst.ts';
import { FightModel } from './FightModel.ts';
import { FightProxy } from './FightProxy.ts';
import type { FightPost, FightViewData } from './FightViewData.ts';
import type { BattleReport } from './messages.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Fight]: FightController;
  }
}

/** The screens that lead to a battle. */
const before = [
  ViewConst.Embattle,
  ViewConst.EmbattleSingle,
  ViewConst.BoxDetail,
  ViewConst.BattleSuccess,
  ViewConst.BattleFail,
  ViewConst.PrewarDrillDetailView,
  ViewConst.ChapterPost,
  ViewConst.PostDetail,
  ViewConst.PassKillGeneralMain,
];

const testMode: FightViewData = { closeDelay: 0, isTest: true };

/** Plays battles one after the other, and sees to it that each one's completion runs once, however the battle ends. */
export class FightController extends BaseController<FightModel> {
  /** The one that is playing comes first, until its end has been handled. */
  private battles: FightViewData[] = [];

  constructor() {
    super();
    this.model = new FightModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(FightConst.openFightView, this.openFightView);
    this.registerFunc(FightConst.closeFightView, () => App.ViewManager.close(ViewConst.Fight));
    this.registerFunc(FightConst.playReport, this.playReport);
    this.registerFunc(FightConst.playReportTest, () => this.play(testMode));
    this.registerFunc(FightConst.GET_RPT_REQ, new FightProxy(this).getReport);
  }

  get viewData(): FightViewData {
    return this.battles[0] ?? testMode;
  }

  /** `completeFunc` runs when the scene has closed. The wait after the decision is the table's, whatever `_delay` says. */
  playReport(
    rpt: BattleReport,
    _delay?: number,
    completeFunc?: () => unknown,
    isDefer?: boolean,
    isNoJump?: boolean,
    postVo?: FightPost,
  ): void {
    const closeDelay = 1000 * Math.trunc(FightConfig.getInitNumber('judgeLate'));
    this.play({ rpt, closeDelay, completeFunc, isDefer, isNoJump, postVo });
  }

  private play(battle: FightViewData): void {
    if (this.battles.push(battle) === 1) this.openFightView();
  }

  private openFightView(): void {
    if (this.battles.length === 0) this.battles.push(testMode);
    for (const view of before) App.ViewManager.close(view);
    App.NewGuideManager?.hideFinger();
    // Most modes hold the queue from their request on. For the others popups would lie over the battle.
    if (SequeneceUtils.getIsSequeneceFree()) SequeneceUtils.showSequenceFunc(ShowSeqType.Fight);
    App.ViewManager.open(ViewConst.Fight);
  }

  /** The battle is over, or skipped. */
  endBattle(): void {
    if (!App.ViewManager.isOpen(ViewConst.Fight)) return;
    App.ViewManager.close(ViewConst.Fight);
    this.funcCallBack();
  }

  /** Whoever else closes the scene may be about to close all that the completion would open. So that waits a frame. */
  sceneClosed(): void {
    App.TimerManager.doFrame(1, 0, this.funcCallBack, this);
  }

  private funcCallBack(): void {
    if (App.SceneManager.isChanging) return;
    App.TimerManager.remove(this.funcCallBack, this);
    // The player has left the game.
    if (!LayerManager.UI_Popup.onStage) {
      this.battles = [];
      return;
    }
    // Results wait in the queue until the last battle is over: the next one would close them.
    if (SequeneceUtils.getIsSequeneceFree()) SequeneceUtils.showSequenceFunc(ShowSeqType.Fight);
    try {
      this.viewData.completeFunc?.();
    } catch (error) {
      Log.error('What follows a battle failed:', error);
    }
    this.battles.shift();
    if (this.battles.length > 0) {
      this.openFightView();
      return;
    }
    SequeneceUtils.showNextSequenceFunc();
    modelOf(ControllerConst.Chat)?.openAnnouncement();
    App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.openHorningScrollingCheck);
  }
}
