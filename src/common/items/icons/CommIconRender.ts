import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { type IconCell, iconFor } from './kindIcons.ts';
import { ThingIcon } from './ThingIcon.ts';

/**
 * The icon of whatever a player can get, pay or own, by its id: in lists, or alone in a layout.
 *
 *     new CommonListBase({ render: CommIconRender, tileLayout: true, itemWidth: 124, itemHeight: 138 });
 *     list.refreshList(ItemConfig.getDropsData(dropId));
 *     this.rewardIcon.data = { item: { id: 30016, c: 5 }, showNum: true };
 */
export class CommIconRender extends ItemRenderer<IconCell> {
  /** The icon itself; its class depends on the thing. */
  comp: Part | undefined;
  private dot: Image | undefined;
  private tick: Image | undefined;

  protected override dataChanged(): void {
    const icon = iconFor(this.data.item.id);
    if (!(this.comp && icon && this.comp instanceof icon.type)) this.removeComView();
    if (!icon) return;
    this.comp ??= this.newIcon(icon.type);
    icon.fill(this.comp, this.data);
    this.dot = this.mark(this.dot, this.data.rtRed, 'ui/dot');
    this.tick = this.mark(this.tick, this.data.cTick, 'ui/met');
  }

  /** The icons of `common` fit the room, those of other modules have a size of their own. */
  private newIcon(type: new () => Part): Part {
    const icon = this.add(new type());
    const fits = { left: 0, right: 0, top: 0, bottom: 0 };
    return assign(icon, icon instanceof ThingIcon ? fits : { centerX: 0, top: 0 });
  }

  removeComView(): void {
    for (const part of [this.comp, this.dot, this.tick]) part?.destroy();
    this.comp = undefined;
    this.dot = undefined;
    this.tick = undefined;
  }

  private mark(known: Image | undefined, isShown = false, source: string): Image | undefined {
    const mark = known ?? (isShown ? this.add(new Image(source)) : undefined);
    if (mark) mark.visible = isShown;
    return mark;
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    const side = this.comp instanceof ThingIcon ? this.comp.side : Math.min(width, height);
    const left = (width - side) / 2;
    this.dot?.arrange(left + side - 20, -8, 28, 28);
    this.tick?.arrange(left + side / 4, side / 4, side / 2, side / 2);
  }
}

registerClass('CommIconRender', CommIconRender);
