import { FunctionID } from '#boot/platform/FunctionID.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import type { RechargeRow } from '../config/rows.ts';
import { RechargeItem } from './RechargeItem.ts';
import { RechargeSkin } from './RechargeSkin.ts';

/** Sells gold for money. */
export class RechargeView extends viewOf(RechargeSkin)<AvatarController> {
  protected override _resGroup = 'release_recharge';
  private list!: CommonListBase<RechargeRow>;

  protected override childrenCreated(): void {
    const columns = { tileLayout: true, itemWidth: 180, itemHeight: 246, horizontalGap: 12, verticalGap: 12 };
    const buy = ({ pid }: RechargeRow) => this.applyFunc(AvatarConst.AVATAR_GET_RECHGOLD_REQ, pid);
    this.list = this.listGrp.add(new CommonListBase({ render: RechargeItem, onSelect: buy, ...columns }));
    this.vipBtn.on('tap', this.showVip, this);
    this.thanksLb.visible = !platform.enableFunc(FunctionID.QQKJ);
  }

  override open(): void {
    super.open();
    this.list.open();
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  private refresh(): void {
    const { model } = this.controller;
    if (model.avatarInfo) this.head.show(model.avatarInfo);
    this.list.refreshList(model.getRechargeInfo());
  }

  private showVip(): void {
    App.ViewManager.open(ViewConst.VipPrivilege);
    App.ViewManager.close(ViewConst.CurrencyConversion);
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    this.list.close();
  }
}
