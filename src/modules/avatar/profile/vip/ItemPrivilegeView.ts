import { StringUtils } from '#common/text/StringUtils.ts';
import { registerClass } from '#engine/classes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ItemPrivilegeSkin } from './ItemPrivilegeSkin.ts';
import type { Privilege } from './PrivilegePageView.ts';

export class ItemPrivilegeView extends rowOf<typeof ItemPrivilegeSkin, Privilege>('ItemPrivilegeSkin') {
  protected override dataChanged(): void {
    const { type, text } = this.data;
    this.newImg.visible = type === 1;
    this.starImg.visible = type !== 1;
    this.infoLb.textFlow = StringUtils.formatTextFlow(text);
  }
}

registerClass('ItemPrivilegeView', ItemPrivilegeView);
