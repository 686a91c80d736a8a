import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { SceneConsts } from '../ids/SceneConsts.ts';
import { later } from '../later.ts';
import { controllerOf, modelOf } from '../modelOf.ts';

/** Runs the first scene of a login. */
export function prepareScene(): void {
  for (const module of [ControllerConst.Ship, ControllerConst.Home, ControllerConst.World]) {
    controllerOf(module)?.initData();
  }
  later.SequeneceUtils?.initData();
  const { preface, cr } = modelOf(ControllerConst.Avatar)?.getAvatarInfo() ?? {};
  App.SceneManager.runScene(preface === 0 ? SceneConsts.GUIDECHAPTER : SceneConsts.HOME);
  const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
  if (task?.isFinished === 1) later.SequeneceUtils?.showDlgTaskPrize(task);

  if (cr) void platform.fireEvent(FireEventType.UPDATEROLE, 'createRole');
  void platform.fireEvent(FireEventType.UPDATEROLE, 'enterGame');
  void platform.fireEvent(FireEventType.COLLECT, cr ? CollectConst.CREATEROLE : CollectConst.ENTERGAME);
}
