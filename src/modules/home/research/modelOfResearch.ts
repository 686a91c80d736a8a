import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { TnolyModel } from './TnolyModel.ts';

/** The model of research. Each login has another one. */
export const modelOfResearch = (): TnolyModel =>
  App.ControllerManager.getControllerModel(ControllerConst.Tnoly) as TnolyModel;
