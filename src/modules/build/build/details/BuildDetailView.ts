import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BuildController } from '../BuildController.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { portraitOf } from '../showData.ts';
import { BuildDetailSkin } from './BuildDetailSkin.ts';

/** Tells what a building is for, and what it gives at its level. It does not follow later changes. */
export class BuildDetailView extends viewOf(BuildDetailSkin)<BuildController> {
  protected override _resGroup = 'release_buildupgrade';
  private buildData: BuildVo | undefined;

  protected override childrenCreated(): void {
    this.fullDlg.hideBackgroundImg();
    this.fullDlg.setCloseHandler(() => this.controller.closeBuildDetailView());
    this.moreInfoBtn.on('tap', () => this.buildData && this.controller.openBuildMoreInfoView(this.buildData));
  }

  override open(building: BuildVo): void {
    super.open();
    this.buildData = building;
    const { name, desc, level } = building;
    this.buildImg.source = portraitOf(building, level);
    this.nameLb.text = building.canUp === 1 && level > 0 ? App.tr(1349, name, level) : name;
    this.descLb.textFlow = StringUtils.formatTextFlow(desc);
    const hasValues = building.isShowDetailData();
    this.currentState = hasValues ? 'more' : 'desc';
    this.infoList.data = hasValues ? building.getBuildInfoByIntroduction(level) : [];
    const hasTable = hasValues || !!building.getBuildMoreInfo();
    this.footGrp.visible = hasTable;
    this.infoBox.bottom = hasTable ? 150 : 70;
    this.pictureGrp.bottom = this.infoBox.height + Number(this.infoBox.bottom) + 14;
  }

  override close(): void {
    super.close();
    this.buildData = undefined;
    this.infoList.data = [];
    for (const view of [ViewConst.HomeHead, ViewConst.HomeBottom]) App.ViewManager.getOpenView(view)?.setVisible(true);
    this.controller.releaseCity();
  }
}
