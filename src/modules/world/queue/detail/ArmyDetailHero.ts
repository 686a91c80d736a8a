import { nameColour } from '#common/items/icons/nameColour.ts';
import { formatCount } from '#common/text/numbers.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { getQualityPlusStr, withPlus } from '#modules/hero/hero/HeroLookRules.ts';
import { heroIcon } from '#modules/hero/widgets/HeroIconBase.ts';
import { qualityOfHero } from '#modules/hero/widgets/heroName.ts';
import type { Post } from './armySheets.ts';

const ArmyDetailHeroSkin = skin(
  { width: 256, height: 100 },
  group('nullGroup', whole, frame('ui/field'), image({ source: 'ui/slot-empty', at: [10, 10, 80] })),
  group(
    'contentGroup',
    whole,
    rowPanel({}),
    heroIcon('heroIcon', { at: [10, 10, 80, 80], touchEnabled: false }),
    label('nameLb', { at: [98, 10, 152, 28], look: 's b' }),
    label('troopsLb', { at: [98, 38, 150, 24], look: 's' }),
    label('lossLb', { at: [98, 62, 126, 24], look: 's' }),
  ),
  label('posLb', { right: 12, bottom: 8, width: 24, height: 26, look: 'r b muted' }),
);

/** One position of an army: its hero, his troops and his losses. */
export class ArmyDetailHero extends rowOf(ArmyDetailHeroSkin)<{
  readonly pos: number;
  readonly post: Post | undefined;
}> {
  protected override dataChanged(): void {
    const { pos, post } = this.data;
    this.posLb.text = pos;
    this.nullGroup.visible = !post;
    this.contentGroup.visible = !!post;
    if (!post) return;
    const { hero, now, led = 0, harm } = post;
    const name = withPlus(hero.name ?? HeroConfig.getInfo(hero.id)?.name ?? '', getQualityPlusStr(hero.quality ?? 1));
    const lost = Math.max(0, led - (now ?? 0));
    this.heroIcon.update(hero, true);
    this.nameLb.text = name;
    this.nameLb.colour = nameColour(undefined, qualityOfHero(hero.id), true);
    if (harm !== undefined) this.troopsLb.text = App.tr(3873, formatCount(harm));
    else this.troopsLb.text = now === undefined ? '' : App.tr(3871, formatCount(now));
    this.lossLb.visible = led > 0;
    this.lossLb.look = lost > 0 ? 's bad' : 's muted';
    this.lossLb.text = App.tr(lost > 0 ? 3873 : 3872, formatCount(lost));
  }
}
