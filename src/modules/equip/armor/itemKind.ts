/*
 * Teaches the common item code about charts: which icon draws them and which view shows their
 * details.
 */
import { DataIdKind } from '#common/items/DataIdKind.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import { addDetail } from '#common/items/showItemDetail.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArmorConfig } from './ArmorConfig.ts';
import { ArmorOpenType } from './ArmorConst.ts';
import type { ArmorIconBase } from './ArmorIconBase.ts';

addKindIcon<ArmorIconBase>(DataIdKind.ARMOR, 'ArmorIconBase', (icon, { item: { id, c }, uid, ...cell }) => {
  // A uid stands for the player's own chart, with its level. Without one, or if the stock doesn't
  // know it, the icon shows the kind at level 0.
  const own = uid !== undefined && modelOf(ControllerConst.Armor)?.getArmorByUid(uid);
  icon.update(own || ArmorConfig.getArmorVoByID(id), cell.hideEff, cell.color);
  icon.showNormal(cell.showName ?? false);
  icon.showNum(cell.showNum ?? false, c);
});

// Only an id is known here, so the view gets a chart made from the table.
addDetail(DataIdKind.ARMOR, (id) =>
  App.ViewManager.open(ViewConst.ArmorDetailView, {
    type: ArmorOpenType.PREVIEW_TYPE,
    armor: ArmorConfig.getArmorVoByID(id),
  }),
);
