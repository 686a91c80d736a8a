import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { Countdown } from '#common/time/Countdown.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ActivityConfig } from '../ActivityConfig.ts';
import { ActivityUtil } from '../ActivityUtil.ts';
import { limitedPack } from '../limitedPacks.ts';
import { LimitActivityItem, type PackOffer } from './LimitActivityItem.ts';

const LimitActivitySkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 540 },
    commonList('itemGp', {
      at: [34, 66, 524, 340],
      row: LimitActivityItem,
      direction: ListDirection.horizontal,
      gap: 20,
      arrowScale: 1.6,
    }),
    windowButtons(
      button('getBtn', { colour: 'blue', label: tr(4216) }),
      button('changeBtn', { colour: 'gold', label: tr(1408) }),
    ),
  ),
);

/** The pack of an event in the version that is sold now. */
function offerOf(event: number): PackOffer | [] {
  const pack = limitedPack(event);
  const seconds = pack?.getOfferTime() ?? 0;
  const row = ActivityConfig.getActivityBase(event, ActivityUtil.getActivityModelById(event)?.actData?.parVer);
  return pack && row && seconds > 0 ? { row, price: pack.getOfferPrice(), rest: new Countdown(seconds) } : [];
}

/** The limited packs on offer. */
export class LimitActivityView extends viewOf(LimitActivitySkin) {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => App.ViewManager.closeView(this));
    this.changeBtn.on('tap', () => App.ViewManager.open(ViewConst.Recharge));
    this.itemGp.setJianTouPoint(-44);
    this.itemGp.onSelect = ({ row }) => {
      const pack = limitedPack(row.id);
      if (pack) App.ViewManager.open(pack.popup);
    };
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const events = new Set(ActivityConfig.getType3Data().map(({ id }) => id));
    const offers = [...events].flatMap(offerOf);
    this.dlg.title = App.tr(20868, offers.length);
    this.itemGp.refreshList(offers);
    if (offers.length === 0) App.ViewManager.closeView(this);
  }
}
