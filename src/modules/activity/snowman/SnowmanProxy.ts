import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { SnowmanController } from './SnowmanController.ts';

export class SnowmanProxy extends ActivityBaseProxy<SnowmanController> {
  constructor(controller: SnowmanController) {
    super(controller);
    this.listenInAnyState('SNOWMAN_PUSH', this.merge);
  }

  load = () => this.requestAlways('SNOWMAN_LOAD_REQ', {}, this.merge).done();
}
