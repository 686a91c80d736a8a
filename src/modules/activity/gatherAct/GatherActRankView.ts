import { formatStock } from '#common/text/numbers.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { ownPlace, yourPlace } from '../ranks/OwnPlace.ts';
import { GatherActConst } from './GatherActConst.ts';
import { gathered } from './GatherActModel.ts';
import { fillResourceTabs, resourceTabs } from './resourceTabs.ts';

const GatherActRankSkin = skin(
  { width: '100%', height: '100%' },
  resourceTabs('resources', {}),
  rankTable('table', { rankType: RankIds.GatherRank, ...between(540) }),
  footer(84, ownPlace('own', { ...whole })),
);

/** Who has gathered the most of a resource. */
export class GatherActRankView extends viewOf(GatherActRankSkin) {
  protected override childrenCreated(): void {
    fillResourceTabs(this.resources, () => this.ask());
    this.table.onMore = () => this.askFor(this.table.list.listData.length);
  }

  override open(): void {
    super.open();
    this.resources.openSeclect(gathered[0] ?? 0);
    this.ask();
  }

  override dataReloaded(): void {
    this.askFor(0);
  }

  /** Asks for the ranking of the tab's resource. Nothing of another one stays under it. */
  private ask(): void {
    this.table.show([]);
    this.own.visible = false;
    this.askFor(0);
  }

  private askFor(shown: number): void {
    const request = GatherActConst.GATHER_LOAD_RANK_REQ;
    App.ControllerManager.applyFunc(ControllerConst.GatherAct, request, this.resources.getCurView(), shown);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const event = modelOf(ControllerConst.GatherAct)?.actData;
    const resource = this.resources.getCurView();
    // Another resource may have been chosen since this ranking was asked for.
    if (notice !== ProtoType.GATHER_LOAD_RANK_RES || event?.tp !== resource) return;
    this.table.show(event.getGatherRankListDatas(), true);
    const place = event.rank[resource] ?? 0;
    this.own.visible = true;
    this.own.show(
      place > 0 && place <= event.lim
        ? { name: yourPlace(place), score: App.tr(1468, formatStock(event.c[resource] ?? 0)) }
        : { name: yourPlace(0) },
    );
  }
}
