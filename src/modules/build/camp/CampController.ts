import { handleReply, showServerTip } from '#common/records/handleReply.ts';
import { succeeded } from '#common/records/succeeded.ts';
import { say } from '#common/tips/say.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { BuildingRecord, CityUpdate } from '../build/messages.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import { CampConst } from './CampConst.ts';
import { CampModel } from './CampModel.ts';
import { CampProxy } from './CampProxy.ts';
import type { CampVo } from './CampVo.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Camp]: CampController;
  }
}

/** The finish was asked for too early, or twice. */
const tooEarly = 281;

const campAt = (place: number) => modelOfCity().getBuildByCell(place) as CampVo | undefined;

/** Trains troops in the four barracks. */
export class CampController extends BaseController<CampModel> {
  private readonly proxy = new CampProxy(this);

  constructor() {
    super();
    this.model = new CampModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(CampConst.BUILD_TRAINING_REQ, proxy.buildTrainingReq);
    this.registerFunc(CampConst.BUILD_TRAININGSPEED_REQ, proxy.buildTrainingSpeedReq);
    this.registerFunc(CampConst.BUILD_GETTRAINEE_REQ, proxy.buildGetTraineeReq);
    this.registerFunc(CampConst.BUILD_TRAININGFINISH_REQ, proxy.buildTrainFinishReq);
    this.registerFunc(CampConst.BUILD_TRAINING_CANCEL_REQ, proxy.buildTrainCancelReq);

    this.registerFunc(CampConst.BUILD_TRAINING_RES, this.buildTrainingRes);
    this.registerFunc(CampConst.BUILD_TRAINING_PUSH, this.buildTrainingPush);
    this.registerFunc(CampConst.BUILD_TRAININGSPEED_RES, this.buildTrainingSpeedRes);
    this.registerFunc(CampConst.BUILD_GETTRAINEE_RES, this.buildGetTraineeRes);
    this.registerFunc(CampConst.BUILD_TRAININGFINISH_RES, this.buildTrainFinishRes);
    this.registerFunc(CampConst.BUILD_TRAINING_CANCEL_RES, this.buildTrainCancelRes);
  }

  private change = (body: CityUpdate): void => modelOfCity().refreshBuildDataByService(body);

  private buildTrainingRes(reply: ServerMessage<CityUpdate>, kind: 1 | 2): void {
    if (!handleReply(reply, { change: this.change, model: modelOfCity() })) return;
    this.model.notify(ProtoType.BUILD_TRAINING_RES);
    say(kind === 1 ? 5819 : 5820);
  }

  private buildTrainingPush(reply: ServerMessage<CityUpdate>): void {
    handleReply(reply, { change: this.change, model: this.model });
  }

  private buildTrainingSpeedRes(reply: ServerMessage<Partial<BuildingRecord>>, place: number): void {
    const change = (body: Partial<BuildingRecord>) => campAt(place)?.refreshDatasByService(body);
    if (handleReply(reply, { change, model: modelOfCity() })) say(1369);
  }

  private buildGetTraineeRes(reply: ServerMessage<CityUpdate>): void {
    if (!handleReply(reply, { change: this.change, model: modelOfCity() })) return;
    say(5818);
    App.SoundManager?.playEffect(SoundConst.reap_soldier);
  }

  /** Nothing changes here: the new teams come with a push. */
  private buildTrainFinishRes(reply: ServerMessage): void {
    if (reply.head.state === tooEarly) return;
    if (succeeded(reply)) say(5838);
    else showServerTip(reply);
  }

  private buildTrainCancelRes(reply: ServerMessage<{ rm?: number }>, place: number): void {
    handleReply(reply, { change: ({ rm }) => rm && campAt(place)?.removeById(rm), model: modelOfCity() });
  }
}

registerClass('CampController', CampController);
