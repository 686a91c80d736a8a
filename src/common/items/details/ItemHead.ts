import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { hearGains } from '../../costs/hearGains.ts';
import { formatCount } from '../../text/numbers.ts';
import { DataIdKind } from '../DataIdKind.ts';
import { getItemCount } from '../held.ts';
import '../icons/ItemIconView.ts';
import { ItemConfig } from '../ItemConfig.ts';
import { ItemHeadSkin } from './ItemHeadSkin.ts';

/** "Common" for quality 1. */
const firstQuality = 10159;
const counted: readonly DataIdKind[] = [DataIdKind.RES, DataIdKind.ITEM, DataIdKind.DEVICES];

interface Ware {
  /** How much of it is offered. */
  readonly count?: number;
  readonly name?: string;
  /** Tells also where there is more. */
  readonly withSource?: boolean;
}

/** What an item is, how good, how many the player has, and what it is for: `this.head.show(30016)`. */
export class ItemHead extends withSkin(Component, ItemHeadSkin) {
  private id = 0;

  constructor() {
    super();
    // Some shops stay open after a purchase.
    hearGains(this, () => this.showHeld());
  }

  show(id: number, { count, name = ItemConfig.getItemName(id), withSource = false }: Ware = {}): void {
    this.make();
    const { quality = 0, desc = '', get = '' } = ItemConfig.getItemData(id) ?? {};
    this.itemIcon.update(id, count);
    this.nameLb.text = name;
    this.qualityLb.text = quality > 0 ? App.tr(firstQuality + quality - 1) : '';
    this.id = id;
    this.showHeld();
    this.descLb.text = desc;
    this.getLb.visible = withSource && get !== '';
    this.getLb.text = App.tr(10619, get);
  }

  private showHeld(): void {
    const { id } = this;
    // Not a number for what the player’s record does not keep, such as experience for heroes.
    const held = counted.includes(ItemConfig.getDataIdKind(id)) ? getItemCount(id) : Number.NaN;
    this.haveLb.text = Number.isNaN(held) ? '' : App.tr(10613, formatCount(held));
  }
}

registerClass('ItemHead', ItemHead);
