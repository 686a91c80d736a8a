import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** A quest, as far as one line shows it. */
export interface HomeTask {
  readonly id: number;
  readonly desc: string;
  readonly curNum: number;
  readonly targetNum: number;
  readonly state: number;
  /** Leads to where it is done; split at its ":". */
  readonly linked: readonly string[];
}

/** The story: the next goal of the running chapter, or the level that opens the next one. */
export type HomePlot =
  | { readonly lock: true; readonly lvl: number; readonly next: number }
  | {
      readonly lock?: undefined;
      readonly x: number;
      readonly y: number;
      readonly desc: string;
      readonly canTake: boolean;
    };

/** Whether a notice comes from that module. Each login has other models. */
export const isModelOf = (model: BaseModel, module: keyof typeof ControllerConst): boolean =>
  model === modelOf(ControllerConst[module]);

/** An event, whatever its kind. */
export interface EventModel extends BaseModel {
  /** `ActivityType` */
  readonly actType: number;
  readonly isExist: boolean;
  readonly openState: boolean;
  getRedNum(): number;
}

export const isEventModel = (model: BaseModel): model is EventModel => 'actType' in model;
