import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { WantedPiece } from '#modules/avatar/profile/exchange/ResExchangeView.ts';
import { levelOfLord } from '../hero/neighbours.ts';
import { GetItemCellRender } from './GetItemCellRender.ts';
import { sourcesOf } from './sources.ts';

/** What stands above and below the list. */
const [head, foot] = [224, 52];
const listHeights = { least: 96, most: 560 } as const;
const staminaNotice = 2;

const GetItemGuideSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    itemIcon('itemView', { at: [34, 64, 96, 96] }),
    label('nameLb', { at: [146, 72, 412, 36], look: 'h' }),
    label('haveLb', { at: [146, 110, 412, 30], look: 'muted' }),
    group('subscribeGp', { at: [146, 138] }),
    heading({ at: [34, 176, 524] }, tr(10151)),
    commonList('sourceList', { row: GetItemCellRender, gap: 8, at: [34, head, 524, listHeights.most] }),
  ),
);

function heldText(item: number): string {
  const held = formatCount(getItemCount(item));
  if (item !== ItemIds.EXPERIENCE) return App.tr(10085, held);
  return App.tr(10177, levelOfLord(), held, formatCount(AvatarConfig.getLevelUpExpByLevel(levelOfLord())));
}

/** Where an item comes from, and the ways there. */
export class GetItemGuideView extends viewOf(GetItemGuideSkin) {
  private item = 0;
  private exchange: WantedPiece | undefined;

  /** With `exchange` the pieces of other heroes are offered as the first source. */
  override open(item: number | string, exchange?: WantedPiece): void {
    super.open();
    // Its own layer lies below the popup that may have asked for it, where the player would not see it.
    if (LayerManager.UI_Popup.children.some((popup) => popup !== this)) LayerManager.UI_Popup.add(this);
    this.item = Number(item);
    this.exchange = exchange;
    this.updateByModel();
    if (this.item === ItemIds.ENERGY) WxUtils.createWxSubscribe(this.subscribeGp, staminaNotice);
  }

  override updateByModel(): void {
    const { item, sourceList } = this;
    if (!item) return;
    const name = ItemConfig.getItemName(item);
    this.dlg.title = App.tr(10174, name);
    this.itemView.update(item);
    this.nameLb.textFlow = [{ text: name, colour: nameColour(undefined, ItemConfig.getItemQuality(item), true) }];
    this.haveLb.text = heldText(item);
    sourceList.refreshList(sourcesOf(item, this.exchange));
    // First all the room, so that the rows are made and measured.
    sourceList.height = listHeights.most;
    sourceList.height = Math.max(listHeights.least, Math.min(listHeights.most, sourceList.scContent.contentHeight));
    this.dlg.dlgHeight = head + sourceList.height + foot;
  }
}
