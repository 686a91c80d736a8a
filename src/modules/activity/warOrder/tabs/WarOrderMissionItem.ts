import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon, resSimple } from '#common/items/nodes.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { rowButton, rowDone, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import type { QuestProgress } from '../WarOrderVo.ts';

const WarOrderMissionItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  itemIcon('iconView', { at: [12, 12, 72, 72], showNum: false }),
  label('nameLb', { at: [96, 16, 330, 28], look: 'b s' }),
  label('countLb', { at: [96, 50, 150, 26], look: 's muted' }),
  resSimple('rewardRes', { at: [250, 48, 120, 30], look: 's b' }),
  rowButton('goBtn', { label: tr(5513) }),
  rowDone('doneLb', {}),
);

export class WarOrderMissionItem extends rowOf(WarOrderMissionItemSkin)<
  QuestProgress & { readonly isActive: boolean }
> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => {
      const link = WarOrderConfig.getJumpUI(this.data.id);
      if (link) ShowUtils.jump(link);
    });
  }

  protected override dataChanged(): void {
    const { id, progress, completions, isActive } = this.data;
    const { describe = '', num = 0, complete = 0 } = WarOrderConfig.getMission(id) ?? {};
    const reward = WarOrderConfig.getReward(id);
    const isDone = completions >= complete;
    if (reward) {
      this.iconView.update(reward.k, reward.v);
      this.rewardRes.setImg(ItemConfig.getItemIcon(reward.k) ?? '');
      this.rewardRes.setNum(formatCount(reward.v));
    }
    const suffix = isDone
      ? App.tr(20966, formatCount(num), formatCount(num))
      : App.tr(20965, formatCount(progress), formatCount(num));
    this.nameLb.textFlow = StringUtils.formatTextFlow(describe + suffix);
    this.countLb.textFlow = StringUtils.formatTextFlow(App.tr(isDone ? 20903 : 20904, completions, complete));
    this.doneLb.visible = isDone;
    this.goBtn.visible = !isDone;
    this.goBtn.enabled = isActive;
  }
}
