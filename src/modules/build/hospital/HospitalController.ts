import { handleReply } from '#common/records/handleReply.ts';
import { say } from '#common/tips/say.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { CityUpdate } from '../build/messages.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import { HospitalConst } from './HospitalConst.ts';
import { HospitalModel } from './HospitalModel.ts';
import { HospitalProxy } from './HospitalProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Hospital]: HospitalController;
  }
}

/** Heals the wounded. */
export class HospitalController extends BaseController<HospitalModel> {
  private readonly proxy = new HospitalProxy(this);

  constructor() {
    super();
    this.model = new HospitalModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(HospitalConst.BUILD_HEAL_REQ, proxy.healReq);
    this.registerFunc(HospitalConst.BUILD_GETHEAL_REQ, proxy.getHealReq);
    this.registerFunc(HospitalConst.BUILD_HEALFINISH_REQ, proxy.healFinishReq);
    this.registerFunc(HospitalConst.BUILD_HEALSPEED_REQ, proxy.healSpeedReq);

    this.registerFunc(HospitalConst.BUILD_HEAL_RES, this.healRes);
    this.registerFunc(HospitalConst.BUILD_GETHEAL_RES, this.healGetRes);
    this.registerFunc(HospitalConst.BUILD_HEALFINISH_RES, this.apply);
    this.registerFunc(HospitalConst.BUILD_HEALSPEED_RES, this.speedRes);
  }

  private apply(reply: ServerMessage<CityUpdate>): boolean {
    const model = modelOfCity();
    return handleReply(reply, { change: (body) => model.refreshBuildDataByService(body), model });
  }

  private healRes(reply: ServerMessage<MessageBody<'BUILD_HEAL_RES'>>): void {
    if (!this.apply(reply)) return;
    if (reply.body.hoss === 2) say(9012);
    else {
      say(9017);
      App.ViewManager.close(ViewConst.HospitalView);
    }
  }

  private healGetRes(reply: ServerMessage<MessageBody<'BUILD_GETHEAL_RES'>>): void {
    if (!this.apply(reply)) return;
    say(9011, reply.body.hosc);
    App.SoundManager?.playEffect(SoundConst.reap_soldier);
  }

  private speedRes(reply: ServerMessage<CityUpdate>): void {
    if (this.apply(reply)) say(1369);
  }
}

registerClass('HospitalController', HospitalController);
