import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { tapGroup } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { AvatarVo } from '../social/messages.ts';

const FriendSlotSkin = skin(
  { width: 524, height: 96 },
  tapGroup(
    'chooseGp',
    { ...whole, touchEnabled: true },
    rowPanel({}),
    image('chooseImg', { source: 'ui/sign-plus', at: [18, 18, 60, 60] }),
    avatarIcon('head', { at: [12, 12, 72, 72], visible: false }),
    label('nameLb', { at: [100, 0, 400, 96], look: 'b' }),
  ),
);

/** Who gets a gift, or has sent it: `this.friendSlot.show(friend)`. While it is nobody, it asks for a friend. */
class FriendSlot extends withSkin(Component, FriendSlotSkin) {
  /** `words`: what is said of him, if not only his name. */
  show(friend: Pick<AvatarVo, 'h' | 'n' | 'wid' | 'vipLv'> | undefined, words = friend?.n): void {
    this.make();
    this.chooseImg.visible = !friend;
    this.head.visible = !!friend;
    if (friend) this.head.update(friend.h, friend.wid, IconViewType.ROLE, false, friend.vipLv);
    this.nameLb.text = words ?? App.tr(1825);
  }
}

export const friendSlot = leaf(FriendSlot);
