import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** Whether a notice comes from that module. Each login has other models. */
export const isModelOf = (model: BaseModel, module: keyof typeof ControllerConst): boolean =>
  model === modelOf(ControllerConst[module]);

/** An event, whatever its kind. */
interface EventModel extends BaseModel {
  /** `ActivityType` */
  readonly actType: number;
  readonly isExist: boolean;
  readonly openState: boolean;
  getRedNum(): number;
}

export const isEventModel = (model: BaseModel): model is EventModel => 'actType' in model;
