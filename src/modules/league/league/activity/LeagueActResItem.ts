import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { highLine, highTitle, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueConst } from '../LeagueConst.ts';

interface PoolEntry {
  readonly id: number;
  readonly total: number;
  /** What the player has had of it. */
  readonly canGet: number;
  /** He has been a member for long enough. */
  readonly arrTime: boolean;
}

const LeagueActResItemSkin = skin(
  { width: 544, height: 96 },
  rowPanel({}),
  itemIcon('itemView', { at: [12, 12, 72], showNum: false }),
  highTitle('totalLb'),
  highLine('claimedLb'),
  rowButton('claimBtn', { at: [412, 23, 120, 50], colour: 'jade', label: tr(5114) }),
);

/** A resource of the common pool. */
export class LeagueActResItem extends rowOf(LeagueActResItemSkin)<PoolEntry> {
  protected override childrenCreated(): void {
    this.claimBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_GET_RESOURCE_REQ, this.data.id),
    );
  }

  protected override dataChanged(): void {
    const { id, total, canGet: claimed, arrTime } = this.data;
    this.name = `pool${id}`;
    this.itemView.update(id, 0);
    this.totalLb.text = App.tr(5112, formatStock(total), ItemConfig.getItemName(id));
    this.claimedLb.text = App.tr(5113, formatStock(claimed));
    this.claimBtn.enabled = claimed < total;
    // Newcomers may tap it all the same: the server tells them why they have to wait.
    this.claimBtn.grey = claimed < total && !arrTime;
  }
}
