import { WxUtils } from '#common/notifications/WxUtils.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { garrisonView } from './garrisonView.ts';

const { LEAGUE_BUILD_GRASSION: battleType } = EmbattleType;

/** The garrison of a fort, and who marches there, friend or foe. */
export class LeagueFortGrassionView extends garrisonView({ battleType, send: 5213, free: 5187, hasFoes: true }) {
  private readonly wxNoticeGp = new Group();

  protected override childrenCreated(): void {
    super.childrenCreated();
    assign(this.wxNoticeGp, { left: 60, bottom: 62, height: 40 });
    this.fullDlg.add(this.wxNoticeGp);
  }

  override open(dot: ViewDotMsg): void {
    super.open(dot);
    WxUtils.createWxSubscribe(this.wxNoticeGp, 16);
  }

  override close(): void {
    super.close();
    WxUtils.removeWxSubscribe(this.wxNoticeGp);
  }
}
