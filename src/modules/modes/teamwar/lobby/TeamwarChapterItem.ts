import { toNumbers } from '#common/cells/pairs.ts';
import { IconText } from '#common/items/widgets/IconText.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { WarRow } from '../TeamwarConfig.ts';
import { TeamwarChapterItemSkin } from './TeamwarChapterItemSkin.ts';

export interface ChapterEntry {
  readonly conf: WarRow;
  readonly isSelect: boolean;
}

export const starImage = 'v1_img_star_big_png';

/** A great enemy with what his defeat may bring and what its stars ask. */
export class TeamwarChapterItem extends rowOf(TeamwarChapterItemSkin)<ChapterEntry> {
  override touchEnabled = true;
  private drawn: WarRow | undefined;

  /** Does nothing: the list says by itself which chapter is chosen. */
  protected override selectedChanged(): void {}

  protected override dataChanged(): void {
    const { conf, isSelect } = this.data;
    this.bgImg.source = isSelect ? 'ui/panel-chosen' : 'ui/panel-light';
    if (conf === this.drawn) return;
    this.drawn = conf;
    const isOpen = AvatarUtil.getLevel() >= conf.open;
    this.heroImg.source = conf.hero;
    this.heroImg.grey = this.fieldImg.grey = !isOpen;
    this.nameLb.text = conf.name;
    this.lockLb.text = isOpen ? '' : App.tr(1316, conf.open);
    this.itemList.refreshList(toNumbers(conf.show, ';').map((id) => ({ item: { id, c: 1 } })));
    for (const line of [...this.iconTextGp.children]) line.destroy();
    if (!isOpen) return;
    for (const goal of conf.desc.split(';')) {
      const line = this.iconTextGp.add(assign(new IconText(), { look: 's muted' }));
      line.setIconText(starImage, goal, 0.7, 17);
    }
  }
}
