import { getItemCount } from '#common/items/held.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { StarType } from '#common/look/IconUtils.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { ProgressBar } from '#engine/controls/ProgressBar.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { heroName } from './heroName.ts';
import { starView } from './StarView.ts';

export const cardSize = { width: 132, height: 176 } as const;
/** Where the column of stars begins. */
const cardStars = { left: 107, top: 22 } as const;

/** Many stars are drawn smaller, so that they end above the name. */
const scaleOfStars = (count: number): number => Math.min(1, 7 / Math.max(1, count));

/** The middle of the last star on a card that shows `count` of them. */
export function placeOfLastStar(count: number): { x: number; y: number } {
  const size = UIUtils.starItemSizeS.height * scaleOfStars(count);
  return { x: cardStars.left + size / 2, y: cardStars.top + (count - 0.5) * size };
}

const HeroCardBaseSkin = skin(
  cardSize,
  // The picture ends under the frame. A clip would cost the list two more draw calls for each card.
  image('backImg', { at: [5, 5, 122, 166] }),
  image('cardImg', { at: [4, 15, 124, 155] }),
  image({ source: 'ui/shade-foot', at: [5, 87, 122, 84] }),
  fill('starShade', { colour: '#0f1c24', alpha: 0.7, left: cardStars.left - 2, top: 7, width: 20 }),
  image('frameImg', whole),
  image('markImg', { at: [6, 6, 30, 30] }),
  image('natureImg', { at: [8, 36, 26, 26] }),
  image('rarityImg', { left: 6, top: 94, height: 26 }),
  label('lvLb', { at: [36, 10, 60, 20], look: 'lit x' }),
  starView('stars', { type: StarType.S, direction: ListDirection.vertical, ...cardStars }),
  label('nameLb', { at: [10, 120, 112, 24], look: 'c lit x', leastScale: 0.75 }),
  iconLabel('combatLb', {
    at: [8, 143, 116, 22],
    icon: 'icon/attack',
    iconSize: 18,
    gap: 4,
    look: 'lit x gilt',
    align: 'center',
  }),
);

const [bright, dim] = [0xffffff, 0x828282];

/** A hero's card: with his score if he is the player's, else darkened and with his pieces. */
class HeroCardBase extends withSkin(Component, HeroCardBaseSkin) {
  override touchChildren = false;
  /** Only cards of heroes who are not his have one. */
  private pieceBar: ProgressBar | undefined;

  updateHero(hero: HeroData): void {
    this.make();
    const { id, isOwn } = hero;
    this.backImg.source = `hero/backdrop-${hero.rarity + 1}`;
    this.cardImg.source = hero.imgcard;
    this.frameImg.source = HeroUtils.getHeroFrameByQuality(id);
    this.markImg.source = HeroUtils.getHeroMarkByKind(hero.kind);
    this.natureImg.source = HeroUtils.getBackImgByNature(hero.nature);
    this.rarityImg.source = HeroUtils.getHeroXrImgById(id);
    for (const picture of [this.backImg, this.cardImg, this.rarityImg]) picture.tint = isOwn ? bright : dim;
    this.showStar(hero.star, hero.meridiansNum);
    this.lvLb.text = hero.level;
    this.nameLb.textFlow = heroName(hero);
    this.combatLb.visible = isOwn;
    if (this.pieceBar) this.pieceBar.visible = !isOwn;
    if (isOwn) this.combatLb.text = App.tr(10130, formatStock(hero.getSc()));
    else this.showPieces(hero);
  }

  private showPieces({ pieceid, piece }: HeroData): void {
    const place = { left: 14, top: 143, width: 104, height: 22 };
    this.pieceBar ??= this.add(assign(new ProgressBar(), { ...place, colour: 'gold', slideDuration: 0 } as const));
    const held = getItemCount(pieceid);
    const label = App.tr(10098, held, piece);
    assign(this.pieceBar, { maximum: piece, value: Math.min(held, piece), label });
  }

  showStar(star: number, meridiansNum: number): void {
    this.stars.showHero({ star, meridiansNum });
    this.stars.scale = scaleOfStars(star);
    assign(this.starShade, { visible: star > 0, height: placeOfLastStar(star).y + 4 });
  }

  addStar(): void {
    this.showStar(this.stars.num + 1, this.stars.strNum);
  }

  removeStar(): void {
    this.showStar(0, 0);
  }
}

export const heroCardBase = leaf(HeroCardBase);
