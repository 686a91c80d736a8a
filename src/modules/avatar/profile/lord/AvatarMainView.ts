import { fingerAt, fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import { AvatarUtil } from '../AvatarUtil.ts';
import type { AvatarInfo } from '../messages.ts';
import { TalentPage } from '../talents/TalentPage.ts';
import { AvatarMainSkin } from './AvatarMainSkin.ts';

/** The lord himself, and the ways to all that is his. */
export class AvatarMainView extends viewOf(AvatarMainSkin)<AvatarController> {
  protected override _resGroup = 'release_avatar';
  protected override _commGroups = ['release_heroview'];
  private energyTicker!: Ticker;

  protected override childrenCreated(): void {
    fingerAt(this.prestigeBtn, 'avatar_prestige_btn');
    fingerWaitsAt(this.talentBtn, 'avatar_talent_enter');
    this.dlg.setCloseNewGudie('avatar_close_btn');
    this.energyTicker = new Ticker(this.energyCdLb, (left) => this.showEnergyTime(left));
    this.editBtn.on('tap', () => this.showEdit(true));
    this.headIcon.setClickHandler(() => this.showEdit(true));
    this.editMask.on('tap', () => this.showEdit(false));
    this.changeIconBtn.on('tap', () => this.edit(ViewConst.AvatarIconSetView));
    this.changeNameBtn.on('tap', () => this.edit(ViewConst.RenameView));
    this.signBtn.on('tap', this.sign, this);
    this.talentBtn.on('tap', this.openTalents, this);
    this.prestigeBtn.on('tap', () => {
      if (AvatarUtil.getIsSysOpen(SystemId.prestige)) App.ViewManager.open(ViewConst.AvatarPrestigeView);
    });
    this.godsuitBtn.on('tap', () => {
      if (AvatarUtil.getIsSysOpen(SystemId.regalia)) App.ViewManager.open(ViewConst.GodsuitMainView);
    });
    this.energyBtn.on('tap', () => App.ViewManager.open(ViewConst.GetItemGuideView, ItemIds.ENERGY));
    this.rankBtn.on('tap', () => App.ViewManager.open(ViewConst.AvatarRankView));
    this.prosBtn.on('tap', () => App.ViewManager.open(ViewConst.AvatarProsperityView));
    this.powerBtn.on('tap', () => App.ViewManager.open(ViewConst.AvatarDetailView));
  }

  override open(): void {
    super.open();
    this.showEdit(false);
    this.refresh();
  }

  override updateByModel(model: BaseModel): void {
    if (model === modelOf(ControllerConst.Pack)) this.showPrestigeDot();
    else if (model === modelOf(ControllerConst.Godsuit)) this.showGodsuitDot();
    else this.refresh();
  }

  override close(): void {
    super.close();
    this.energyTicker.stop();
    // The view is kept for another time, but not its pictures.
    this.destory();
  }

  // ---- what is shown ----

  private refresh(): void {
    const { model } = this.controller;
    const record = model.avatarInfo;
    if (!record) return;
    this.roleImg.source = AvatarConfig.getRoleImg(record.icon);
    this.powerLb.text = formatCount(Math.floor(record.s));
    this.headIcon.setAvatarInfo(record);
    this.nameLb.text = record.n;
    this.vipImg.source = AvatarConfig.getVipSign(record.v);
    this.troopsLb.text = App.tr(10259, formatCount(model.getTotalTroops()));
    this.showLevel(record);
    assign(this.energyBar, { maximum: record.em, value: record.e, label: `${record.e}/${record.em}` });
    this.energyTicker.start(new Countdown(model.getEnergyLeftTime()));
    this.showLadders(record);
    this.talentBtn.dot = model.getTotalLeftTalentPoint() > 0 && AvatarUtil.getIsSysOpen(SystemId.talents, false);
    this.rankBtn.dot = model.getRankRed() > 0;
    this.showPrestigeDot();
    this.showGodsuitDot();
  }

  private showLevel({ lv, exp }: AvatarInfo): void {
    const needed = this.controller.model.getLevelUpExp();
    const isHighest = lv >= Number(AvatarConfig.getInitValue('teamlvMax'));
    this.levelLb.text = App.tr(10312, lv);
    assign(this.expBar, {
      maximum: isHighest ? 1 : needed,
      value: isHighest ? 1 : exp,
      label: isHighest ? App.tr(20968) : App.tr(20969, formatCount(exp), formatCount(needed)),
    });
  }

  private showLadders({ mlv, mExpl, pre, plv, pro, pm }: AvatarInfo): void {
    const rank = AvatarConfig.getRankByLv(mlv);
    this.rankImg.source = rank?.icon ?? 'icon/medal';
    this.rankLb.text = rank?.name ?? App.tr(3451);
    this.rankInfoLb.text = App.tr(10308, formatStock(mExpl));
    this.prestigeLb.text = `${App.tr(10309)}${formatStock(pre)}`;
    this.prestigeInfoLb.text = App.tr(10310, AvatarConfig.getTroopsByPrestige());
    this.prosLb.text = `${App.tr(10309)}${formatStock(plv)}`;
    this.prosInfoLb.text = App.tr(10311, formatCount(pro), formatCount(pm));
  }

  private showEnergyTime(left: number): void {
    this.energyCdLb.text = left > 0 ? App.tr(10258, DateUtils.formatByType(1000 * left, 10)) : '';
  }

  private showPrestigeDot(): void {
    this.prestigeBtn.dot = this.controller.model.getPrestigeRed() > 0;
  }

  private showGodsuitDot(): void {
    const waiting = modelOf(ControllerConst.Godsuit)?.isGodsuitAllRedDot() ?? 0;
    this.godsuitBtn.dot = waiting > 0 && AvatarUtil.getIsSysOpen(SystemId.regalia, false);
  }

  // ---- taps ----

  private showEdit(isShown: boolean): void {
    this.editGrp.visible = isShown;
    this.editMask.visible = isShown;
  }

  private edit<Id extends ViewId>(view: Id, ...args: OpenedWith<Id>): void {
    this.showEdit(false);
    App.ViewManager.open(view, ...args);
  }

  private sign(): void {
    const needed = Number(AvatarConfig.getInitValue('signOpen'));
    if (AvatarUtil.getVip() < needed) say(20227, needed);
    else this.edit(ViewConst.SignNameView);
  }

  private openTalents(): void {
    if (!AvatarUtil.getIsSysOpen(SystemId.talents)) return;
    if (AvatarConfig.getIsTalentPageUnLocked(TalentPage.FIRST)) App.ViewManager.open(ViewConst.AvatarTalentView);
    else say(10335, AvatarConfig.talentOpen[TalentPage.FIRST]);
    fingerTapped('avatar_talent_enter');
  }
}
