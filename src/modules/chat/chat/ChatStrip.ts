import { tapGroup } from '#common/nodes.ts';
import { pictureLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ChatUtils } from './ChatUtils.ts';

const ChatStripSkin = skin(
  { height: 32 },
  tapGroup(
    'chatGroup',
    whole,
    frame('ui/field-dark'),
    image('chatImg', { left: 8, centerY: 0, width: 28, height: 28 }),
    pictureLabel('newChat', { left: 42, right: 40, top: 0, bottom: 2, look: 's night' }),
    image('chatRedDotImg', { source: 'ui/dot', right: 8, centerY: 0, width: 24, visible: false }),
  ),
);

/**
 * The newest message in one line, with a dot while somebody waits for an answer. A tap opens the chat there. Its screen is one
 * of those that the `ChatModel` lists, and calls `update` with each of its notices.
 */
class ChatStrip extends withSkin(Component, ChatStripSkin) {
  /** Also messages of the channel of several servers that the screen has switched on. */
  withCross = false;
  private shown: string | undefined;

  protected override childrenCreated(): void {
    this.chatGroup.on('tap', () => modelOf(ControllerConst.Chat)?.openChatViewByTheNew(this.withCross));
  }

  update(): void {
    this.make();
    const chat = modelOf(ControllerConst.Chat);
    const { contentStr = '', source = 'icon/chat' } = chat?.getTheNewMsgContent(this.withCross) ?? {};
    this.chatImg.source = source;
    this.chatRedDotImg.visible = !!chat?.getHasPrivateNewMsg();
    if (contentStr === this.shown) return;
    this.shown = contentStr;
    ChatUtils.transformForImgText(contentStr, this.newChat);
  }
}

export const chatStrip = leaf<ChatStrip, { withCross?: boolean }>(ChatStrip);
