import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { SkipBtnSkin } from './SkipBtnSkin.ts';

/** A text with markup, and a tick before it. */
export class SkipBtn extends rowOf(SkipBtnSkin)<{ readonly text: string; readonly isShow: boolean }> {
  protected override dataChanged(): void {
    this.lb.textFlow = StringUtils.formatTextFlow(this.data.text);
    this.gouImg.visible = this.data.isShow;
    this.bgImg.width = this.lb.x + this.lb.width + 10;
  }
}
