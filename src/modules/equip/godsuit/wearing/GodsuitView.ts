import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { roomBelow } from '../../attributes/AttrTotals.ts';
import { GodsuitConst, godsuitPositions } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitPlace } from '../icons/GodsuitIcon.ts';
import { GodsuitSkin } from './GodsuitSkin.ts';

/** The lord with his ten places, and what his regalia give. */
export class GodsuitView extends viewOf(GodsuitSkin)<GodsuitController> {
  private get places() {
    const { slot1, slot2, slot3, slot4, slot5, slot6, slot7, slot8, slot9, slot10 } = this;
    return [slot1, slot2, slot3, slot4, slot5, slot6, slot7, slot8, slot9, slot10];
  }

  protected override childrenCreated(): void {
    this.suitBtn.on('tap', () => App.ViewManager.open(ViewConst.GsGmStarView, ViewConst.GodsuitGMView));
    this.starBtn.on('tap', () => App.ViewManager.open(ViewConst.GsGmStarView, ViewConst.GodsuitStarView));
    this.wearBtn.on('tap', () => this.applyFunc(GodsuitConst.GODSUIT_ONEPUTON_REQ));
    this.getBtn.on('tap', () => {
      if (AvatarUtil.getIsSysOpen(SystemId.teamWar)) App.ViewManager.open(ViewConst.TeamwarMainView);
      App.ViewManager.close(ViewConst.GodsuitMainView);
    });
  }

  override open(): void {
    super.open();
    this.roleImg.source = AvatarConfig.getRoleImg(modelOf(ControllerConst.Avatar)?.avatarInfo?.icon ?? 0);
    this.draw();
  }

  override updateByModel(_model: BaseModel, notice?: Notice, uid?: unknown): void {
    const takenOff = notice === ProtoType.GODSUIT_TAKEOFF_RES && this.controller.model.updateGodsuitVo(String(uid));
    if (takenOff) takenOff.w = false;
    this.draw();
  }

  private draw(): void {
    const { model } = this.controller;
    const worn = godsuitPositions.map((position) => model.wornAt(position));
    for (const [at, icon] of this.places.entries()) {
      const [vo, num] = [worn[at], at + 1];
      icon.data = { vo, num, clicked: openPlace };
      icon.setRedDot(model.isIconRedDot(vo ?? num));
    }
    this.wearBtn.grey = !model.canEquipBetter;
    this.totals.show(model.getAllAttr, worn.some(Boolean), App.tr(21072));
    this.stageGp.bottom = roomBelow(this.totals);
  }
}

function openPlace({ vo, num = 0 }: GodsuitPlace): void {
  if (vo) App.ViewManager.open(ViewConst.GodsuitDetailView, vo);
  else App.ViewManager.open(ViewConst.GodsuitMyView, num, true);
}
