import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { addPlay } from '../warhall/plays.ts';
import { WarPlayConst } from '../warhall/WarHallConst.ts';

function enterMaze(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.maze) || !App.readyNotify) return;
  modelOf(ControllerConst.Maze)?.setLoginState(0);
  App.ViewManager.open(ViewConst.Maze);
}

addPlay(WarPlayConst.MAZE, {
  enter: enterMaze,
  dot: () => modelOf(ControllerConst.Maze)?.getRedNum(),
  finger: 'maze_enter_btn',
});
