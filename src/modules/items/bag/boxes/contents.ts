import { toPairList } from '#common/cells/pairs.ts';
import { ItemConfig, type RewardCell } from '#common/items/ItemConfig.ts';
import type { NameColour } from '#common/items/icons/nameColour.ts';
import { PackEff } from '#framework/ids/PackEff.ts';

/** All that may come out of a box, for a list of icons. */
export function contentsOf(box: number, showPiece = false, colour?: NameColour): RewardCell[] {
  const { effecttype, param, dropid } = ItemConfig.getItemData(box) ?? {};
  if (effecttype === PackEff.TREASUREBOX && param)
    return ItemConfig.getDropsData2(toPairList(String(param), true), true, true, showPiece, colour);
  return ItemConfig.getDropsData(dropid ?? 0, true, true, showPiece, colour);
}
