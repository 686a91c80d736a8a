import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList, commonDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { filled, readable } from '#common/text/templates.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DevicesConfig } from '../DevicesConfig.ts';
import { DevicesUpType } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';

interface SuitLine {
  readonly text: string;
  readonly isActive: boolean;
}

const { Strength, Star } = DevicesUpType;

class SuitRow extends rowOf(
  skin({ width: 524, height: 60 }, label('textLb', { left: 8, right: 8, top: 4, height: 52, look: 'lines' })),
)<SuitLine> {
  protected override dataChanged(): void {
    const { text, isActive } = this.data;
    this.textLb.look = isActive ? 'lines b good' : 'lines muted';
    this.textLb.textFlow = readable(text);
  }
}

const DevicesSuitSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21149), dlgHeight: 700 },
    label({ at: [34, 62, 524, 30], look: 'c s muted', text: tr(21152) }),
    buttonList('tabs', {
      tabType: TabType.SECTAB,
      names: [tr(21150), tr(21151)],
      views: [Strength, Star],
      at: [34, 98, 524, 52],
    }),
    commonList('list', { row: SuitRow, gap: 4, at: [34, 166, 524, 400] }),
    windowButtons(button('closeBtn', { colour: 'blue', label: tr(7251) })),
  ),
);

/** The sets of devices for which there are slots enough. One of each kind counts. */
export class DevicesSuitView extends viewOf(DevicesSuitSkin)<DevicesController> {
  protected override childrenCreated(): void {
    this.tabs.on('change', this.draw, this);
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(): void {
    super.open();
    this.tabs.openSeclect(Strength);
    this.draw();
  }

  private draw(): void {
    const { model } = this.controller;
    const kind = this.tabs.getCurView();
    const rows = DevicesConfig.getUpgradeConfList(kind);
    const active = model.getMaxVo(kind);
    this.list.refreshList(
      rows.map((row) => ({ text: filled(row.desc, [model.getNeedNum(row)]), isActive: row === active })),
    );
  }
}
