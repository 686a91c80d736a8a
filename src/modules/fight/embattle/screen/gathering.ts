import { ItemConfig } from '#common/items/ItemConfig.ts';
import { quotient } from '#common/text/decimals.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { MineRow } from '#modules/world/world/tables/rows.ts';

/** What an army with that load brings home from a resource site, and how long it gathers. */
export function gatheringOf({ type, crop }: MineRow, carry: number): { amount: number; seconds: number } {
  const amount = Math.floor(quotient(carry, Number(ItemConfig.getItemData(type)?.load ?? 1)));
  const faster = modelOf(ControllerConst.Buff)?.getBuffAddByEffectType(EffectTypeIds.Collect, type) ?? 0;
  return { amount, seconds: (amount * 3600) / (crop * (1 + faster)) };
}
