import { FunctionID } from '#boot/platform/FunctionID.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { later } from '../later.ts';
import { modelOf } from '../modelOf.ts';
import { LoadEvent } from '../stage/LoadEvent.ts';
import { BaseScene } from './BaseScene.ts';
import { LayerManager } from './LayerManager.ts';

/** The main quest after which the chapter begins with its animation. */
const questOfAnimation = 10015;

/** The first chapter of a new player. */
export class GuideChapterScene extends BaseScene {
  override onEnter(): void {
    super.onEnter();
    const { UI_Main, UI_Popup, UI_Tips, UI_Tips_Top, GUIDE } = LayerManager;
    for (const layer of [UI_Main, UI_Popup, UI_Tips, UI_Tips_Top, GUIDE]) this.addLayer(layer);
    later.GameUtils?.adapterDeal();
    if (platform.enableFunc(FunctionID.PLAY_NEW_GUILD_ANIM)) {
      const quest = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
      if (quest?.id === questOfAnimation && quest.isFinished === 1) later.SequeneceUtils?.showAnimationView();
    } else void App.ResourceUtils.loadGroup('chapter_preload');
    App.ViewManager.open(ViewConst.GuideChapter);
    // The map stands among the dialogs, but is the scene's ground: who closes them all must not take it along.
    App.ViewManager.setAutoClose(ViewConst.GuideChapter, false);
    App.GameMain.sendLoadEvent(LoadEvent.SCENE_ENTER);
    if (App.MCUtils) App.MCUtils.isNoDispose = true;
  }

  override onExit(): void {
    App.ViewManager.setAutoClose(ViewConst.GuideChapter, true);
    super.onExit();
  }
}
