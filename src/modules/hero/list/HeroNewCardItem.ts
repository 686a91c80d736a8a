import { heading } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { type Card, HeroNewCard } from './HeroNewCard.ts';

const HeroNewCardItemSkin = skin(
  { width: 564 },
  rowGroup('cardList', { row: HeroNewCard, flow: 'row', gap: 12 }),
  group('titleGp', { width: 564, height: 100 }, heading({ top: 44 }, tr(10108))),
);

/** Up to four cards. Without any it is the heading above the heroes whom the player does not have. */
export class HeroNewCardItem extends rowOf(HeroNewCardItemSkin)<readonly Card[]> {
  protected override dataChanged(): void {
    this.cardList.data = this.data;
    this.cardList.visible = this.data.length > 0;
    this.titleGp.visible = this.data.length === 0;
  }
}
