import { hearGains } from '#common/costs/hearGains.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button, commonDlg, countChooser } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ChatConfig } from '../../chat/ChatConfig.ts';
import { RedPacketConst } from '../RedPacketConst.ts';
import type { PacketItem } from './SendRedPacketView.ts';

const SendPacketToWorldSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 520 },
    itemIcon('itemIcon', { at: [34, 66, 96] }),
    label('channelLb', { at: [150, 72, 400, 36], look: 'h b' }),
    label('countLb', { at: [150, 120, 400, 34], look: '' }),
    label({ at: [34, 176, 524, 28], look: 's muted', text: tr(1812) }),
    countChooser('count', { at: [34, 210, 524, 124] }),
    label('timeLb', { at: [34, 348, 524, 28], look: 'c s muted' }),
    windowButtons(button('sendBtn', { colour: 'gold' })),
  ),
);

/** Into how many shares is a packet for the world or the alliance divided? */
export class SendRedPacketToWorldView extends viewOf(SendPacketToWorldSkin) {
  private item = 0;
  private channel = 0;

  protected override childrenCreated(): void {
    this.count.on('change', this.showCount, this);
    hearGains(this.itemIcon, () => assign(this.itemIcon, { itemNum: getItemCount(this.item) }));
    this.sendBtn.on('tap', () => {
      this.applyFunc(RedPacketConst.ENVELOPE_SEND_REQ, this.channel, `${this.item}:${this.count.value}`);
      App.ViewManager.closeView(this);
    });
  }

  override open({ id, param }: PacketItem, channel: number): void {
    super.open();
    this.item = id;
    this.channel = channel;
    const isWorld = channel === ChatChannel.WORLD;
    const [least = 0, most = 0] = ChatConfig.getRedPacketNumLimit().map(Number);
    this.dlg.title = ItemConfig.getItemName(id);
    this.channelLb.text = `${App.tr(isWorld ? 1001 : 1002)} · ${App.tr(1820, formatCount(Number(param)))}`;
    this.sendBtn.label = App.tr(isWorld ? 1811 : 1846);
    this.timeLb.text = App.tr(1813, ChatConfig.getRedPacketSendTime());
    this.itemIcon.update(id, getItemCount(id));
    // Every share holds some gold.
    assign(this.count, { least, most: Math.min(most, Number(param)), value: least });
    this.showCount();
  }

  private showCount(): void {
    this.countLb.text = App.tr(1814, this.count.value);
  }
}
