import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { CityUpdate } from '../build/messages.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import type { CampController } from './CampController.ts';
import type { CampVo } from './CampVo.ts';

const campAt = (place: number) => modelOfCity().getBuildByCell(place) as CampVo | undefined;

/** What the barracks ask of the server. Their records stand in the city's model. */
export class CampProxy extends BaseProxy<CampController> {
  constructor(controller: CampController) {
    super(controller);
    this.listen('BUILD_TRAINING_PUSH', (update) => {
      modelOfCity().refreshBuildDataByService(update);
      this.model.notify();
    });
  }

  buildTrainingReq = (loc: number, num: number, costType: 1 | 2) =>
    this.request('BUILD_TRAINING_REQ', { loc, num, costType }, (update, key) => {
      merge(update);
      this.model.notify(key, loc, num);
      say(costType === 1 ? 5819 : 5820);
    });
  buildTrainingSpeedReq = (loc: number, t: 1 | 2 | 3, itemId?: number, num?: number) =>
    this.request('BUILD_TRAININGSPEED_REQ', { loc, t, ...(t > 1 && { itemId, num }) }, (record) => {
      campAt(loc)?.refreshDatasByService(record);
      modelOfCity().notify();
      say(1369);
    });
  buildGetTraineeReq = (loc: number, uuid?: number) =>
    this.request('BUILD_GETTRAINEE_REQ', { loc, ...(uuid && { uuid }) }, (update) => {
      merge(update);
      say(5818);
      App.SoundManager?.playEffect(SoundConst.reap_soldier);
    });
  /** Its reply changes nothing: the new teams come with a push. */
  buildTrainFinishReq = (loc: number) => this.requestSilently('BUILD_TRAININGFINISH_REQ', { loc }, () => say(5838));
  buildTrainCancelReq = (loc: number, uuid: number) =>
    this.request('BUILD_TRAINING_CANCEL_REQ', { loc, uuid }, ({ rm }) => {
      if (rm) campAt(loc)?.removeById(rm);
      modelOfCity().notify();
    });
}

function merge(update: CityUpdate): void {
  modelOfCity().refreshBuildDataByService(update);
  modelOfCity().notify();
}
