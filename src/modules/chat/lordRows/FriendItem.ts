import { IconViewType } from '#common/heads/IconViewType.ts';
import { button } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { AvatarVo } from '../social/messages.ts';
import { lordRowSkin, rowEnd } from './lordRow.ts';

const FriendItemSkin = lordRowSkin(button('chooseBtn', { colour: 'blue', label: tr(1821), ...rowEnd }));

/** Base of the rows of `ChooseFriendView`: whoever opens it says what becomes of the friend that is chosen. */
export abstract class FriendItem extends rowOf(FriendItemSkin)<AvatarVo> {
  protected override childrenCreated(): void {
    this.chooseBtn.on('tap', () => {
      this.choose(this.data);
      App.ViewManager.close(ViewConst.ChooseFriendView);
    });
  }

  protected abstract choose(friend: AvatarVo): void;

  protected override dataChanged(): void {
    const { h, n, ln, s, wid, vipLv } = this.data;
    this.head.update(h, wid, IconViewType.ROLE, false, vipLv);
    this.nameLb.text = ln ? App.tr(1822, ln, n) : App.tr(1823, n);
    this.lineLb.text = App.tr(1824, formatCount(Math.floor(s)));
  }
}
