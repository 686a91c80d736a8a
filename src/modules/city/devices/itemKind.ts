/*
 * Teaches the general item code to draw devices and to open their details.
 */
import { DataIdKind } from '#common/items/DataIdKind.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import { addDetail } from '#common/items/showItemDetail.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { DevicesIconBase } from './icons/DevicesIconBase.ts';

// With a uid the icon shows the owned device; without one, a device made up from its id. The class
// is named by string and imported as a type only, so it must be registered elsewhere.
addKindIcon<DevicesIconBase>(DataIdKind.DEVICES, 'DevicesIconBase', (icon, { item: { id }, uid, showName }) => {
  const model = modelOf(ControllerConst.Devices);
  icon.data = { vo: uid === undefined ? model?.createVo(id) : model?.dsObjVo[uid] };
  icon.showName(showName);
});

addDetail(DataIdKind.DEVICES, (id) =>
  App.ViewManager.open(ViewConst.DevicesDetailView, { vo: modelOf(ControllerConst.Devices)?.createVo(id) }),
);
