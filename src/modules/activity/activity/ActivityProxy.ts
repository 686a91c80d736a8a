import { BaseProxy } from '#framework/BaseProxy.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { ActivityController } from './ActivityController.ts';
import { ActivityUtil } from './ActivityUtil.ts';

/** What the server tells of the events. */
export class ActivityProxy extends BaseProxy<ActivityController> {
  constructor(controller: ActivityController) {
    super(controller);
    this.listen('ACTIVITY_START_PUSH', (event, key) => this.change(key, () => this.model.addAct(event, key)));
    this.listen(['ACTIVITY_EFFECT_PUSH', 'ACTIVITY_END_PUSH'], (event, key) =>
      this.change(key, () => this.model.updateActivityData(event, key)),
    );
    this.listen('ACTIVITY_REMOVE_PUSH', ({ id }, key) => this.change(key, () => this.model.removeAct(id, key)));
    this.listen('ACTIVITY_RESET_PUSH', (events, key) =>
      this.change(key, () => this.model.resetActivityData(events, key)),
    );
    this.listenInAnyState('ACTIVITY_REFRESH_PUSH', (event, key) => {
      if (!ActivityUtil.getActivityModelById(event.id ?? 0)?.actData) return;
      this.change(key, () => this.model.updateActivityData(event, key));
    });
  }

  load = () =>
    this.requestAlways('ACTIVITY_LOADOPERATE_REQ', {}, (events, key) =>
      this.change(key, () => this.model.initActivityData(events, key)),
    ).done();

  /** The event's own listeners have heard of it; now those of all events do. */
  private change(notice: WireNotice, apply: () => void): void {
    apply();
    this.model.notify(notice);
  }
}
