import { App } from '#framework/App.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import type { PackItemFrom } from '#framework/ids/PackItemFrom.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { DataIdKind, getDataIdKind } from './DataIdKind.ts';
import { ItemConfig } from './ItemConfig.ts';
import type { NameColour } from './icons/nameColour.ts';

type ShowDetail = (id: number, colour?: NameColour) => unknown;

const details = new Map<DataIdKind, ShowDetail>();

/** A module brings the popup of its things. */
export const addDetail = (kind: DataIdKind, show: ShowDetail): void => void details.set(kind, show);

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
    default:
      details.get(getDataIdKind(number))?.(number, color);
  }
}
