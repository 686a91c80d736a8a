import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { KillMission } from './HuntTables.ts';
import type { HuntVo } from './HuntVo.ts';

const missionsSkin = (row: RowClass<KillMission>) =>
  skin({ width: '100%', height: '100%' }, commonList('rebelList', { row, gap: 8, isNest: true, ...between(480, 0) }));

/**
 * The tab of a hunt with its goals:
 *
 *     export class DongZhuoActRebelView extends killMissionsPage(DongZhuoRebelItem, () => modelOf(ControllerConst.DongZhuo)?.actData) {}
 */
export const killMissionsPage = (row: RowClass<KillMission>, event: () => HuntVo | undefined) =>
  class extends viewOf(missionsSkin(row)) {
    override open(): void {
      super.open();
      this.updateByModel();
    }

    override updateByModel(): void {
      this.rebelList.refreshList(event()?.missions ?? []);
    }
  };
