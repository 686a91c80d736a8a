import type { BaseController } from '#framework/BaseController.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { SnowmanModel } from './SnowmanModel.ts';

export class SnowmanProxy extends ActivityBaseProxy<SnowmanModel> {
  constructor(controller: BaseController<SnowmanModel>) {
    super(controller);
    this.listenInAnyState('SNOWMAN_PUSH', this.merge);
  }

  load = () => this.requestAlways('SNOWMAN_LOAD_REQ', {}, this.merge).done();
}
