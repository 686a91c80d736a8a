import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { foeRow } from '../hunts/foeRow.ts';
import { ZhangJiaoConfig } from './ZhangJiaoConfig.ts';
import { openLevel } from './ZhangJiaoModel.ts';
import type { ZhangJiaoVo } from './ZhangJiaoVo.ts';

/** Zhang Jiao in one of his camps. */
export class KillZhangJiaoItem extends rowOf(foeRow())<ZhangJiaoVo> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  protected override dataChanged(): void {
    const { rTid, trp, ztrp, moveTime } = this.data;
    const { name = '', level = 0, group = 0 } = ZhangJiaoConfig.getBoss(rTid) ?? {};
    const way = moveTime === undefined ? '' : DateUtils.formatByType(1000 * moveTime, 10);
    this.nameLb.text = App.tr(1749, name, level);
    this.icon.setNpcIconByNpcID(group);
    this.timeLb.textFlow = StringUtils.formatTextFlow(way && App.tr(3587, way));
    assign(this.trpBar, { maximum: ztrp, value: trp, label: `${formatCount(trp)}/${formatCount(ztrp)}` });
  }

  private go(): void {
    if (AvatarUtil.getLevel() < openLevel()) say(1757, openLevel());
    else jumpToTile(this.data.x, this.data.y, ViewDotType.zhangjiao);
  }
}
