import { assign } from '#engine/assign.ts';
import { Control } from '#engine/controls/Control.ts';
import { Label } from '#engine/display/Label.ts';
import { BootBitmap } from '../widgets/BootBitmap.ts';
import type { Row, RowData } from '../widgets/BootList.ts';

/** Servers that are listed together: `type` is the partition's id, or "-1" for those on which the account has a lord. */
export interface ServerTab {
  readonly name: string;
  readonly type: number | string;
}

export interface TabData extends RowData {
  readonly itemData: ServerTab;
}

export class LoginServerTab extends Control implements Row<TabData> {
  private readonly background = this.add(new BootBitmap());
  private readonly label = this.add(new Label('', 'c b'));
  private row!: TabData;

  constructor() {
    super();
    this.width = 140;
    this.height = 66;
    assign(this.background, { width: '100%', height: '100%' });
    assign(this.label, { left: 6, right: 6, top: 0, bottom: 2 });
  }

  get data(): TabData {
    return this.row;
  }
  set data(data: TabData) {
    this.row = data;
    this.label.text = data.itemData.name;
    this.updateSel();
  }

  updateSel(): void {
    const { isSelect } = this.row;
    this.background.source = isSelect ? 'v1_btn_ceanniu1_png' : 'com_img_cheanniudi_png';
    this.label.look = isSelect ? 'c b' : 'c b night muted';
  }
}
