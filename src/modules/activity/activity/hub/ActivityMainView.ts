import { ActivityType } from '#framework/ids/ActivityType.ts';
import { EventHub } from './EventHub.ts';

/** The hub of contests, games and festivals. */
export class ActivityMainView extends EventHub {
  protected override _commGroups = ['release_activity'];

  protected get type() {
    return ActivityType.ACTIVITY;
  }
}
