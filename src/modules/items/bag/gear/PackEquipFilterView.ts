import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { optionHeight, PackEquipFilterViewSkin } from './PackEquipHeadSkin.ts';

export interface FilterMenu {
  /** What the menu stands below, or above where there is no room. */
  readonly view: Part;
  readonly names: readonly string[];
  /** 1 for an arrow, -1 for one that is upside down, 0 for none. */
  readonly arrowStates: readonly (1 | -1 | 0)[];
  readonly clickCallBack: (index: number) => unknown;
  readonly selectIdx: number;
}

/** A short menu over the button that opens it. */
export class PackEquipFilterView extends viewOf(PackEquipFilterViewSkin) {
  private menu: FilterMenu | undefined;

  private get options() {
    const { nameLb0, nameLb1, nameLb2, nameLb3, arrowImg0, arrowImg1, arrowImg2, arrowImg3 } = this;
    return [
      [nameLb0, arrowImg0],
      [nameLb1, arrowImg1],
      [nameLb2, arrowImg2],
      [nameLb3, arrowImg3],
    ] as const;
  }

  protected override childrenCreated(): void {
    this.maskRect.on('tap', () => App.ViewManager.closeView(this));
    for (const [index, [{ parent }]] of this.options.entries()) parent?.on('tap', () => this.choose(index));
  }

  override open(menu: FilterMenu): void {
    super.open();
    this.menu = menu;
    this.options.forEach(([name, arrow], index) => {
      const state = menu.arrowStates[index] ?? 0;
      name.text = menu.names[index] ?? '';
      if (name.parent) name.parent.visible = index < menu.names.length;
      assign(arrow, { visible: state !== 0, scaleY: state || 1 });
    });
    this.selectImg.top = this.options[menu.selectIdx]?.[0].parent?.top;
    this.menuGrp.height = 14 + menu.names.length * optionHeight;
    this.place(menu.view);
  }

  private place(anchor: Part): void {
    const { menuGrp } = this;
    const { x, y } = toStage(anchor, 0, 0);
    const [wide, high] = [App.StageUtils.getWidth(), App.StageUtils.getHeight()];
    const below = y + anchor.height;
    const left = x + (anchor.width - menuGrp.width) / 2;
    menuGrp.x = Math.max(0, Math.min(left, wide - menuGrp.width));
    menuGrp.y = below + menuGrp.height > high ? y - menuGrp.height : below;
  }

  private choose(index: number): void {
    const { menu } = this;
    App.ViewManager.closeView(this);
    menu?.clickCallBack(index);
  }
}
