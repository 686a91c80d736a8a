import { button } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';

const GearSaleCardSkin = skin(
  { width: 564, height: 156 },
  rowPanel({}),
  image('iconImg', { at: [18, 18, 120] }),
  label('titleLb', { at: [158, 18, 380, 32], look: 'h b' }),
  label('descLb', { at: [158, 54, 240, 84], look: 's muted lines', mostLines: 3 }),
  button('goBtn', { colour: 'blue', at: [412, 74, 136, 56] }),
);

/** What an event makes cheaper, and the way there. */
export interface SaleCard {
  readonly title: string;
  /** Markup. */
  readonly desc: string;
  readonly picture: string;
  readonly words: string;
  readonly isRunning: boolean;
  go(): unknown;
}

export class GearSaleCard extends rowOf(GearSaleCardSkin)<SaleCard> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => this.data.go());
  }

  protected override dataChanged(): void {
    const { title, desc, picture, words, isRunning } = this.data;
    this.iconImg.source = picture;
    this.titleLb.markup = title;
    this.descLb.markup = desc;
    this.goBtn.label = words;
    this.goBtn.enabled = isRunning;
  }
}
