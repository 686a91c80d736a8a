import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addDetailValues } from '#modules/avatar/profile/details.ts';

addDetailValues({ 2: () => modelOf(ControllerConst.Hero)?.getAllHeroSc() });
