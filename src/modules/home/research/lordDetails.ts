import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addDetailValues } from '#modules/avatar/profile/details.ts';

addDetailValues({ 5: () => modelOf(ControllerConst.Tnoly)?.getTnolyStrength() });
