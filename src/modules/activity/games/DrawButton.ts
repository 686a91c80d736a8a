import { hearGains } from '#common/costs/hearGains.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import type { ButtonColour } from '#engine/controls/Button.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import type { Reward } from '#framework/net/Messages.ts';

const DrawButtonSkin = skin(
  { width: 250, height: 108 },
  line(
    { left: 0, right: 0, top: 0 },
    image('priceImg', { width: 30 }),
    label('priceLb', { look: 'night b' }),
    label('noteLb', { look: 'night s muted' }),
  ),
  button('btn', { left: 0, right: 0, top: 40, height: 60 }),
);

interface Draw {
  readonly label: string;
  /** Red if the lord has less. */
  readonly price?: Reward | undefined;
  /** In place of the price: "Free". The button is jade, and has a dot. */
  readonly free?: string | undefined;
  /** Behind the price: "10% off". */
  readonly note?: string;
  readonly enabled?: boolean;
  /** The button has a red dot though the draw is not free. */
  readonly isMarked?: boolean;
}

/**
 * Draws once, or ten times, with its price above it:
 *
 *     footer(128, drawButton('oneBtn', { left: 24 }), drawButton('tenBtn', { left: 294, colour: 'gold' }))
 *
 *     this.oneBtn.onDraw = () => this.draw(1);
 *     this.oneBtn.show({ label: App.tr(1436, formatRuns(1)), price: record.singleCost, free: hasFree ? App.tr(12139) : undefined });
 */
class DrawButton extends withSkin(Component, DrawButtonSkin) {
  /** When it is not free. */
  colour: ButtonColour = 'blue';
  onDraw: (() => unknown) | undefined;
  /** Nothing while the draw is free. */
  private price: Reward | undefined;

  protected override childrenCreated(): void {
    this.btn.on('tap', () => this.onDraw?.());
    hearGains(this, () => this.markPrice());
  }

  private markPrice(): void {
    const { price } = this;
    this.priceLb.look = price ? (getItemCount(price.k) < price.v ? 'night b bad' : 'night b') : 'night b good';
  }

  get enabled(): boolean {
    return this.btn.enabled;
  }

  show({ label, price, free, note = '', enabled = true, isMarked = false }: Draw): void {
    this.make();
    const paid = free === undefined ? price : undefined;
    this.btn.does = paid?.v ?? 0;
    assign(this.btn, { label, enabled, colour: free === undefined ? this.colour : 'jade' });
    this.btn.dot = isMarked || (free !== undefined && enabled);
    assign(this.priceImg, { visible: !!paid, source: paid ? ItemConfig.getItemIcon(paid.k) : '' });
    this.price = paid;
    this.markPrice();
    this.priceLb.text = free ?? (paid ? formatCount(paid.v) : '');
    this.noteLb.text = paid ? note : '';
  }
}

export const drawButton = preset(leaf<DrawButton, { colour?: ButtonColour }>(DrawButton), { top: 10, width: 250 });
