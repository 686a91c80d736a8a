import { hearGains } from '#common/costs/hearGains.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { showSweep, sweptHeight } from '../widgets/SweepPostItemView.ts';
import { showScene } from '../widgets/stageScene.ts';
import { checkChartRoom, checkTries } from './chartRoom.ts';
import { PrewarDrillConfig } from './PrewarDrillConfig.ts';
import { PrewarDrillConst } from './PrewarDrillConst.ts';
import type { PrewarDrillController } from './PrewarDrillController.ts';
import { PrewarDrillSweepSkin } from './PrewarDrillSweepSkin.ts';

const setting = (key: Setting<'drill_init'>): number => Number(PrewarDrillConfig.getInitValue(key));

/** Takes the spoils of a passed stage without fighting, once or several times. */
export class PrewarDrillSweepView extends viewOf(PrewarDrillSweepSkin)<PrewarDrillController> {
  private stage = 0;

  protected override childrenCreated(): void {
    this.sweepOneBtn.on('tap', () => this.sweep(1, () => App.ViewManager.closeScenceUi()));
    this.sweepTenBtn.on('tap', () => this.sweep(setting('raidTime'), () => App.ViewManager.closeView(this)));
    hearGains(this.sweepTenBtn, () => this.showTen());
  }

  override open(stage: number): void {
    super.open();
    this.stage = stage;
    const row = PrewarDrillConfig.getBaseData(stage);
    this.showTen();
    this.emptyGp.visible = true;
    this.dlg.dlgHeight = 540;
    if (row) {
      const { name, icon = '' } = NpcConfig.getMonster(row.hero) ?? {};
      showScene(this, { region: row.chapterid, leader: icon, title: row.name, line: name ?? '' });
    }
    this.listGp.refresh([]);
    this.updateByModel(this.controller.model);
  }

  private showTen(): void {
    const isAllowed = AvatarUtil.getVip() >= setting('needVIP');
    this.sweepTenBtn.enabled = isAllowed;
    this.openLb.text = isAllowed ? '' : App.tr(1562, setting('needVIP'));
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { rts = 0, ob = [] } = this.controller.model.dataVo ?? {};
    this.tiliLb.text = App.tr(20420, rts);
    if (notice !== ProtoType.DRILL_SWEEP_RES) return;
    say(20423);
    this.emptyGp.visible = false;
    this.dlg.dlgHeight = sweptHeight(ob.length, 220);
    showSweep(
      this.listGp,
      ob.map((awards, at) => ({ awards, left: App.tr(20420, rts + ob.length - at - 1) })),
    );
  }

  private sweep(sts: number, leave: () => unknown): void {
    if (checkTries() && checkChartRoom(leave))
      this.applyFunc(PrewarDrillConst.DRILL_SWEEP_REQ, { bi: this.stage, sts });
  }
}
