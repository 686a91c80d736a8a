import { AwardState } from '#framework/ids/AwardState.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { KillMission } from '../hunts/HuntTables.ts';
import { HuntVo } from '../hunts/HuntVo.ts';
import type { ZhangJiaoBody, ZhangJiaoRecord } from './messages.ts';
import { ZhangJiaoConfig } from './ZhangJiaoConfig.ts';
import { ZhangJiaoVo } from './ZhangJiaoVo.ts';

export class ZhangJiaoActVo extends HuntVo {
  protected readonly tables = ZhangJiaoConfig;
  override killCount: number | undefined = 0;
  /** Chests that the lord has won. */
  boxNum: number | undefined;
  /** Where Zhang Jiao stands: one entry for each of his camps. */
  ZhangJiaoList: ZhangJiaoVo[] = [];

  override updateData(body: ZhangJiaoBody): void {
    super.updateData(body);
    this.boxNum = body.bn ?? this.boxNum;
    for (const record of body.vos ?? []) this.refresh(record);
    this.updateMissions(body.killCount, body.ids);
    if (body.rid !== undefined) this.ZhangJiaoList = this.ZhangJiaoList.filter(({ id }) => id !== body.rid);
    if (body.zj) this.refresh(body.zj);
  }

  /** Takes over a record: one who is told again is not a second one. */
  private refresh(record: ZhangJiaoRecord): void {
    const known = this.ZhangJiaoList.find(({ id }) => id === record.id);
    if (known) known.updateData(record);
    else this.ZhangJiaoList.push(new ZhangJiaoVo(record));
  }

  /** What was reached stays so. */
  protected override isReached(mission: KillMission['itemData']): boolean {
    return mission.awdState === AwardState.CAN_GET || super.isReached(mission);
  }

  override forget(): void {
    super.forget();
    this.killCount = 0;
    this.boxNum = undefined;
    this.ZhangJiaoList = [];
  }

  /** The nearest first. */
  getZhanJisoListBySort(): ZhangJiaoVo[] {
    if (!AvatarUtil.getIsSysOpen(SystemId.world, false)) return this.ZhangJiaoList;
    for (const zhangJiao of this.ZhangJiaoList) zhangJiao.updateMoveTime();
    return this.ZhangJiaoList.sort((a, b) => (a.moveTime ?? 0) - (b.moveTime ?? 0));
  }
}
