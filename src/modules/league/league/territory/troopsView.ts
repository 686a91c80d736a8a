import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { EmbattleConst, type EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import type { TroopsInfo } from '../records/TroopsInfo.ts';
import { buildingView } from './buildingView.ts';
import type { ArmyPlace } from './LeagueFortGrassionItem.ts';
import { TroopList } from './TroopList.ts';

/** The base of those that list the armies at the building. `allMarches`: also those of other alliances that come. */
export function troopsView(row: RowClass<ArmyPlace>, allMarches = false) {
  abstract class TroopsView extends buildingView(row) {
    protected troops: TroopList | undefined;

    override open(dot: ViewDotMsg): void {
      this.troops = new TroopList(dot, allMarches);
      super.open(dot);
      this.updateItemList();
    }

    override close(): void {
      super.close();
      this.troops = undefined;
    }

    protected abstract updateItemList(): void;

    protected openFormation(battleType: EmbattleType, viewDotMsg: ViewDotMsg): void {
      const record = { battleType, viewDotMsg };
      this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
    }

    override updateByModel(model: BaseModel, notice?: Notice, ...details: unknown[]): void {
      super.updateByModel(model, notice, ...details);
      const { troops, dot } = this;
      if (!troops || !dot) return;
      if (notice === ProtoType.LEAGUE_BUILD_LOOK_TROOP_RES || notice === ProtoType.LEAGUE_MINE_COLLECT_RES) {
        troops.initGrassionTask(details[0] as TroopsInfo[]);
        this.updateItemList();
      } else if (notice === ProtoType.MOVE_PUSH) {
        const change = troops.updateTaskMovePush(Number(details[0]));
        if (change === 'changed') this.updateItemList();
        else if (change === 'outdated') this.load(dot);
      }
    }
  }
  return TroopsView;
}
