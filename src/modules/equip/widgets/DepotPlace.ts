import { nameColour } from '#common/items/icons/nameColour.ts';
import { commIcon } from '#common/items/nodes.ts';
import { boardName, shelfPlace } from '#common/lists/shelves.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

/** What lies at a place of a depot. */
export interface Stored {
  /** In the item space. */
  readonly id: number;
  /** Absent for items. */
  readonly uid?: string;
  /** How many things a stack holds. */
  readonly count?: number;
  /** Stand on the board in place of its name, in the colour of that quality. */
  readonly words?: readonly [text: string, quality: number];
  /** Shows the thing. */
  readonly show: () => unknown;
}

/** A place in the cabinet of a depot of gear. */
export class DepotPlace extends rowOf(shelfPlace(commIcon('icon', whole)))<Stored> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', () => {
      App.SoundManager?.playEffect(SoundConst.button_effect);
      this.data.show();
    });
  }

  protected override dataChanged(): void {
    const { id, uid, count, words } = this.data;
    const own = uid === undefined ? {} : { uid };
    this.icon.data = { item: { id, c: count ?? 1 }, ...own, showNum: count !== undefined, hideEff: true };
    this.nameLb.textFlow = words ? [{ text: words[0], colour: nameColour(undefined, words[1], true) }] : boardName(id);
  }
}
