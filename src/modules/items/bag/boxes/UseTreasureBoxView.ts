import { splitMuilt } from '#common/cells/pairs.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { PackConst } from '../PackConst.ts';
import type { PackController } from '../PackController.ts';
import { type BoxOption, TreasureBoxItemView } from './TreasureBoxItemView.ts';
import { UseTreasureBoxViewSkin } from './TreasureBoxSkin.ts';

const row = { height: 96, gap: 8 } as const;
/** More scroll. */
const mostRows = 4;

/** Opens boxes out of which comes what the player chooses. */
export class UseTreasureBoxView extends viewOf(UseTreasureBoxViewSkin)<PackController> {
  private box = 0;
  private chosen: number | undefined;
  private list: CommonListBase<BoxOption> | undefined;
  private request: ServerRequest | undefined;

  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.use, this);
    this.count.on('change', this.showReady, this);
  }

  override open(box: number | string): void {
    super.open();
    this.box = Number(box);
    this.chosen = undefined;
    this.list ??= this.newList();
    this.draw();
  }

  private newList(): CommonListBase<BoxOption> {
    const list = new CommonListBase<BoxOption>({
      render: TreasureBoxItemView,
      gap: row.gap,
      onSelect: ({ item }) => this.choose(item.id),
    });
    this.listGrp.add(list);
    list.open();
    return list;
  }

  override updateByModel(): void {
    this.draw();
  }

  private draw(): void {
    const options = this.showOptions();
    assign(this.count, { most: this.controller.model.getItemCount(this.box), value: 0 });
    this.showReady();
    this.listGrp.height = Math.min(mostRows, options) * (row.height + row.gap) - row.gap;
    fitWindow(this.dlg, this.midGrp);
  }

  private showOptions(): number {
    const options = splitMuilt(String(ItemConfig.getItemData(this.box)?.param ?? ''), ';', ',').map(
      ([id = '', c = '']) => {
        const item = { id: Number.parseInt(id, 10), c: Number.parseInt(c, 10) };
        return { item, selecte: item.id === this.chosen };
      },
    );
    this.list?.refreshList(options);
    return options.length;
  }

  private choose(item: number): void {
    this.chosen = item;
    this.showOptions();
    this.showReady();
  }

  /** Grey as long as a tap would only say what is missing. */
  private showReady(): void {
    this.okBtn.grey = this.chosen === undefined || this.count.value <= 0;
  }

  private use(): void {
    // It stays open until the reply: a second tap would open as many again.
    if (this.request?.waiting) return;
    const { box, chosen } = this;
    const count = this.count.value;
    if (count <= 0) say(10607);
    else if (chosen === undefined) say(10636);
    else this.request = this.applyFunc(PackConst.ITEM_LUCKY_BAG_USE_REQ, box, count, chosen);
  }

  override close(): void {
    super.close();
    this.list?.close();
  }
}
