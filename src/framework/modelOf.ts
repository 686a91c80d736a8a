import type { BaseModel } from './BaseModel.ts';
import { ControllerManager } from './ControllerManager.ts';
import { ControllerConst } from './ids/ControllerConst.ts';
import type { ControllerOf, ModelOf, ModuleId } from './Modules.ts';

/**
 * A module's model: `modelOf(ControllerConst.Avatar)?.getLv()`. Every login brings another one, so ask anew instead of
 * keeping it. Absent while the module does not exist, or if it could not start.
 */
export const modelOf = <Id extends ModuleId>(module: Id): ModelOf<Id> | undefined =>
  ControllerManager.getInstance().getControllerModel(module);

/** A module's controller, which lives for the whole run. */
export const controllerOf = <Id extends ModuleId>(module: Id): ControllerOf<Id> | undefined =>
  ControllerManager.getInstance().getController(module);

/** Whether a notice comes from that module. Each login has other models. */
export const isModelOf = (model: BaseModel, module: keyof typeof ControllerConst): boolean =>
  model === modelOf(ControllerConst[module]);
