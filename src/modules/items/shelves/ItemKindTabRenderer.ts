import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ItemKindTabSkin } from './ItemRendererSkin.ts';

interface KindTab {
  readonly name: string;
  /** Above 0: with a red dot. */
  readonly isShowRed: number;
  readonly isSelected: 0 | 1;
}

const looks = [
  { source: 'v1_btn_zbqb_png', colour: '#9c724c' },
  { source: 'v1_btn_zbqb_s_png', colour: '#e5ca8e' },
] as const;

/** A large tab for one kind of things. Its list hears the taps. */
export class ItemKindTabRenderer extends rowOf(ItemKindTabSkin)<KindTab> {
  protected override dataChanged(): void {
    const { name, isShowRed, isSelected } = this.data;
    const { source, colour } = looks[isSelected];
    this.bgImg.source = source;
    assign(this.nameLb, { text: name, colour });
    this.redImg.visible = isShowRed > 0;
  }
}
