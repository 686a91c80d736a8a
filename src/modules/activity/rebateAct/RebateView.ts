/*
 * Shows one packet of the rebate event and lets the lord buy it or take what it gives back. `open`
 * picks the packet by its place, and `updateByModel` reads that packet from the shared model and
 * starts the clock. From then on the clock drives the text and the button through `showTime`,
 * which picks between offer, waiting, ready and taken. A tap asks the model again what the
 * packet's state is and sends its request through the controller; the view itself keeps no state
 * but the place and the clock.
 */
import { askPrice } from '#common/alerts/askPrice.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button } from '#common/nodes.ts';
import { awardList } from '#common/rewards/AwardList.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { timer, view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { RebateConst } from './RebateConst.ts';

/** Places of the packets. */
export const GiftType = { czGift: 0, DjGf: 1, HhGf: 2 } as const;
/**
 * The values are also indexes into the model's `confs`, so they must keep the order in which the
 * server sends the packets.
 */
export type GiftType = (typeof GiftType)[keyof typeof GiftType];

const pictures: Readonly<Record<GiftType, string>> = {
  [GiftType.czGift]: 'v1_bg_czlb_jpg',
  [GiftType.DjGf]: 'v1_bg_hhlb_jpg',
  [GiftType.HhGf]: 'v1_bg_djlb_jpg',
};

/**
 * The names given to the parts here, such as `bgImg` and `goBtn`, are the fields through which the
 * class below reaches them.
 */
const RebateViewSkin = skin(
  { width: '100%', height: '100%' },
  view({ top: 480, height: 376 }, image('bgImg', { left: 0, right: 0, centerY: 0, height: 420 })),
  group(
    { at: [38, 868, 564, 132] },
    frame('ui/panel-light'),
    awardList('itemList', { left: 12, right: 12, top: 10, height: 108 }),
  ),
  footer(
    84,
    timer('lbTime', { at: [22, 12, 330, 60], look: 'night' }),
    button('goBtn', { colour: 'gold', at: [362, 12, 190, 60] }),
  ),
);

const model = () => modelOf(ControllerConst.RebateAct);
const request = (id: typeof RebateConst.REBATEACT_BUYPACKET_REQ, packet: number) =>
  App.ControllerManager.applyFunc(ControllerConst.RebateAct, id, packet);

/** One packet: it is sold for a time, and gives back some time after it was bought. */
export class RebateView extends viewOf(RebateViewSkin) {
  private kind: GiftType = GiftType.czGift;
  /**
   * The time that runs out here is either that of the sale or that until the packet gives back. No
   * message from the server marks that moment, so the model has to be told to notify by the clock.
   */
  private readonly clock = new Ticker(
    this,
    (left) => this.showTime(left),
    // The tab's dot appears with the button.
    () => model()?.notify(),
  );

  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.act, this);
    // With a price it is grey because the packet is no longer sold.
    this.goBtn.on('tapDisabled', () => this.goBtn.price && say(20260));
  }

  /**
   * `kind` has to be set before `updateByModel`, which finds the packet by it; otherwise the view
   * would fill itself with the packet shown before.
   */
  override open(kind: GiftType = GiftType.czGift): void {
    super.open();
    this.kind = kind;
    this.bgImg.source = pictures[kind];
    this.updateByModel();
  }

  /**
   * Undefined as long as the model has no data or no packet at this place, so each method that
   * uses it returns early then.
   */
  private get packet() {
    return model()?.actData?.confs[this.kind];
  }

  /**
   * Chooses which time to count. A bought packet counts to its rebate, one not bought to the end
   * of its sale.
   */
  override updateByModel(): void {
    const { packet } = this;
    if (!packet) return;
    this.itemList.show(packet.reward);
    // 0 means bought and ready, undefined means not bought, hence `??` below. With 0 here and 500
    // seconds of sale left, `||` would count the 500 and `showTime` would take the packet for one
    // that still waits.
    const waits = model()?.hasBuyGiftById(packet.taskId);
    this.clock.start(new Countdown(waits ?? packet.closes?.left));
  }

  /**
   * The order of the cases matters. A taken packet can still stand among the bought ones with 0
   * seconds left, so it has to be caught first or it would be offered for claiming again. After
   * that, `left` means time of sale if the packet is not bought, and time of waiting if it is.
   */
  private showTime(left: number): void {
    const { packet } = this;
    if (!packet) return;
    const isBought = model()?.hasBuyGiftById(packet.taskId) !== undefined;
    const isTaken = !!model()?.hasGetGiftById(packet.taskId);
    // `left` is in seconds and is turned into milliseconds here, so 90 becomes 90000.
    const time = DateUtils.formatByType(1000 * left, 5);
    if (isTaken) this.showState(20257, 1406, false);
    else if (!isBought) this.showOffer(left > 0 ? App.tr(20254, time) : App.tr(20258), left > 0);
    else if (left > 0) this.showState(20256, 20259, false, time);
    else this.showState(20257, 20261, true);
  }

  /**
   * For a packet that was bought. Clearing the price also keeps a tap on the grey button silent,
   * because the handler for disabled taps speaks only when there is a price.
   */
  private showState(line: number, words: number, isReady: boolean, time = ''): void {
    this.lbTime.text = App.tr(line, time);
    this.goBtn.price = undefined;
    this.goBtn.label = App.tr(words);
    this.goBtn.enabled = isReady;
  }

  /** Once it is no longer sold the button is grey, and says why at a tap. */
  private showOffer(line: string, isOnSale: boolean): void {
    this.lbTime.text = line;
    this.goBtn.label = App.tr(9100);
    // The price stays set after the sale has ended, which is what lets a tap on the grey button
    // give the reason. A packet without a price entry shows 0.
    this.goBtn.price = {
      icon: ItemConfig.getItemIcon(ItemIds.GOLD) ?? '',
      amount: App.tr(7721, formatCount(this.packet?.price[0]?.v ?? 0)),
    };
    this.goBtn.enabled = isOnSale;
  }

  /**
   * Claims if the packet was bought, else buys. The claim branch does not look at the time left or
   * at whether the rebate was taken; `showState` enables the button only when the rebate is ready.
   */
  private act(): void {
    const { packet } = this;
    if (!packet) return;
    const { taskId, price, closes } = packet;
    if (model()?.hasBuyGiftById(taskId) !== undefined) request(RebateConst.REBATEACT_GETREBATE_REQ, taskId);
    else if (!closes?.left) say(20260);
    else
      askPrice({ k: ItemIds.GOLD, v: price[0]?.v ?? 0 }, 1479, () =>
        request(RebateConst.REBATEACT_BUYPACKET_REQ, taskId),
      );
  }
}
