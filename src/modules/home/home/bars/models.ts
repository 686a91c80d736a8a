/*
 * Tells the models of events from all others and gives them a common type.
 */
import type { BaseModel } from '#framework/BaseModel.ts';

/** An event, whatever its kind. */
interface EventModel extends BaseModel {
  /** `ActivityType` */
  readonly actType: number;
  readonly isExist: boolean;
  readonly openState: boolean;
  getRedNum(): number;
}

/**
 * Only the presence of `actType` counts: a value of 0 passes too, and the other members are not
 * checked.
 */
export const isEventModel = (model: BaseModel): model is EventModel => 'actType' in model;
