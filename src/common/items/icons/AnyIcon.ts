import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { getBackImgByNature, getHeroMarkByKind } from '#modules/hero/hero/HeroLookRules.ts';
import { DataIdKind, getDataIdKind } from '../DataIdKind.ts';
import { ItemConfig } from '../ItemConfig.ts';
import type { ThingRow } from '../ItemRow.ts';
import type { NameColour } from './nameColour.ts';
import { showDetail, showHero } from './showDetail.ts';
import { ThingIcon } from './ThingIcon.ts';

interface HeroRow extends ThingRow {
  readonly star?: number;
  readonly kind?: number;
  readonly nature?: number;
}

export const isHero = (id: number): boolean => getDataIdKind(id) === DataIdKind.HERO;

/** Shows a thing, or a hero as he comes to the player. */
export class AnyIcon extends ThingIcon {
  protected showAny(id: number, colour?: NameColour, hidesGlow?: boolean): void {
    const row = ItemConfig.getItemData<HeroRow>(id);
    const stars = isHero(id) ? (row?.star ?? 0) : 0;
    const quality = (stars && HeroConfig.starQuality[stars]) || row?.quality;
    this.showThing({ ...row, name: ItemConfig.getItemName(id), ...(quality && { quality }) }, colour, hidesGlow);
    this.show('sort', stars > 0 && getHeroMarkByKind(row?.kind ?? 0));
    this.show('nature', stars > 0 && getBackImgByNature(row?.nature ?? 0));
    this.show('stars', stars > 0 && `ui/stars-${stars}`);
    this.write('level', stars > 0 ? 1 : '');
  }

  protected open(id: number, colour?: NameColour): void {
    if (isHero(id)) showHero(id);
    else showDetail(id, { colour });
  }
}
