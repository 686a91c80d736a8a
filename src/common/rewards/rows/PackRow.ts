import type { Price } from '#engine/controls/Button.ts';
import { type ItemRenderer, rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { Pair } from '../../cells/pairs.ts';
import { Countdown, Ticker } from '../../time/Countdown.ts';
import { DateUtils } from '../../time/DateUtils.ts';
import { PackRowSkin } from './PackRowSkin.ts';

/** What a row says of a pack. */
export interface Pack {
  readonly name: string;
  /** How good a deal it is: "50% off". */
  readonly worth?: string | undefined;
  readonly award: readonly Readonly<Pair>[];
  /** How often it can be bought, as markup: "Left: 2/3". */
  readonly limit?: string | undefined;
  /** In money (`productPrice`), or in something that the lord owns. A free pack has the word for taking it. */
  readonly price: string | Price;
  readonly isFree?: boolean;
  /** The button says so, and takes no taps. */
  readonly isSoldOut?: boolean;
  /** Words in place of the usual ones when the pack is sold out. */
  readonly soldOut?: string;
  /** Seconds for which it is on offer. */
  readonly seconds?: number | undefined;
}

abstract class Row extends rowOf(PackRowSkin)<unknown> {
  private readonly clock = new Ticker(this, (left) => {
    // The pack is sold on after its time.
    this.timeLb.visible = left > 0;
    this.timeLb.text = DateUtils.formatByType(1000 * left, 5);
  });

  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
  }

  protected abstract buy(): void;

  protected showPack({
    name,
    worth = '',
    award,
    limit = '',
    price,
    isFree,
    isSoldOut = false,
    soldOut,
    seconds,
  }: Pack): void {
    // Another pack has risen to this place: the one before it is sold out.
    this.nameLb.text = this.buyBtn.does = name;
    this.worthLb.text = worth;
    this.listGrp.show(award);
    this.limitLb.markup = limit;
    this.timeLb.visible = false;
    this.clock.start(seconds === undefined ? undefined : new Countdown(seconds));
    const shown = isSoldOut ? (soldOut ?? App.tr(7725)) : price;
    this.buyBtn.colour = isFree ? 'jade' : 'blue';
    this.buyBtn.price = typeof shown === 'string' ? undefined : shown;
    this.buyBtn.label = typeof shown === 'string' ? shown : '';
    this.buyBtn.enabled = !isSoldOut;
  }
}

/** Base of the rows in which an event sells its packs: `extends PackRow<SalePack>`. */
export const PackRow = Row as unknown as abstract new <Entry>() => Row & ItemRenderer<Entry>;
