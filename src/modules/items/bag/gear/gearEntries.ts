import { ItemVo } from '#common/items/ItemVo.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import type { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import type { PackEquipKind } from '#framework/ids/PackEquipKind.ts';
import type { PackEquipSort } from '#framework/ids/PackEquipSort.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ArtifactVo } from '#modules/equip/artifact/ArtifactVo.ts';
import type { BagCell } from '../../shelves/PackItemGroupRow.ts';
import type { PackModel } from '../PackModel.ts';

/** The player's gear, and then what gear grows by. */
export function gearEntries(bag: PackModel, part: PackEquipKind, sort: PackEquipSort): BagCell[] {
  const pieces = modelOf(ControllerConst.Equip)?.getBagEquips(part, sort) ?? [];
  const guideType = ['equippack_fir_equip'] as const;
  return [
    ...pieces.map((piece, at) => ({ equip: copyTab(piece), ...(at === 0 && { guideType }) })),
    ...bag.getBagEquipItems(part, sort).map((item) => ({ item, isNew: bag.isItemNew(item.id) })),
  ];
}

/** The player's relics, and then what relics grow by: that fits any of them. */
export function relicEntries(bag: PackModel, kind: PackArtifactKind, sort: PackArtifactSort): (ArtifactVo | ItemVo)[] {
  const relics = modelOf(ControllerConst.Artifact)?.getArtifactList(kind, sort) ?? [];
  return [...relics, ...bag.getBagArtifactItems(sort).map(({ id, c }) => new ItemVo(id, c))];
}
