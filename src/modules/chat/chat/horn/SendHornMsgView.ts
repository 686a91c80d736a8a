import { hearGains } from '#common/costs/hearGains.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ItemRow } from '#common/items/ItemRow.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { isBlank } from '#common/text/isBlank.ts';
import { readable } from '#common/text/templates.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ChatConfig } from '../ChatConfig.ts';
import { ChatConst } from '../ChatConst.ts';
import type { ChatController } from '../ChatController.ts';

const SendHornMsgSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 480 },
    itemIcon('itemIcon', { at: [34, 62, 96] }),
    label('nameLb', { at: [146, 66, 412, 32], look: 'h' }),
    label('descLb', { at: [146, 102, 412, 52], look: 's muted lines' }),
    image({ source: 'ui/field', at: [34, 176, 524, 140] }),
    textInput('contentInput', { at: [50, 188, 492, 116], look: 'lines', oneLine: true, prompt: tr(1019) }),
    label('tipLb', { at: [34, 320, 520, 26], look: 'r s muted' }),
    windowButtons(button('sendBtn', { colour: 'gold', label: tr(1026) })),
  ),
);

/** The player writes the line that a horn carries to all lords. */
export class SendHornMsgView extends viewOf(SendHornMsgSkin)<ChatController> {
  private hornType = 0;

  protected override childrenCreated(): void {
    hearGains(this.itemIcon, () => assign(this.itemIcon, { itemNum: getItemCount(this.itemIcon.itemId) }));
    this.contentInput.on('change', this.showCount, this);
    this.sendBtn.on('tap', this.send, this);
  }

  override open(item: number): void {
    super.open();
    const { name = '', desc = '', param = '' } = ItemConfig.getItemData<ItemRow>(item) ?? {};
    this.hornType = Number.parseInt(String(param), 10);
    this.dlg.title = this.nameLb.text = name;
    this.descLb.textFlow = readable(desc);
    this.itemIcon.update(item, getItemCount(item));
    assign(this.contentInput, {
      text: '',
      maxChars: ChatConfig.getHornDataByType(this.hornType)?.limitchar ?? 0,
    });
    this.showCount();
  }

  private showCount(): void {
    const { text, maxChars } = this.contentInput;
    this.tipLb.text = App.tr(1020, text.length, maxChars);
    this.sendBtn.enabled = !isBlank(text);
  }

  private send(): void {
    const { text } = this.contentInput;
    if (isBlank(text)) say(1006);
    else this.applyFunc(ChatConst.CHAT_HORN_REQ, this.hornType, text);
  }
}
