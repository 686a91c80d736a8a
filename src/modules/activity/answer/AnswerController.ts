import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AnswerConst } from './AnswerConst.ts';
import './cityCheck.ts';
import { AnswerModel } from './AnswerModel.ts';
import { AnswerProxy } from './AnswerProxy.ts';
import { views } from './views.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Answer]: AnswerController;
  }
}

/** The quiz that all lords answer at once, and questions to one lord alone. */
export class AnswerController extends BaseController<AnswerModel> {
  private readonly proxy = new AnswerProxy(this);

  constructor() {
    super();
    this.model = new AnswerModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(AnswerConst.ANSWER_LOAD_REQ, proxy.load);
    this.registerFunc(AnswerConst.ANSWER_ENTER_ROOM_REQ, proxy.enter);
    this.registerFunc(AnswerConst.ANSWER_ANSWER_REQ, proxy.reply);
    this.registerFunc(AnswerConst.ANSWER_GET_RANKAWARD_REQ, proxy.claim);
    this.registerFunc(AnswerConst.ANSWER_PRINCIPAL_LOAD_REQ, proxy.loadPersonal);
    this.registerFunc(AnswerConst.ANSWER_PRINCIPAL_OPEN_REQ, proxy.openPersonal);
    this.registerFunc(AnswerConst.ANSWER_PRINCIPAL_ANSWER_REQ, proxy.replyPersonal);
    this.registerFunc(AnswerConst.ANSWER_PRINCIPAL_CLOSE_REQ, proxy.closePersonal);
  }
}
