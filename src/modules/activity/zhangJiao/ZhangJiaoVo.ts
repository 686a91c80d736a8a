import { DateUtils } from '#common/time/DateUtils.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { ZhangJiaoRecord } from './messages.ts';

/** Zhang Jiao where he stands on the map. */
export class ZhangJiaoVo {
  id = 0;
  rTid = 0;
  x = 0;
  y = 0;
  /** Seconds until he leaves, as of `lastRefreshTime`. */
  cd = 0;
  /** Troops that he has left, and had. */
  trp = 0;
  ztrp = 0;
  lastRefreshTime = 0;
  /** Seconds of the way there; absent while the world is closed to the lord. */
  moveTime: number | undefined;

  constructor(record: ZhangJiaoRecord) {
    this.updateData(record);
  }

  updateData({ id, rTid, x, y, cd, trp, ztrp }: ZhangJiaoRecord): void {
    this.id = id;
    this.rTid = rTid;
    this.x = x;
    this.y = y;
    this.cd = cd;
    this.trp = trp;
    this.ztrp = ztrp;
    this.lastRefreshTime = DateUtils.getTime(true);
  }

  updateMoveTime(): void {
    this.moveTime = WorldUtils.getMoveTime(this.x, this.y, [EffectTypeIds.MoveSpeed]);
  }
}
