import { toNumbers } from '#common/cells/pairs.ts';
import { ColorUtils } from '#common/look/ColorUtils.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { checkChartRoom, checkTries } from './chartRoom.ts';
import { drillEvent } from './discount.ts';
import { PrewarDrillConfig, type StageRow } from './PrewarDrillConfig.ts';
import type { PrewarDrillController } from './PrewarDrillController.ts';
import { PrewarDrillDetailSkin } from './PrewarDrillDetailSkin.ts';

/** A stage of the drill: who leads it and what it may bring. A passed one is swept, any other fought. */
export class PrewarDrillDetailView extends viewOf(PrewarDrillDetailSkin)<PrewarDrillController> {
  private stage!: StageRow;

  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  private get isPassed(): boolean {
    return this.controller.model.dataVo?.getIsPassById(this.stage.id) ?? false;
  }

  override open(stage: StageRow): void {
    super.open();
    this.stage = stage;
    const hero = HeroConfig.getInfo(stage.hero);
    this.headIcon.face = hero?.icon ?? '';
    // Stars go from blue to red.
    ColorUtils.setTextColorByQuality(this.nameLb, hero?.name ?? '', (hero?.star ?? 0) + 2);
    this.descLb.text = stage.desc;
    this.itemGroup.refreshList(toNumbers(stage.show, ';').map((id) => ({ item: { id, c: 0 }, showName: true })));
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = drillEvent();
    const tries = this.controller.model.dataVo?.rts ?? 0;
    this.tipLb.markup = App.tr(10420, tries, PrewarDrillConfig.getInitValue('timeChallenge'));
    this.tipLb0.text = event ? App.tr(20427, event.getDiscount(true)) : '';
    // Grey, not disabled: a tap offers more tries.
    assign(this.goBtn, { label: App.tr(this.isPassed ? 1508 : 1509), grey: tries <= 0 });
  }

  private go(): void {
    const { stage } = this;
    if (!checkTries() || !checkChartRoom(() => App.ViewManager.closeView(this))) return;
    if (this.isPassed) App.ViewManager.open(ViewConst.PrewarDrillSweepView, stage.id);
    else {
      const record = { battleType: EmbattleType.PrewarDrill, prewar: stage };
      this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
    }
  }
}
