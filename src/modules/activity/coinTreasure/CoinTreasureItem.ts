import { button, tapGroup } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { timer } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { CoinTreasureConst } from './CoinTreasureConst.ts';
import type { TreasureBox } from './CoinTreasureVo.ts';
import { BoxState } from './messages.ts';

const CoinTreasureItemSkin = skin(
  { width: 132, height: 196 },
  tapGroup(
    'boxGrp',
    { ...whole },
    rowPanel({}),
    label('dayLb', { at: [8, 8, 116, 28], look: 'c b' }),
    image('boxImg', { at: [27, 34, 78, 78] }),
    iconLabel('coinLb', { at: [8, 112, 116, 28], icon: 'icon/coin', iconSize: 26, align: 'center', look: 'b' }),
    label('stateLb', { at: [8, 152, 116, 26], look: 'c s muted' }),
    // A tap anywhere on the box claims it.
    button('readyBtn', { colour: 'jade', at: [10, 140, 112, 48], label: tr(1405), touchEnabled: false }),
    timer('timeLb', { at: [4, 152, 124, 26], align: 'center', iconSize: 20, gap: 2 }),
  ),
);

/** Text ids of boxes that hold nothing for him. */
const words: Partial<Record<BoxState, number>> = {
  [BoxState.missed]: 6033,
  [BoxState.taken]: 7412,
  [BoxState.later]: 20242,
};

/** The box of a day. */
export class CoinTreasureItem extends rowOf(CoinTreasureItemSkin)<TreasureBox> {
  private readonly clock = new Ticker(this, (left) => {
    this.timeLb.text = DateUtils.formatByType(1000 * left, 7);
    this.timeLb.visible = left > 0;
    this.readyBtn.visible = left <= 0;
  });

  protected override childrenCreated(): void {
    this.boxGrp.on('tap', this.take, this);
  }

  protected override dataChanged(): void {
    const { day, coin, state, ready } = this.data;
    const { missed, taken, storing, later, waiting } = BoxState;
    this.dayLb.text = App.tr(5601, day);
    this.boxImg.source = state === taken || state === storing ? 'jbmb_img_bxk_png' : 'jbmb_img_bx_png';
    this.boxImg.grey = state === taken || state === later;
    this.boxImg.alpha = state === missed ? 0.4 : 1;
    this.coinLb.text = formatCount(coin);
    this.coinLb.visible = !(state in words);
    this.stateLb.text = words[state] ? App.tr(words[state]) : state === storing ? App.tr(21463) : '';
    this.readyBtn.visible = state === BoxState.ready;
    this.timeLb.visible = false;
    this.clock.start(state === waiting ? (ready ?? new Countdown(0)) : undefined);
  }

  /** Claims the coins of a box. One whose wait is over is claimed when the server says so, too. */
  private take(): void {
    const { day, state } = this.data;
    if (modelOf(ControllerConst.CoinTreasure)?.isClosed()) say(20141);
    else if (state === BoxState.ready)
      App.ControllerManager.applyFunc(ControllerConst.CoinTreasure, CoinTreasureConst.COIN_RECEIVE_REQ, day);
  }
}
