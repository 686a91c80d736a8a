import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { WelfareBulletinConst } from '../../welfareBulletin/WelfareBulletinConst.ts';
import type { ActivityTab } from '../ActivityUtil.ts';
import { EventHub } from './EventHub.ts';

/** The hub of contests, games and festivals. */
export class ActivityMainView extends EventHub {
  protected override _commGroups = ['release_activity'];

  protected get type() {
    return ActivityType.ACTIVITY;
  }

  /** The notices may have changed since they were loaded. */
  protected override openPage(tab: ActivityTab): void {
    if (tab.actId === ActivityIds.WELFARE_BULLETIN && !App.ViewManager.isOpen(tab.view))
      App.ControllerManager.applyFunc(ControllerConst.WelfareBulletin, WelfareBulletinConst.BULLETIN_INFO_REQ);
    super.openPage(tab);
  }
}
