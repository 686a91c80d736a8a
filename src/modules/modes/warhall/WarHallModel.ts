import { Log } from '#engine/Log.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { playOf } from './plays.ts';
import { WarHallConfig } from './WarHallConfig.ts';
import { WarHallType } from './WarHallConst.ts';

/** Which plays the war hall lists, and where something waits. The plays themselves are kept by their own modules. */
export class WarHallModel extends BaseModel {
  /** By tab: the plays in which something waited when that was last asked. */
  redDot: Record<number, number[]> = {};

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.WarHallView);
  }

  isShow(play: number): boolean {
    const row = WarHallConfig.getBaseData(play);
    if (!row) Log.trace('id error', play);
    return row?.show === 1 && playOf(play)?.exists?.() !== false;
  }

  isUnLock(play: number): boolean {
    const system = WarHallConfig.getBaseData(play)?.open;
    return !!system && this.isShow(play) && AvatarUtil.getIsSysOpen(system, false);
  }

  getDayRedDot(type: WarHallType): 0 | 1 {
    this.redDot = {};
    for (const row of Object.values(WarHallConfig.playInfos)) {
      const play = playOf(row.id);
      const waits = play && this.isUnLock(row.id) && (play.tabDot ?? play.dot)?.();
      if (waits) this.redDot[row.type] = [...(this.redDot[row.type] ?? []), row.id];
    }
    return this.redDot[type] ? 1 : 0;
  }

  getIsWarHallRed(): boolean {
    return Object.values(WarHallType).some((type) => this.getDayRedDot(type) === 1);
  }
}
