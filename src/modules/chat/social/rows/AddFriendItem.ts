import { fingerAt } from '#common/guide.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { button } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { lordRowParts, rowEnd, showLord } from '../../lordRows/lordRow.ts';
import type { AvatarVo } from '../messages.ts';
import { SocialConst } from '../SocialConst.ts';

const AddFriendItemSkin = skin(
  { width: '100%', height: 92 },
  group(
    'contentGp',
    { width: '100%', height: 92 },
    ...lordRowParts,
    button('addBtn', { colour: 'jade', label: tr(12099), ...rowEnd }),
  ),
);

/** A recommended lord. `isAction`: the row is new and slides in. */
export class AddFriendItem extends rowOf(AddFriendItemSkin)<{ isAction: boolean; readonly avatarVo: AvatarVo }> {
  protected override childrenCreated(): void {
    this.head.on('tap', () => WorldUtils.getPlayerInfo(this.data.avatarVo.id));
    this.addBtn.on('tap', () =>
      App.ControllerManager.applyFunc(ControllerConst.Social, SocialConst.SOCIAL_FRIEND_REQ, this.data.avatarVo.id),
    );
  }

  protected override dataChanged(): void {
    const { contentGp, data } = this;
    showLord(this, data.avatarVo);
    fingerAt(this.addBtn, this.index === 0 && 'friend_addone_btn');
    Tween.remove(contentGp);
    assign(contentGp, { x: 0, alpha: 1 });
    if (data.isAction) UIUtils.doAddToStageAction(contentGp, this.index);
    data.isAction = false;
  }
}
