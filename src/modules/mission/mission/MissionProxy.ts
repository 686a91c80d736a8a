import { FireEventType } from '#boot/platform/FireEventType.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import type { WireNotice } from '#framework/Notice.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { announceUnlock } from './announceUnlock.ts';
import { claimedAlready } from './MissionConst.ts';
import type { MissionController } from './MissionController.ts';
import type { MissionUpdate } from './messages.ts';

/** What the tasks ask of the server, and what its answers do. */
export class MissionProxy extends BaseProxy<MissionController> {
  constructor(controller: MissionController) {
    super(controller);
    this.listen('MISSION_UPDATE_PUSH', (update) => this.merge(update));
    this.listen(
      'MISSION_FINISH_RES',
      (claim, key) => {
        this.model.removeMission(claim.id, claim.ty);
        this.merge(claim, key);
        SequeneceUtils.afterNewLevel(() => ItemUtils.showItems(claim.ob, true, false));
        announceUnlock(SysOpenKind.MISSION, claim.id);
        void platform.fireEvent(FireEventType.COLLECT, 'StartTrial');
      },
      (state, reply) => {
        if (state !== claimedAlready) showServerTip(reply);
      },
    );
  }

  load = () => this.requestAlways('MISSION_LOAD_REQ', {}, (update) => this.merge(update)).done();
  claim = (id: number) => {
    this.model.claim = { id, request: this.request('MISSION_FINISH_REQ', { id }) };
    return this.model.claim.request;
  };
  check = (missionId: number) => this.requestOnce('MISSION_CHECK_FINISH_REQ', { missionId });
  openBox = (sc: number) =>
    this.request('MISSION_GET_DAILY_TRS_REQ', { sc }, (update) => {
      this.merge(update);
      ItemUtils.showItems(update.ob);
    });

  private merge(update: MissionUpdate, notice?: WireNotice): void {
    this.model.refreshDatasByService(update);
    this.model.notify(notice);
  }
}
