import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { TnolyModel } from './TnolyModel.ts';

/** The model of research. Each login has another one. */
export const modelOfResearch = (): TnolyModel => modelOf(ControllerConst.Tnoly) as TnolyModel;
