import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { getHeroIconFrameByQuality } from '../hero/HeroLookRules.ts';
import { type HeroHead, heroIcon } from './HeroIconBase.ts';

export interface HeroCell extends HeroHead {
  readonly isSelected?: boolean;
  readonly showName?: boolean;
  readonly hideLevel?: boolean;
  /** The list is about offices: `ifc` 1 marks the holder of a civil one. */
  readonly has?: boolean;
  readonly ifc?: number;
}

const HeroIconSkin = skin(
  {},
  heroIcon('iconView', { touchEnabled: false }),
  image('imgRm', { source: 'icon/officials', right: 0, top: 40, width: 32, visible: false }),
);

/** A hero in reports and lists of offices, framed by his quality instead of his rarity. */
export class HeroIconView extends rowOf(HeroIconSkin)<HeroCell> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    const { id, name, icon, kind, nature, level, quality = 0, star, meridiansNum } = this.data;
    const { isSelected, showName, hideLevel, has, ifc } = this.data;
    this.iconView.showName(showName);
    this.iconView.update({ id, name, icon, kind, nature, star, meridiansNum, ...(!hideLevel && { level }) }, true);
    this.iconView.frame = getHeroIconFrameByQuality(quality);
    this.iconView.selected(isSelected);
    if (has) this.imgRm.visible = ifc === 1;
  }
}
