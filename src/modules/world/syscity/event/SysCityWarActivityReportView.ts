import { commonList } from '#common/lists/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../../main/WorldController.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { SysCityWarReportType } from '../../world/WorldEnums.ts';
import { pageTabs } from './nodes.ts';
import { SysCityWarActivityReportItem, warFightOf } from './SysCityWarActivityReportItem.ts';

const { ALL, ALLIANCE, PERSONAL } = SysCityWarReportType;

const SysCityWarActivityReportSkin = skin(
  { width: '100%', height: '100%' },
  pageTabs('tabList', { names: [tr(3448), tr(3449), tr(3450)], views: [ALL, ALLIANCE, PERSONAL] }),
  label('atkLb', { at: [38, 236, 276, 32], look: 'c b muted', text: tr(3418) }),
  label('defLb', { at: [326, 236, 276, 32], look: 'c b muted', text: tr(3419) }),
  commonList('list', { row: SysCityWarActivityReportItem, gap: 8, ...between(276, 0) }),
  emptyNote('noBattles', { scene: 'reports', title: tr(21368), line: tr(5360), visible: false }),
);

/** The battles of the war: all, those of the alliance, the player's own. The newest stands at the foot. */
export class SysCityWarActivityReportView extends viewOf(SysCityWarActivityReportSkin)<WorldController> {
  private type: SysCityWarReportType | undefined;
  private scrollsToEnd = false;

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (type) => this.changeTab(type as SysCityWarReportType);
    this.list.scContent.on('scrollEnd', this.loadMore, this);
  }

  override open(type: SysCityWarReportType = ALL): void {
    super.open();
    this.changeTab(type);
  }

  override close(): void {
    super.close();
    this.type = undefined;
    this.applyFunc(WorldConst.CITYQUIT_REQ, 1);
  }

  override updateByModel(_model: BaseModel, notice?: Notice, changed?: unknown): void {
    const hasNews = notice === ProtoType.WORLDCITY_REPLAY_PUSH && Array.isArray(changed) && changed.includes(this.type);
    // A new war empties the lists, but the player's own fights stay for a day.
    if (hasNews && this.reports.length === 0) this.dataReloaded();
    else if (hasNews || notice === ProtoType.WORLD_CITYREPORTLOAD_RES) this.refresh();
  }

  changeTab(type: SysCityWarReportType): void {
    if (type === this.type) return;
    this.type = type;
    this.scrollsToEnd = true;
    this.tabList.openSeclect(type);
    this.dataReloaded();
  }

  override dataReloaded(): void {
    if (!this.loadMore()) this.refresh();
  }

  private get reports() {
    return this.controller.model.getCityWarReports(this.type ?? ALL);
  }

  /** False if there is no more to have. */
  private loadMore(): boolean {
    const { type = ALL, controller } = this;
    const held = this.reports.length;
    const wanted = Math.min(controller.model.getCityWarReportCount(type) - held, WorldConfig.cityWarReportLimit);
    if (wanted > 0) this.applyFunc(WorldConst.CITYREPORTLOAD_REQ, type, held, wanted);
    return wanted > 0;
  }

  private refresh(): void {
    const { reports } = this;
    this.list.refreshList(reports.flatMap(warFightOf));
    const isEmpty = reports.length === 0;
    this.noBattles.visible = isEmpty;
    this.atkLb.visible = !isEmpty;
    this.defLb.visible = !isEmpty;
    if (!this.scrollsToEnd) return;
    this.scrollsToEnd = false;
    if (isEmpty) return;
    this.list.scrollToEnd();
    this.loadMore();
  }
}
