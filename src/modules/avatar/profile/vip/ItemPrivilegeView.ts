import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ItemPrivilegeSkin } from './ItemPrivilegeSkin.ts';
import type { Privilege } from './PrivilegePageView.ts';

export class ItemPrivilegeView extends rowOf(ItemPrivilegeSkin)<Privilege> {
  protected override dataChanged(): void {
    const { type, text } = this.data;
    this.newImg.visible = type === 1;
    this.starImg.visible = type !== 1;
    this.infoLb.textFlow = StringUtils.formatTextFlow(text);
  }
}
