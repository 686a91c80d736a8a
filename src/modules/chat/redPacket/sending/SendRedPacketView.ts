import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ItemRow } from '#common/items/ItemRow.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { rowEnd } from '../../lordRows/lordRow.ts';

/** The red packet of the bag. `param` is the gold in it. */
export type PacketItem = Pick<ItemRow, 'id' | 'param'>;

const way = <const Name extends string>(
  name: Name,
  at: number,
  picture: string,
  title: number,
  line: number,
  word: number,
) =>
  group(
    { at: [34, 66 + at * 116, 524, 108] },
    rowPanel({}),
    image({ source: picture, centerY: 0, left: 14, height: 88 }),
    label({ at: [110, 14, 270, 28], look: 'b', text: tr(title) }),
    label({ at: [110, 44, 270, 50], look: 's muted lines', text: tr(line) }),
    button(name, { colour: 'blue', label: tr(word), ...rowEnd }),
  );

const SendRedPacketSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 462 },
    way('worldBtn', 0, 'v1_img_qianghongbao_hb2_png', 1001, 1809, 1807),
    way('leagueBtn', 1, 'v1_img_lmhb_hb2_png', 1002, 1845, 1807),
    way('friendBtn', 2, 'icon/redEnvelope', 1025, 1810, 1808),
  ),
);

/** To whom does a red packet go? */
export class SendRedPacketView extends viewOf(SendRedPacketSkin) {
  private item!: PacketItem;

  protected override childrenCreated(): void {
    this.worldBtn.on('tap', () => this.goOn(ChatChannel.WORLD));
    this.leagueBtn.on('tap', () => (LeagueUtil.isHave() ? this.goOn(ChatChannel.LEAGUE) : say(5435)));
    this.friendBtn.on('tap', () => this.goOn(ChatChannel.PRIVATE));
  }

  override open(item: PacketItem): void {
    super.open();
    this.item = item;
    this.dlg.title = ItemConfig.getItemData(item.id)?.name ?? '';
  }

  private goOn(channel: number): void {
    if (channel === ChatChannel.PRIVATE) App.ViewManager.open(ViewConst.SendRedPacketToFriend, this.item);
    else App.ViewManager.open(ViewConst.SendRedPacketToWorld, this.item, channel);
    App.ViewManager.closeView(this);
  }
}
