import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { VerBtnSkin } from './VerBtnSkin.ts';

/** For pages with more categories than fit into a row of tabs. */
export class VerBtn extends rowOf(VerBtnSkin)<{ readonly text: string; readonly isSelect: boolean }> {
  protected override dataChanged(): void {
    const { text, isSelect } = this.data;
    this.lbName.text = text;
    this.lbName.look = isSelect ? 'c b' : 'c b night muted';
    this.tabImg.source = isSelect ? 'gf_btn_fubiaoqian_selected_png' : 'gf_btn_fubaoqian_png';
  }
}
