import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, openIf } from '../warhall/plays.ts';
import { WarPlayConst } from '../warhall/WarHallConst.ts';
import { TeamwarConfig } from './TeamwarConfig.ts';

addPlay(WarPlayConst.Teamwar, {
  enter: openIf(SystemId.teamWar, ViewConst.TeamwarMainView),
  dot: () => modelOf(ControllerConst.Teamwar)?.getRedNum(),
  line: () => App.tr(20947, modelOf(ControllerConst.Teamwar)?.count, TeamwarConfig.getInitValue('timeChallenge')),
  rest: () => modelOf(ControllerConst.Teamwar)?.rest,
  notice: 18,
});
