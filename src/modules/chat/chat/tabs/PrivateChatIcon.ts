import { askFirst } from '#common/alerts/askFirst.ts';
import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { button } from '#common/nodes.ts';
import { readable } from '#common/text/templates.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { ChatConst } from '../ChatConst.ts';
import type { Contact } from '../messages.ts';

const PrivateChatIconSkin = skin(
  { width: 100, height: 116 },
  image('selectedGp', { source: 'ui/panel-chosen', ...whole }),
  avatarIcon('avatarIcon', { at: [14, 12, 72, 72] }),
  label('nameLb', { at: [4, 86, 92, 24], look: 'c x b' }),
  image('redTip', { source: 'ui/dot', at: [4, 2, 26, 26] }),
  button('delBtn', { face: 'ui/sign-close', at: [68, 0, 32, 32] }),
);

interface ContactEntry {
  readonly data: Contact;
  readonly selected: boolean;
  selectCall(contact: Contact): void;
}

/** A contact beside the conversation. */
export class PrivateChatIcon extends rowOf(PrivateChatIconSkin)<ContactEntry> {
  protected override childrenCreated(): void {
    this.avatarIcon.on('tap', this.choose, this);
    this.delBtn.on('tap', this.delete, this);
  }

  protected override dataChanged(): void {
    const { data: contact, selected } = this.data;
    this.selectedGp.visible = selected;
    this.nameLb.textFlow = readable(App.tr(selected ? 1037 : 1036, escapeMarkup(contact.n)));
    this.avatarIcon.update(contact.i, contact.w, IconViewType.ROLE, false, contact.v);
    this.redTip.visible = !!modelOf(ControllerConst.Chat)?.getHasNewMsgWithPlayer(contact.aid);
  }

  private choose(): void {
    const { data: contact, selected } = this.data;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    if (selected) WorldUtils.getPlayerInfo(contact.aid);
    else this.data.selectCall(contact);
  }

  private delete(): void {
    const { aid } = this.data.data;
    const handler = () => App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.CHAT_DEL_PRIVATE_REQ, aid);
    if (modelOf(ControllerConst.Chat)?.sign) handler();
    else askFirst(App.tr(1050), handler);
  }
}
