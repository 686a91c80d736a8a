import { assign } from '#engine/assign.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Size } from '#engine/display/Part.ts';
import { leaf } from '#engine/layout/node.ts';
import type { Stocked } from './stocks.ts';

const rim = 4;
/** Less room holds no number. */
const numberWidth = 64;

/** One kind of stock, with light above and shade below. */
class Stretch extends Group {
  readonly amount = new Label('', 'c lit');

  constructor(colour: string) {
    super();
    this.add(assign(new Fill(colour), { left: 0, right: 0, top: 0, bottom: 0 }));
    this.add(assign(new Fill('#ffffff'), { left: 0, right: 0, top: 0, height: '28%', alpha: 0.26 }));
    this.add(assign(new Fill('#000000'), { left: 0, right: 0, bottom: 0, height: '28%', alpha: 0.2 }));
    this.add(assign(this.amount, { left: 0, right: 0, top: 0, bottom: 2 }));
  }
}

/** What is stored of a resource: green is safe, red can be taken, the rest is room. A high bar has its numbers on it. */
class StoreBar extends Group {
  private readonly track = this.add(new Image('ui/bar-track'));
  private readonly free = this.add(new Fill('#28434f'));
  private readonly green = this.add(new Stretch('#39a878'));
  private readonly red = this.add(new Stretch('#c63d26'));
  private readonly edge = this.add(new Fill('#ffdf8a'));
  private shown: Stocked = { safe: 0, risk: 0, room: 1 };

  show(stock: Stocked, safe = '', risk = ''): void {
    this.shown = stock;
    this.green.amount.text = safe;
    this.red.amount.text = risk;
    this.invalidate();
  }

  protected override measureContent(): Size {
    return { width: 296, height: 28 };
  }

  protected override arranged(width: number, height: number): void {
    const { safe, risk, room } = this.shown;
    const whole = width - 2 * rim;
    // More may be stored than there is room for.
    const unit = whole / Math.max(1, room, safe + risk);
    this.track.arrange(0, 0, width, height);
    this.free.arrange(rim, rim, whole, height - 2 * rim);
    this.green.arrange(rim, rim, safe * unit, height - 2 * rim);
    this.red.arrange(rim + safe * unit, rim, risk * unit, height - 2 * rim);
    for (const part of [this.green, this.red]) part.amount.alpha = part.width < numberWidth ? 0 : 1;
    this.edge.arrange(rim + safe * unit - 1, 0, 3, height);
    this.edge.alpha = risk > 0 && safe > 0 ? 1 : 0;
  }
}

export const storeBar = leaf<StoreBar>(StoreBar);
