import { ItemUtils } from '#common/items/ItemUtils.ts';
import { product, sum } from '#common/text/decimals.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { depotChooser } from './depotChooser.ts';
import { depotResources, getCarryByRes, getResByCarry } from './depotResources.ts';
import { LeagueDepotSaveItem } from './LeagueDepotSaveItem.ts';

function raised(limit: number, effect: number): number {
  const bonus = modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(effect) ?? 0;
  return bonus > 0 ? Math.floor(product(limit, sum(1, bonus))) : limit;
}

/** A member chooses what he stores in the depot. The depot takes a limited load each day, and in all. */
export class LeagueDepotSaveView extends depotChooser(LeagueDepotSaveItem, { order: 16, about: [5205], send: 5228 }) {
  private get everydayDepot(): number {
    return raised(this.conf?.everydaydepot ?? 0, EffectTypeIds.LeagueBuildDayDepot);
  }
  private get totalDepot(): number {
    return raised(this.conf?.totaldepot ?? 0, EffectTypeIds.LeagueBuildDepot);
  }
  private get todayRemainSave(): number {
    return Math.max(0, Math.min(this.everydayDepot - this.mdr, this.totalDepot - this.tdr));
  }

  protected override draw(): void {
    super.draw();
    for (const [bar, value, most] of [
      [this.dayBar, this.mdr, this.everydayDepot],
      [this.totalBar, this.tdr, this.totalDepot],
    ] as const)
      assign(bar, {
        label: `${formatStock(value)}/${formatStock(most)}`,
        value: most > 0 ? (100 * value) / most : 0,
      });
  }

  /** What is protected at home stays there. */
  protected getOwned = (id: number): number => ItemUtils.getUnprotectedRes(id);
  protected getMost = (id: number): number => Math.min(this.getOwned(id), getResByCarry(id, this.todayRemainSave));
  protected override getLimit = (id: number): number => Math.min(this.getOwned(id), this.getCurrRemain(id));

  /** How much of a resource still fits beside what is chosen of the others. */
  getCurrRemain(id: number): number {
    const others = depotResources.filter((other) => other !== id);
    const taken = others.reduce((sum, other) => sum + getCarryByRes(other, this.chosen.get(other) ?? 0), 0);
    return getResByCarry(id, this.todayRemainSave - taken);
  }
}
