import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, open } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';
import { CentralPlainsState } from './CentralPlainsConst.ts';

addPlay(WarPlayConst.CentralPlains, {
  enter: open(ViewConst.CentralPlainsMainView),
  dot: () => modelOf(ControllerConst.CentralPlains)?.getRedNum(),
  exists: () => modelOf(ControllerConst.CentralPlains)?.s !== CentralPlainsState.notExist,
});
