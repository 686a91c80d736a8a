import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BuildController } from '../BuildController.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { portraitOf } from '../showData.ts';
import { paintingOf } from '../standing.ts';
import { BuildDetailSkin } from './BuildDetailSkin.ts';

/** From the window's edges to its contents. */
const around = 56 + 40;

/** Tells what a building is for, and what it gives at its level. It does not follow later changes. */
export class BuildDetailView extends viewOf(BuildDetailSkin)<BuildController> {
  protected override _resGroup = 'release_buildupgrade';
  private buildData: BuildVo | undefined;

  protected override childrenCreated(): void {
    this.fullDlg.setCloseHandler(() => this.controller.closeBuildDetailView());
    this.moreInfoBtn.on('tap', () => this.buildData && this.controller.openBuildMoreInfoView(this.buildData));
  }

  override open(building: BuildVo): void {
    super.open();
    this.buildData = building;
    const { id, name, desc, level, canUp } = building;
    this.fullDlg.title = App.tr(1300, name);
    this.paintingImg.source = paintingOf(id);
    this.buildImg.source = portraitOf(building, level);
    this.levelGrp.visible = canUp === 1 && level > 0;
    this.levelLb.text = App.tr(1350, level);
    const hasValues = building.isShowDetailData();
    this.currentState = hasValues ? 'more' : 'desc';
    this.infoList.visible = hasValues;
    this.infoList.data = hasValues ? building.getBuildInfoByIntroduction(level) : [];
    this.asideLb.visible = !hasValues;
    for (const text of [this.descLb, this.asideLb]) text.textFlow = StringUtils.formatTextFlow(desc);
    this.moreInfoBtn.visible = hasValues || !!building.getBuildMoreInfo();
    this.fullDlg.dlgHeight = around + this.infoBox.height;
  }

  override close(): void {
    super.close();
    this.buildData = undefined;
    this.infoList.data = [];
    for (const view of [ViewConst.HomeHead, ViewConst.HomeBottom]) App.ViewManager.getOpenView(view)?.setVisible(true);
    this.controller.releaseCity();
  }
}
