import type { Drop } from '#common/items/drops.ts';
import type { IconCell } from '#common/items/icons/kindIcons.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { dropGap, dropSide, FoeCardSkin } from './FoeCardSkin.ts';
import type { ShareMenu } from './ShareMenu.ts';

/** Drops in view at once; more scroll. */
const mostDrops = 5;

export const isGear = ({ id }: Pick<Drop, 'id'>) => id >= 40_001 && id <= 45_000;

/** Cells for ids, or for ids with counts: gear first, else as they come. */
export function dropCells(drops: readonly (number | Drop)[]): IconCell[] {
  const all = drops.map((drop) => (typeof drop === 'number' ? { id: drop, c: 0 } : drop));
  const cell = (item: Drop) => ({ item, showNum: item.c > 0 });
  return [...all.filter(isGear), ...all.filter((drop) => !isGear(drop))].map(cell);
}

/** What the popups of all foes on the map have: who he is, where he stands, what he drops; sharing and marking him. */
class FoeCard extends withSkin(Component, FoeCardSkin) {
  private dot: ViewDotMsg | undefined;

  /** Called once, with the share menu of the card's screen. */
  connect(menu: ShareMenu): void {
    this.make();
    this.shareBtn.on('tap', () => this.dot && menu.showFor(this.dot, this.shareBtn));
    this.collectBtn.on('tap', () => {
      const { dot } = this;
      if (dot) App.ViewManager.open(ViewConst.CollectPointSel, dot.x, dot.y, dot.getDotLv(), dot.getDotName());
    });
  }

  /** `group` is his army of monsters, `power` its score as it is written. A window that is called after him names only his level. */
  show(dot: ViewDotMsg, group: number, power: string, isTitle = false): void {
    this.dot = dot;
    const level = App.tr(3570, dot.getDotLv());
    this.nameLb.text = isTitle ? level : dot.getDotName();
    this.lvLb.text = isTitle ? '' : level;
    this.powerLb.top = isTitle ? 40 : 64;
    this.icon.setNpcIconByNpcID(group);
    this.powerLb.text = App.tr(3589, power);
    this.posLb.text = App.tr(3571, dot.x, dot.y);
  }

  showDrops(cells: readonly IconCell[]): void {
    const shown = Math.min(mostDrops, cells.length);
    this.itemGroup.width = Math.max(0, shown * (dropSide + dropGap) - dropGap);
    this.itemGroup.refreshList(cells);
  }

  clear(): void {
    this.dot = undefined;
    this.showDrops([]);
  }
}

/** At the head of a window. The right half of its panel, from y 172 to 252 of the window, is left to the screen. */
export const foeCard = preset(leaf<FoeCard>(FoeCard), { at: [34, 62, 524, 344] });
