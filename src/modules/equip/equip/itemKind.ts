/*
 * Registers how equipment is drawn as an icon and what opens for its details. Importing the module
 * is enough to do both. An icon prefers the player's own piece from the model, while the details
 * start from a bare id and build a fresh piece.
 */
import { DataIdKind } from '#common/items/DataIdKind.ts';
import type { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import type { IconCell } from '#common/items/icons/kindIcons.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import { addDetail } from '#common/items/showItemDetail.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EquipUtils } from './EquipUtils.ts';
import type { EquipVo } from './EquipVo.ts';

/** The player's own piece may be gone by now: then it shows as it came. */
function gearOf({ item, uid, serverVo }: IconCell): EquipVo | undefined {
  // Without a uid this is false, with an unknown one undefined: both fall through to a new piece
  // made from the item's id.
  const own = uid !== undefined && modelOf(ControllerConst.Equip)?.getEquipByUuid(uid);
  if (own) return own;
  const gear = EquipUtils.createEquipVo(item.id);
  if (serverVo) gear?.updateByServer(serverVo);
  return gear;
}

// The attribute wins if a cell asks for both attribute and name.
addKindIcon<EquipIconBase>(DataIdKind.EQUIP, 'EquipIconBase', (icon, cell) => {
  const gear = gearOf(cell);
  if (gear) icon.update(gear, !cell.hideLock, cell.hideEff, cell.color);
  if (cell.showAttr) icon.showAttr();
  else if (cell.showName) icon.showName(true);
  else icon.showNormal();
});

addDetail(DataIdKind.EQUIP, (id, colour) => {
  const piece = EquipUtils.createEquipVo(id);
  if (piece) App.ViewManager.open(ViewConst.EquipUnDetailView, piece, colour);
});
