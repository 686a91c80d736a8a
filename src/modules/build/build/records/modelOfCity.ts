import { App } from '../../../../framework/App.ts';
import { ControllerConst } from '../../../../framework/ids/ControllerConst.ts';
import type { BuildModel } from '../BuildModel.ts';

/** The model of all buildings. Each login has another one. */
export const modelOfCity = (): BuildModel => App.ControllerManager.getControllerModel(ControllerConst.Build) as BuildModel;
