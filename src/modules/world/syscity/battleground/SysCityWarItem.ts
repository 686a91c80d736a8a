import { avatarIcon } from '#common/heads/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { highLine, highTitle, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { confirmRecall } from '../../world/armyOrders.ts';
import { askWorld } from '../../world/askWorld.ts';
import { isMe } from '../../world/neighbours.ts';
import type { ArmyInfo } from '../../world/records/CityBattleGround.ts';
import { WorldConst } from '../../world/WorldConst.ts';

const SysCityWarItemSkin = skin(
  { width: 524, height: 96 },
  rowPanel({}),
  avatarIcon('avatarIcon', { at: [12, 12, 72, 72] }),
  highTitle('nameLb', { width: 290 }),
  highLine('troopsLb', { width: 290 }),
  rowButton('backBtn', { left: 392, label: tr(3414) }),
);

/** One army in a battleground. */
export class SysCityWarItem extends rowOf(SysCityWarItemSkin)<ArmyInfo> {
  protected override childrenCreated(): void {
    this.backBtn.on('tap', () => confirmRecall(3848, this.data.getTaskUUID()));
    this.avatarIcon.setClickHandler(() => {
      if (isMe(this.data.aid)) App.ViewManager.open(ViewConst.SysCityWarArmy, this.data);
      else askWorld(WorldConst.LOADAVA_REQ, this.data.aid);
    });
  }

  protected override dataChanged(): void {
    const { aid, ic, wig, name, atrps } = this.data;
    this.avatarIcon.setInfoData(ic, wig);
    this.nameLb.text = App.tr(3465, name);
    this.troopsLb.text = App.tr(3452, formatStock(atrps));
    this.backBtn.visible = isMe(aid);
  }
}
