import { Label } from '#engine/display/Label.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../../text/StringUtils.ts';
import { CommIconRender } from '../icons/CommIconRender.ts';
import type { IconCell } from '../icons/kindIcons.ts';

interface Cell extends IconCell {
  /** With markup. */
  readonly special?: { readonly text?: string };
}

/** An icon with a line below it: how likely it is, or what is needed. */
export class CommIconRenderWithText extends ItemRenderer<Cell> {
  private readonly commIcon = this.add(new CommIconRender());
  private readonly lab = this.add(new Label('', 'c s muted'));

  constructor() {
    super();
    this.flow = 'column';
    this.cross = 'stretch';
    this.gap = 8;
  }

  protected override dataChanged(): void {
    this.commIcon.data = this.data;
    this.lab.textFlow = StringUtils.formatTextFlow(this.data.special?.text ?? '');
  }
}
