import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addDetailValues } from '#modules/avatar/profile/details.ts';
import { CityWallUtil } from './CityWallUtil.ts';

addDetailValues({
  4: () => modelOf(ControllerConst.CityWall)?.getTrapStrength(),
  40: () => CityWallUtil.getTrapCapacity(),
});
