/*
 * Lists the set bonuses of one kind at a time, by level or by stars, and marks which are met and
 * which one is in force. The tabs hold the chosen kind; draw reads it from them, takes the config
 * rows of that kind and asks the model how many devices satisfy each. The result goes to the list
 * as plain SuitLine records, so the rows do no reckoning of their own.
 */
import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList, commonDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { filled, readable } from '#common/text/templates.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DevicesConfig } from '../DevicesConfig.ts';
import { DevicesUpType } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';

interface SuitLine {
  readonly text: string;
  /** Of all the lines that are reached the highest counts. */
  readonly isReached: boolean;
  readonly isActive: boolean;
}

/**
 * These values serve both as the tabs' views and as the kind by which rows are looked up, so
 * getCurView can be passed on unchanged.
 */
const { Strength, Star } = DevicesUpType;

class SuitRow extends rowOf(
  skin(
    { width: 524, height: 64 },
    image('panelImg', { ...whole }),
    image('markImg', { at: [14, 17, 28, 28] }),
    label('textLb', { left: 54, right: 12, top: 2, height: 58, look: 'middle' }),
  ),
)<SuitLine> {
  /**
   * Each property is set for both outcomes, so a row that gets new data keeps nothing of its
   * former look.
   */
  protected override dataChanged(): void {
    const { text, isReached, isActive } = this.data;
    this.panelImg.source = isActive ? 'ui/panel-chosen' : 'ui/panel-light';
    this.markImg.source = isReached ? 'ui/met' : 'icon/lock';
    this.textLb.look = isActive ? 'middle b' : 'middle muted';
    this.textLb.textFlow = readable(text);
  }
}

const DevicesSuitSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21149), dlgHeight: 708 },
    label({ at: [34, 62, 524, 30], look: 'c s muted', text: tr(21152) }),
    buttonList('tabs', {
      tabType: TabType.SECTAB,
      names: [tr(21150), tr(21151)],
      views: [Strength, Star],
      at: [34, 98, 524, 52],
    }),
    commonList('list', { row: SuitRow, gap: 6, at: [34, 162, 524, 416] }),
    windowButtons(button('closeBtn', { colour: 'blue', label: tr(7251) })),
  ),
);

/** The sets of devices for which there are slots enough. One of each kind counts. */
export class DevicesSuitView extends viewOf(DevicesSuitSkin)<DevicesController> {
  protected override childrenCreated(): void {
    this.tabs.on('change', this.draw, this);
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  /**
   * The tab is chosen before draw runs, because draw asks the tabs for the kind.
   */
  override open(): void {
    super.open();
    this.tabs.openSeclect(Strength);
    this.draw();
  }

  private draw(): void {
    const { model } = this.controller;
    const kind = this.tabs.getCurView();
    const rows = DevicesConfig.getUpgradeConfList(kind);
    // The row in force is recognised by identity below, so getMaxVo must hand out the same object
    // as the config list; a copy would leave no line marked.
    const active = model.getMaxVo(kind);
    this.list.refreshList(
      rows.map((row) => {
        // Capped at what the set asks for: with equipnum 4, six fitting devices count as 4 and the
        // line is reached, while two give 2 and it stays locked. The text gets the capped number
        // too.
        const count = Math.min(model.getNeedNum(row), row.equipnum);
        return { text: filled(row.desc, [count]), isReached: count === row.equipnum, isActive: row === active };
      }),
    );
  }
}
