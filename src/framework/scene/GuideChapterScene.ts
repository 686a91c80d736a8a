import { FunctionID } from '#boot/platform/FunctionID.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { later } from '../later.ts';
import { modelOf } from '../modelOf.ts';
import { LoadEvent } from '../stage/LoadEvent.ts';
import { BaseScene } from './BaseScene.ts';
import { LayerManager } from './LayerManager.ts';

/** The main quest that a new player has done by coming. Until he has its reward, the chapter begins with all that is told. */
const firstQuest = 10015;

/** The first chapter of a new player. */
export class GuideChapterScene extends BaseScene {
  override onEnter(): void {
    super.onEnter();
    const { UI_Main, UI_Popup, UI_Tips, UI_Tips_Top, GUIDE } = LayerManager;
    for (const layer of [UI_Main, UI_Popup, UI_Tips, UI_Tips_Top, GUIDE]) this.addLayer(layer);
    later.GameUtils?.adapterDeal();
    const quest = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    const isNew = quest?.id === firstQuest && quest.isFinished === 1;
    if (!platform.enableFunc(FunctionID.PLAY_NEW_GUILD_ANIM)) void App.ResourceUtils.loadGroup('chapter_preload');
    else if (isNew) later.SequeneceUtils?.showAnimationView();
    if (isNew) later.SequeneceUtils?.showGreeting();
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
