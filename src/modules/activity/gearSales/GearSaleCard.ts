import { button } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

const GearSaleCardSkin = skin(
  { width: 276 },
  group(
    { ...whole, clip: true, clipCorner: 8 },
    backdrop('stageImg', { ...whole }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 430 }),
    group(
      { left: 0, right: 0, top: 0, bottom: 220 },
      image({ source: 'ui/rays', centerX: 0, centerY: 0, width: 340, height: 340 }),
      image('iconImg', { centerX: 0, centerY: 0, width: 140, height: 140 }),
    ),
    label('titleLb', { left: 14, right: 14, bottom: 182, height: 34, look: 'c h b lit' }),
    label('descLb', { left: 16, right: 16, bottom: 92, height: 84, look: 'c s lit lines', mostLines: 3 }),
    button('goBtn', { colour: 'blue', left: 30, right: 30, bottom: 18, height: 60 }),
  ),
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

class GearSaleCard extends withSkin(Component, GearSaleCardSkin) {
  private go?: () => unknown;

  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => this.go?.());
  }

  show(stage: string, { title, desc, picture, words, isRunning, go }: SaleCard): void {
    this.make();
    this.go = go;
    this.stageImg.source = stage;
    this.iconImg.source = picture;
    this.titleLb.markup = title;
    this.descLb.markup = desc;
    this.goBtn.label = words;
    this.goBtn.enabled = isRunning;
  }
}

export const gearSaleCard = leaf<GearSaleCard>(GearSaleCard);
