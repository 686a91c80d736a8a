import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { isWeChat } from '#common/game/isWeChat.ts';
import { formatLevel, formatPurse, formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { AvatarModel } from '#modules/avatar/profile/AvatarModel.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { HeadResources } from './HeadResources.ts';

const isOpen = (system: number) => AvatarUtil.getIsSysOpen(system, false);

/** Levels of which channels want to know besides. */
const firstLevel = 3;
const trialLevel = 8;

/** The part of the bar about the lord himself. */
export class HeadPlayer extends HeadResources {
  /** The highest level that channels have been told. */
  protected oldLv = 0;

  updateByAvatarModel(): void {
    const player = modelOf(ControllerConst.Avatar);
    const record = player?.avatarInfo;
    if (!player || !record) return;
    this.lbTl.text = formatStock(record.s);
    this.lvLb.text = formatLevel(record.lv);
    assign(this.levelBar, { maximum: player.getLevelUpExp(), value: record.exp });
    assign(this.tiliBar, { maximum: record.em, value: record.e });
    this.tiliLb.text = App.tr(1626, record.e, record.em);
    this.coinBtn.amount = formatPurse(record.gc);
    this.goldBtn.amount = formatPurse(record.g);
    this.headSlot.face = AvatarConfig.getIconStr(record.icon);
    this.vipBlb.source = AvatarConfig.getVipSign(record.v);
    this.imgNew.visible = this.hasVipGift(player);
    this.updateAbilityBtn();
    this.prosperityGrp.refresh();
    this.refreshHeadRed();
    this.refreshPlates();
    this.tellLevel(record.lv);
  }

  private hasVipGift(player: AvatarModel): boolean {
    const gifts = (player.getFreeGiftNum() ?? 0) + player.getVipGiftRed();
    if (isWeChat()) return gifts > 0 && platform.enableFunc(FunctionID.RECHARGE);
    return gifts + player.getHzGiftRed() > 0;
  }

  /** Shows the lord's orders. */
  updateAbilityBtn(): void {
    const orders = modelOf(ControllerConst.Avatar)?.avatarInfo?.shas ?? 0;
    const most = Number(AvatarConfig.getInitValue('ordersMax'));
    assign(this.xjlBar, { maximum: most, value: orders });
    this.lbXj.text = App.tr(1626, orders, most);
  }

  refreshHeadRed(): void {
    const player = modelOf(ControllerConst.Avatar);
    const waiting =
      (player?.getTotalLeftTalentPoint() ?? 0) +
      (player?.getPrestigeRed() ?? 0) +
      (player?.getRankRed() ?? 0) +
      (isOpen(SystemId.regalia) ? (modelOf(ControllerConst.Godsuit)?.isGodsuitAllRedDot() ?? 0) : 0);
    this.avatarHead.dot = isOpen(SystemId.talents) && waiting > 0;
  }

  /** Members of one channel's space have a mark. */
  updateZuan(): void {
    const isMember = Number(modelOf(ControllerConst.QQKJGift)?.actData?.vipData?.is_yellow) > 0;
    this.huangzuan.visible = !platform.enableFunc(FunctionID.QQKJ) && isMember;
  }

  private tellLevel(level: number): void {
    if (level <= this.oldLv) return;
    this.oldLv = level;
    void platform.fireEvent(FireEventType.UPDATEROLE, 'levelUp');
    if (level === firstLevel) void platform.fireEvent(FireEventType.COLLECT, CollectConst.LEVELUP);
    if (level !== trialLevel) return;
    void platform.fireEvent(FireEventType.UPDATEROLE, 'completeTutorial');
    void platform.fireEvent(FireEventType.COLLECT, CollectConst.STARTTRIAL);
  }
}
