import { button } from '#common/nodes.ts';
import { type Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import type { Price } from '#engine/controls/Button.ts';
import { slot } from '#engine/controls/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { EventRow } from '../ActivityConfig.ts';
import { firstToEnd } from '../limitedPacks.ts';

const LimitActivityItemSkin = skin(
  { width: 252, height: 336 },
  rowPanel({}),
  group({ at: [8, 8, 236, 92], clip: true, clipCorner: 6 }, image('titleImg', { at: [-59, 0, 295, 92] })),
  label('nameLb', { at: [8, 106, 236, 30], look: 'c b' }),
  slot('iconImg', { at: [86, 138, 80], rank: 4 }),
  label({ at: [8, 220, 236, 26], look: 'c s muted', text: tr(21465) }),
  timer('timeLb', { centerX: 0, top: 246 }),
  button('changeBtn', { at: [48, 276, 156, 50], colour: 'blue' }),
);

/** A pack on offer, with what it costs and how long it stays. */
export interface PackOffer {
  readonly row: EventRow;
  readonly price: string | Price;
  readonly rest: Countdown;
}

export class LimitActivityItem extends rowOf(LimitActivityItemSkin)<PackOffer> {
  private readonly clock = new Ticker(
    this,
    (left) => {
      this.timeLb.text = left > 0 ? DateUtils.formatByType(1000 * left, 1) : App.tr(3005);
    },
    () => {
      if (firstToEnd() === undefined) App.ViewManager.close(ViewConst.LimitActivityView);
    },
  );

  protected override childrenCreated(): void {
    // A tap anywhere on the row leads to the pack.
    this.changeBtn.touchEnabled = false;
  }

  protected override dataChanged(): void {
    const { row, price, rest } = this.data;
    const { icon, banner, name } = row;
    this.iconImg.icon = icon;
    this.titleImg.source = banner;
    this.nameLb.text = name;
    assign(this.changeBtn, typeof price === 'string' ? { price: undefined, label: price } : { label: '', price });
    this.clock.start(rest);
  }
}
