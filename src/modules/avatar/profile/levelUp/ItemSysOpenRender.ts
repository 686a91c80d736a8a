import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { OpenRow } from '../config/rows.ts';
import { ItemSysOpenSkin } from './AvatarUnlockSkin.ts';

/** A system in a list of those that open in the course of the game. */
export class ItemSysOpenRender extends rowOf(ItemSysOpenSkin)<{
  readonly sys: OpenRow;
  readonly locked: boolean;
  readonly limit: number;
}> {
  protected override dataChanged(): void {
    const { sys, locked, limit } = this.data;
    this.iconImg.source = sys.icon;
    this.openLb.text = locked ? App.tr(10368, limit) : App.tr(10367);
    this.openLb.look = locked ? 'b bad' : 'b';
    this.openLb.colour = locked ? '#c4301f' : '#a86a1f';
  }
}
