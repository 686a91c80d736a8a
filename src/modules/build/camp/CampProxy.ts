import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { CampConst } from './CampConst.ts';

export class CampProxy extends BaseProxy {
  constructor(controller: BaseController) {
    super(controller);
    this.receiveServerMsg(ProtoType.BUILD_TRAINING_PUSH, CampConst.BUILD_TRAINING_PUSH);
  }

  buildTrainingReq = (loc: number, num: number, costType: 1 | 2) =>
    this.requestById('BUILD_TRAINING_REQ', { loc, num, costType }, CampConst.BUILD_TRAINING_RES, costType);
  buildTrainingSpeedReq = (loc: number, t: 1 | 2 | 3, itemId?: number, num?: number) =>
    this.requestById(
      'BUILD_TRAININGSPEED_REQ',
      { loc, t, ...(t > 1 && { itemId, num }) },
      CampConst.BUILD_TRAININGSPEED_RES,
      loc,
    );
  buildGetTraineeReq = (loc: number, uuid?: number) =>
    this.requestById('BUILD_GETTRAINEE_REQ', { loc, ...(uuid && { uuid }) }, CampConst.BUILD_GETTRAINEE_RES);
  buildTrainFinishReq = (loc: number) =>
    this.requestById('BUILD_TRAININGFINISH_REQ', { loc }, CampConst.BUILD_TRAININGFINISH_RES);
  buildTrainCancelReq = (loc: number, uuid: number) =>
    this.requestById('BUILD_TRAINING_CANCEL_REQ', { loc, uuid }, CampConst.BUILD_TRAINING_CANCEL_RES, loc);
}

registerClass('CampProxy', CampProxy);
