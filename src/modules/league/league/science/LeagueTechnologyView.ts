import { GridPanelView } from '#common/grids/GridPanelView.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { PageArrows } from '#common/paging/PageArrows.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';
import type { LeagueScienceVo } from '../records/LeagueScienceVo.ts';
import { LeagueTechItemView } from './LeagueTechItemView.ts';
import { LeagueTechnologySkin } from './LeagueTechnologySkin.ts';
import { LeagueTechStageItemView } from './LeagueTechStageItemView.ts';

const [recommend, withdraw] = [1, 2] as const;

/** The studies to which all members donate, stage by stage. The leader recommends those that matter most. */
export class LeagueTechnologyView extends viewOf(LeagueTechnologySkin)<LeagueController> {
  /** The leader chooses what to recommend. */
  private isEditing = false;
  private heads: LeagueTechStageItemView[] = [];
  /** The studies of the stages that are unfolded. */
  private readonly grids = new Map<number, GridPanelView<LeagueScienceVo>>();

  protected override childrenCreated(): void {
    this.setResGp('release_leaguetech');
    this.donateImg.source = ItemConfig.getItemIcon(ResourceConst.LC) ?? '';
    this.fullDlg.setCloseNewGudie('league_tnolyclose_btn');
    this.fullDlg.setBackHandler(() => (this.isEditing ? this.edit(false) : App.ViewManager.closeView(this)));
    this.editBtn.on('tap', () => this.edit(true));
    new PageArrows(this.scroller);
  }

  private get science() {
    return this.controller.model.technologyData;
  }

  override open(): void {
    super.open();
    this.editBtn.enabled = this.controller.model.league?.mj === LeagueJobId.level4;
    this.drawCounts();
    this.edit(false);
  }

  override close(): void {
    this.clear();
    super.close();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.LEAGUE_SCIENCE_UPDATE_PUSH) this.dataReloaded();
  }

  override dataReloaded(): void {
    this.drawCounts();
    const isFirst = this.heads.length === 0;
    this.drawHeads();
    // The screen was opened before its data had come.
    if (isFirst) this.unfoldNewest();
    for (const [stage, grid] of this.grids) grid.updateList(LeagueConfig.getTechnologyByStage(stage));
  }

  private drawCounts(): void {
    this.donateLb.text = App.tr(5304, formatCount(this.controller.model.getMyLeagueDedicate()));
    this.recommendLb.text = App.tr(5305, this.science?.getRecommendNum() ?? 0);
  }

  // ---- stages ----

  private edit(isEditing: boolean): void {
    this.isEditing = isEditing;
    this.tipLb.text = App.tr(isEditing ? 5217 : 5215);
    this.editBtn.visible = !isEditing;
    this.clear();
    this.drawHeads();
    this.unfoldNewest();
  }

  private clear(): void {
    this.grids.clear();
    this.heads = [];
    for (const part of [...this.stageGp.children]) part.destroy();
  }

  private drawHeads(): void {
    const stages = this.science?.getScienceStages() ?? [];
    for (const [at, stage] of stages.entries()) {
      if (!this.heads[at]) {
        if (this.isEditing && stage.isLock) continue;
        const head = this.stageGp.add(new LeagueTechStageItemView());
        head.onTap = (tapped) => this.fold(tapped);
        this.heads[at] = head;
      }
      this.heads[at].show(stage);
      this.heads[at].isOpen = this.grids.has(stage.stage);
    }
  }

  private unfoldNewest(): void {
    if (this.science?.openStage) this.fold(this.science.openStage);
  }

  /** Shows the studies of a stage below its head, or takes them away. */
  private fold(stage: number): void {
    const head = this.heads[stage - 1];
    if (!head) return;
    const known = this.grids.get(stage);
    head.isOpen = !known;
    if (known) {
      known.destroy();
      this.grids.delete(stage);
      return;
    }
    const grid = new GridPanelView<LeagueScienceVo>({
      itemRenderer: LeagueTechItemView,
      colCnt: 1,
      itemWidth: 564,
      itemHeight: 128,
      verticalGap: 8,
      _handler: (science) => this.choose(science),
    });
    this.grids.set(stage, grid);
    this.stageGp.add(grid, this.stageGp.indexOf(head) + 1);
    grid.updateList(LeagueConfig.getTechnologyByStage(stage));
  }

  private choose(science: LeagueScienceVo): void {
    const { id, isRecommend } = science;
    if (this.isEditing) {
      if (isRecommend) this.applyFunc(LeagueConst.LEAGUE_SCIENCE_RECOMMD_REQ, id, withdraw);
      else if (this.science?.isCanRecommend()) this.applyFunc(LeagueConst.LEAGUE_SCIENCE_RECOMMD_REQ, id, recommend);
      else say(5054);
    } else if (science.getIsMaxLevel()) App.ViewManager.open(ViewConst.LeagueTechMaxLvDetail, science);
    else App.ViewManager.open(ViewConst.LeagueTechnologyDetail, science);
  }
}
