/*
 * Gives the shared pack window what is special to palace packs: the module, the picture, the texts
 * of a row and the way to buy. A row comes in as configured, and `looksOf` turns it into what the
 * window shows.
 */
import { str2kv1 } from '#common/cells/pairs.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { type GiftPackLooks, GiftPackView } from '../offers/GiftPackView.ts';
import { PalaceGiftConst } from './PalaceGiftConst.ts';
import type { PalacePackRow } from './PalaceGiftVo.ts';

export class PalaceGiftView extends GiftPackView<PalacePackRow> {
  protected override _resGroup = 'release_paceleGift';
  protected readonly module = ControllerConst.PalaceGift;
  protected readonly picture = 'v1_bg_gdlb_png';

  /**
   * Each price string holds an id and an amount. Just the amount `v` is read here, since the icon
   * of the price is fixed.
   */
  protected looksOf({ target, orgprice, disprice, gold }: PalacePackRow): GiftPackLooks {
    return {
      level: App.tr(20689, target),
      fullPrice: formatCount(str2kv1(orgprice).v),
      price: { icon: 'v1_img_yuanbao_png', amount: formatCount(str2kv1(disprice).v) },
      gold: str2kv1(gold).v,
    };
  }

  /** Buys the pack without a question. */
  protected buy({ taskid }: PalacePackRow): void {
    // The controller sends this `taskid` on as `tid`.
    this.applyFunc(PalaceGiftConst.PALACE_GIFT_REQ, taskid);
  }
}
