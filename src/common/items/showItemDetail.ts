import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import type { PackItemFrom } from '#framework/ids/PackItemFrom.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArmorConfig } from '#modules/equip/armor/ArmorConfig.ts';
import { ArmorOpenType } from '#modules/equip/armor/ArmorConst.ts';
import { EquipUtils } from '#modules/equip/equip/EquipUtils.ts';
import { FeatherConfig } from '#modules/equip/feather/FeatherConfig.ts';
import { DataIdKind, getDataIdKind } from './DataIdKind.ts';
import { ItemConfig } from './ItemConfig.ts';
import type { NameColour } from './icons/nameColour.ts';

/** Opens the detail popup that fits the kind of the id. Heroes and relics have none. */
export function showItemDetail(
  id: number | string,
  isFromPack = false,
  fromType?: PackItemFrom,
  showPiece?: boolean,
  color?: NameColour,
): void {
  const number = Number(id);
  switch (getDataIdKind(number)) {
    case DataIdKind.RES:
    case DataIdKind.ITEM: {
      const row = ItemConfig.getItemData(number);
      if (!row) return;
      const isBox = row.effecttype === PackEff.TREASUREBOX || row.dropid;
      if (isBox) App.ViewManager.open(ViewConst.TreasureBoxDetail, number, isFromPack, fromType, showPiece, color);
      else App.ViewManager.open(ViewConst.ItemDetailView, number, isFromPack, fromType, color);
      return;
    }
    case DataIdKind.BUFF:
      App.ViewManager.open(ViewConst.ItemDetailView, number, isFromPack, fromType, color);
      return;
    case DataIdKind.EQUIP: {
      const piece = EquipUtils.createEquipVo(number);
      if (piece) App.ViewManager.open(ViewConst.EquipUnDetailView, piece, color);
      return;
    }
    case DataIdKind.BOOK:
      App.ViewManager.open(ViewConst.BookDetial, number);
      return;
    case DataIdKind.ARMOR:
      App.ViewManager.open(ViewConst.ArmorDetailView, {
        type: ArmorOpenType.PREVIEW_TYPE,
        armor: ArmorConfig.getArmorVoByID(number),
      });
      return;
    case DataIdKind.FEATHER: {
      const record = FeatherConfig.getFeatherOrSoulVo(number);
      if (record) FeatherConfig.openDetailView(record);
      return;
    }
    case DataIdKind.GODSUIT:
      App.ViewManager.open(ViewConst.GodsuitPerView, modelOf(ControllerConst.Godsuit)?.createVo(number));
      return;
    case DataIdKind.DEVICES:
      App.ViewManager.open(ViewConst.DevicesDetailView, { vo: modelOf(ControllerConst.Devices)?.createVo(number) });
  }
}
