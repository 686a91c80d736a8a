/*
 * Shows one entry of a menu, as a plain name with a tick or with a picture beside the name. A tap
 * only reports the entry's index; the menu then tells each entry whether it is chosen. Changes are
 * stored first and drawn afterwards, and the other kinds extend the drawing by calling the base
 * version and then altering its result.
 */
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { FlowMenuItemSkin } from './FlowMenuItemSkin.ts';

type Choose = (index: number) => unknown;

/** An entry of a `FlowMenu`: a name with a tick when it is chosen. */
export class FlowMenuItem extends withSkin(Component, FlowMenuItemSkin) {
  protected isSelect = false;

  constructor(
    readonly index: number,
    readonly nameStr: string,
    protected callback: Choose | undefined,
  ) {
    super();
  }

  protected override childrenCreated(): void {
    // The callback is looked up at each tap, so an entry does nothing more once close() has
    // cleared it.
    this.touchGroup.on('tap', () => this.callback?.(this.index));
    this.redraw();
  }

  setIsSelect(selected: boolean): void {
    this.isSelect = selected;
    // Comes before redraw(), which writes to parts of the skin and needs them to exist.
    this.make();
    this.redraw();
  }

  protected redraw(): void {
    this.nameLb.textFlow = StringUtils.formatTextFlow(App.tr(this.isSelect ? 3310 : 3309, this.nameStr));
    this.selectedImg.visible = this.isSelect;
    this.tickImg.visible = this.isSelect;
  }

  close(): void {
    this.callback = undefined;
  }
}

const orders = ['icon/attack', 'icon/bag'];

/** With the sign of an order in which heroes are chosen. */
export class FlowMenuItemHero extends FlowMenuItem {
  protected override redraw(): void {
    super.redraw();
    // Must follow super.redraw(), which shows the tick on a chosen entry.
    this.tickImg.visible = false;
    // Index 0 gets the attack sign, 1 the bag, and every later one the upgrade sign.
    assign(this.iconImg, { source: orders[this.index] ?? 'icon/upgrade', width: 32, visible: true });
  }
}

const lastWithLine = 3;

/** With an arrow that can lie flat or upside down, as its scale says. */
export class FlowMenuItemEquip extends FlowMenuItem {
  constructor(index: number, [name, scale]: readonly [name: string, scale?: number], callback: Choose) {
    super(index, name, callback);
    this.scaleData = scale;
  }

  private scaleData: number | undefined;

  refreshData(scale: number | undefined): void {
    this.scaleData = scale;
    this.make();
    this.redraw();
  }

  protected override redraw(): void {
    super.redraw();
    this.tickImg.visible = false;
    // Entries 0 to 3 have the line, those from 4 on have none.
    this.lineImg.visible = this.index <= lastWithLine;
    // Only a missing scale hides the arrow. 0 is a scale as well and squeezes it flat; -1 turns it
    // upside down.
    const isShown = this.scaleData !== undefined;
    assign(this.iconImg, { source: 'v1_img_bb_jx_png', anchorY: '50%', visible: isShown });
    this.iconImg.scaleY = this.scaleData ?? 1;
  }
}
