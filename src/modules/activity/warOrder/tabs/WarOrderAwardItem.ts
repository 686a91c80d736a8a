import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { passOf } from '../passOf.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { AwardsType, WarOrderAwardState, WarOrderConst } from '../WarOrderConst.ts';
import type { LevelAwards } from '../WarOrderVo.ts';
import { passGifts } from './PassGifts.ts';

const { CanGet } = WarOrderAwardState;
const [height, middle] = [88, 44];
/** For the gifts of a track, and where words stand beside them. */
const [room, narrow] = [234, 145];
/** Between two rows. */
export const rowGap = 4;

const WarOrderAwardItemSkin = skin(
  { width: 564, height },
  rowPanel('groundImg', {}),
  // The way through the levels: from the row above to this one's medal, and on to the next.
  group(
    'inGp',
    { at: [275, -rowGap, 14, middle + rowGap] },
    fill({ colour: '#28434f', ...whole }),
    fill('inImg', { colour: '#e0a53c', ...whole, left: 3, right: 3 }),
  ),
  group(
    'onGp',
    { at: [275, middle, 14, height - middle] },
    fill({ colour: '#28434f', ...whole }),
    fill('onImg', { colour: '#e0a53c', ...whole, left: 3, right: 3 }),
  ),
  image('medalImg', { at: [258, 20, 48, 48] }),
  label('levelLb', { at: [258, 18, 48, 46] }),
  label('tipLb', { at: [158, 30, 92, 28], look: 'r s muted' }),
  passGifts('baseGifts', { at: [12, 9, room, 70] }),
  passGifts('lvGifts', { at: [318, 9, room, 70] }),
);

/** A level in the list, and whether its neighbours there are the levels before and after it. */
export interface LevelRow extends LevelAwards {
  readonly follows: boolean;
  readonly leads: boolean;
}

/** A level between its two gifts. */
export class WarOrderAwardItem extends rowOf(WarOrderAwardItemSkin)<LevelRow> {
  protected override childrenCreated(): void {
    this.baseGifts.claimBtn.on('tap', () => this.claim(AwardsType.Base));
    this.lvGifts.claimBtn.on('tap', () => this.claim(AwardsType.lv));
  }

  protected override dataChanged(): void {
    const { level, baseAward, lvAward, follows, leads } = this.data;
    const { nextExp = 0, baseAward: free = [], lvAward: paid = [] } = WarOrderConfig.getLevelInfo(level) ?? {};
    const pass = passOf();
    const isReached = !!pass?.isReached(level);
    this.groundImg.source = baseAward === CanGet || lvAward === CanGet ? 'ui/panel-chosen' : 'ui/panel-light';
    this.inGp.visible = follows;
    this.onGp.visible = leads;
    this.inImg.visible = isReached;
    this.onImg.visible = !!pass?.isReached(level + 1);
    this.medalImg.source = isReached ? 'ui/medal-gold' : 'ui/medal-night';
    assign(this.levelLb, { text: level, look: isReached ? 'c b' : 'c b night' });
    this.tipLb.text = isReached ? '' : App.tr(20919, formatCount(nextExp));
    this.baseGifts.width = isReached ? room : narrow;
    this.baseGifts.show(free, baseAward);
    this.lvGifts.show(paid, lvAward, !pass?.isBought);
  }

  private claim(track: AwardsType): void {
    App.ControllerManager.applyFunc(ControllerConst.WarOrder, WarOrderConst.WARORDER_REQ, this.data.level, track);
  }
}
