import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { later } from '#framework/later.ts';
import { DataIdKind, getDataIdKind } from './DataIdKind.ts';
import { ItemConfig } from './ItemConfig.ts';

const open = (view: number, ...args: unknown[]) => App.ViewManager.open(view, ...args);
const modelOf = (module: number) => App.ControllerManager.getControllerModel(module);

/** A look at a chart, without anything to do. */
const preview = 4;

/** Opens the detail popup that fits the kind of the id. Heroes and relics have none. */
export function showItemDetail(
  id: number | string,
  isFromPack = false,
  fromType?: number,
  showPiece?: boolean,
  color?: string | number | boolean,
): void {
  const number = Number(id);
  switch (getDataIdKind(number)) {
    case DataIdKind.RES:
    case DataIdKind.ITEM: {
      const row = ItemConfig.getItemData(number);
      if (!row) return;
      const isBox = row.effecttype === PackEff.TREASUREBOX || row.dropid;
      if (isBox) open(ViewConst.TreasureBoxDetail, number, isFromPack, fromType, showPiece, color);
      else open(ViewConst.ItemDetailView, number, isFromPack, fromType, color);
      return;
    }
    case DataIdKind.BUFF:
      open(ViewConst.ItemDetailView, number, isFromPack, fromType, color);
      return;
    case DataIdKind.EQUIP:
      open(ViewConst.EquipUnDetailView, later.EquipUtils?.createEquipVo(number), color);
      return;
    case DataIdKind.BOOK:
      open(ViewConst.BookDetial, number);
      return;
    case DataIdKind.ARMOR:
      open(ViewConst.ArmorDetailView, { type: preview, armor: later.ArmorConfig?.getArmorVoByID(number) });
      return;
    case DataIdKind.FEATHER: {
      const record = later.FeatherConfig?.getFeatherOrSoulVo(number);
      if (record) later.FeatherConfig?.openDetailView(record);
      return;
    }
    case DataIdKind.GODSUIT:
      open(ViewConst.GodsuitPerView, modelOf(ControllerConst.Godsuit)?.createVo(number));
      return;
    case DataIdKind.DEVICES:
      open(ViewConst.DevicesDetailView, { vo: modelOf(ControllerConst.Devices)?.createVo(number) });
  }
}
