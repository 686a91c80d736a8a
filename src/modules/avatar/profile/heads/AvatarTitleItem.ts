import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { PlayerHeads } from '../PlayerHeads.ts';
import { AvatarTitleItemSkin } from './AvatarTitleItemSkin.ts';

/** A title, and whether the lord has it or bears it. */
export class AvatarTitleItem extends rowOf(AvatarTitleItemSkin)<ReturnType<PlayerHeads['getTitleListData']>[number]> {
  protected override childrenCreated(): void {
    this.useBtn.on('tap', () => {
      const { id } = this.data.title;
      App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_TITLE_CHANGE_REQ, id);
    });
  }

  protected override dataChanged(): void {
    const { title, selected, locked } = this.data;
    this.iconImg.source = title.icon;
    this.nameLb.textFlow = StringUtils.formatTextFlow(App.tr(10212, title.color, title.name));
    this.descLb.text = title.desc;
    this.tipLb.visible = locked || selected;
    this.tipLb.text = App.tr(locked ? 10300 : 10337);
    this.tipLb.look = `night c s b ${locked ? 'muted' : 'good'}`;
    this.useBtn.visible = !locked && !selected;
  }
}
