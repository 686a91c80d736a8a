import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { formatStock } from '../text/numbers.ts';
import { StringUtils } from '../text/StringUtils.ts';
import './icons/ItemIconView.ts';
import { ItemShowSkin } from './ItemShowSkin.ts';

/** How far the line stands above its place: a toast often rises from there at the same time. */
const above = 60;

/** One line of what the player gets. */
export class ItemShow extends withSkin(Component, ItemShowSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.anchorX = '50%';
    this.anchorY = above + 28;
  }

  setIconView(id: number, count: number): void {
    this.make();
    this.iconView.update(id, count, true);
  }

  setText(colour: string, name: string, count: number): void {
    this.make();
    this.itemLabel.textFlow = StringUtils.formatTextFlow(App.tr(10617, colour, name, formatStock(count)));
  }
}
