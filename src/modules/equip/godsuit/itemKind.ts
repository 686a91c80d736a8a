/*
 * Makes regalia known to the common item icons and item details. Both registrations run on import,
 * but look up the model only when they are called.
 */
import { DataIdKind } from '#common/items/DataIdKind.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import { addDetail } from '#common/items/showItemDetail.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { GodsuitIcon } from './icons/GodsuitIcon.ts';

addKindIcon<GodsuitIcon>(DataIdKind.GODSUIT, 'GodsuitIcon', (icon, { item: { id }, uid, showName }) => {
  const model = modelOf(ControllerConst.Godsuit);
  // A uid means an owned piece with its own level and stars; without one a piece is made from the
  // id. The icon ignores undefined and keeps what it showed before.
  icon.data = uid === undefined ? model?.createVo(id) : model?.gsVoObj[uid];
  icon.showName(showName);
});

addDetail(DataIdKind.GODSUIT, (id) =>
  App.ViewManager.open(ViewConst.GodsuitPerView, modelOf(ControllerConst.Godsuit)?.createVo(id)),
);
