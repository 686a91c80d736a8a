import { registerClass } from '#engine/classes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../text/StringUtils.ts';
import type { SkipBtnSkin } from './SkipBtnSkin.ts';

/** A text with markup, and a tick before it. */
export class SkipBtn extends rowOf<typeof SkipBtnSkin, { readonly text: string; readonly isShow: boolean }>(
  'SkipBtnSkin',
) {
  protected override dataChanged(): void {
    this.lb.textFlow = StringUtils.formatTextFlow(this.data.text);
    this.gouImg.visible = this.data.isShow;
    this.bgImg.width = this.lb.x + this.lb.width + 10;
  }
}

registerClass('SkipBtn', SkipBtn);
