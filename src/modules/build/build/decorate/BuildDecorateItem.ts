import { StringUtils } from '#common/text/StringUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { DecorateRow } from '../tables/rows.ts';
import { BuildDecorateItemSkin } from './BuildDecorateItemSkin.ts';

interface DecorationEntry {
  readonly conf: DecorateRow;
  /** The decoration in use, and the one that the player looks at. */
  readonly useId: number;
  readonly selId: number;
  readonly isOpen: boolean;
}

export class BuildDecorateItem extends rowOf(BuildDecorateItemSkin)<DecorationEntry> {
  protected override dataChanged(): void {
    const { conf, useId, selId, isOpen } = this.data;
    this.selImg.visible = conf.id === selId;
    this.groundImg.visible = conf.id !== selId;
    this.tickImg.visible = conf.id === useId;
    this.bgImg.source = conf.bgimg;
    this.titImg.source = conf.titimg ?? '';
    this.iconImg.source = conf.icon;
    this.iconImg.grey = !isOpen;
    this.nameLb.textFlow = StringUtils.formatTextFlow(conf.name);
  }
}
