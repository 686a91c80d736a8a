import { button } from '#common/nodes.ts';
import { rewardSlots } from '#common/rewards/RewardSlots.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { between, rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { type Place, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { isYearMember } from './models.ts';
import { QQKJGiftConst } from './QQKJGiftConst.ts';

/** The pack for all members, and that for members by the year. Their pictures take the height that is left. */
const pack = <const Name extends 'new' | 'day'>(name: Name, place: Place) =>
  group(
    { left: 0, right: 0, height: '49.4%', ...place },
    rowPanel({}),
    group(
      { left: 12, right: 12, top: 12, bottom: 166, clip: true, clipCorner: 8 },
      backdrop(`${name}Img` as const, { ...whole }),
    ),
    label(`${name}Lb1` as const, { left: 16, right: 16, bottom: 134, height: 28, look: 'b' }),
    label(`${name}Lb2` as const, { left: 16, right: 16, bottom: 112, height: 24, look: 's muted' }),
    rewardSlots(`${name}List` as const, { left: 16, width: 376, bottom: 18, height: 84 }),
    button(`${name}Btn` as const, { colour: 'jade', right: 12, bottom: 28, width: 148, height: 54 }),
  );

const QQKJGiftSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  group({ ...between(416, 0) }, pack('new', { top: 0 }), pack('day', { bottom: 0 })),
);

const act = (type: number | undefined) =>
  type === undefined
    ? App.ControllerManager.applyFunc(ControllerConst.QQKJGift, QQKJGiftConst.BUY_VIP)
    : App.ControllerManager.applyFunc(ControllerConst.QQKJGift, QQKJGiftConst.YELLOW_REWARD_REQ, type);

/** The page of the event. Who may not have a pack is led to become a member. */
export class QQKJGiftView extends viewOf(QQKJGiftSkin) {
  protected override _resGroup = 'release_10083';

  private get record() {
    return modelOf(ControllerConst.QQKJGift)?.actData;
  }

  protected override childrenCreated(): void {
    this.newBtn.on('tap', () => act(this.record?.yhas === 1 ? 1 : undefined));
    this.dayBtn.on('tap', () => act(isYearMember() ? 2 : undefined));
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { record } = this;
    if (!record) return;
    const { np, nt1, nt2, nob, yhas, yGet, dp, dt1, dt2, dob, dayGet } = record;
    this.head.show(record);
    this.newImg.source = np;
    this.newLb1.text = nt1;
    this.newLb2.text = nt2;
    this.newList.show(nob);
    this.showButton(this.newBtn, yhas === 1, yGet === 1);
    this.dayImg.source = dp;
    this.dayLb1.text = dt1;
    this.dayLb2.text = dt2;
    this.dayList.show(dob);
    this.showButton(this.dayBtn, isYearMember(), dayGet === 1);
  }

  private showButton(button: QQKJGiftView['newBtn'], mayTake: boolean, isTaken: boolean): void {
    button.label = App.tr(mayTake ? (isTaken ? 10388 : 10121) : 21140);
    button.enabled = !mayTake || !isTaken;
    button.colour = mayTake ? 'jade' : 'blue';
  }
}
