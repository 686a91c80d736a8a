import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { tapGroup } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { highLine, highTitle, rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { LeagueTowerInfoVo } from '../records/LeagueTowerInfoVo.ts';

const LeagueBartizanItemSkin = skin(
  { width: '100%', height: 96 },
  tapGroup(
    'touchGroup',
    whole,
    rowPanel({}),
    avatarIcon('head', { at: [12, 12, 72, 72], touchEnabled: false }),
    highTitle('nameLb', {}),
    highLine('harmLb', {}),
    image({ source: 'icon/attack', right: 20, centerY: 0, width: 44 }),
  ),
);

/** An attacker whom the tower has hit. A tap shows what became of his heroes. */
export class LeagueBartizanItem extends rowOf(LeagueBartizanItemSkin)<LeagueTowerInfoVo> {
  protected override childrenCreated(): void {
    this.touchGroup.on('tap', () => App.ViewManager.open(ViewConst.ArmyDetail, this.data));
  }

  protected override dataChanged(): void {
    const { aid, name, lv, ic, wid, vipLv, totalHarm } = this.data;
    this.name = `victim${aid}`;
    this.head.update(ic, wid, IconViewType.ROLE, false, vipLv);
    this.nameLb.text = App.tr(5202, name, lv);
    this.harmLb.text = App.tr(5201, formatCount(totalHarm));
  }
}
