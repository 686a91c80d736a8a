import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { EquipConst } from './EquipConst.ts';
import { EquipUtils } from './EquipUtils.ts';
import type { EquipRecord } from './messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    evo?: EquipRecord;
  }
}

addShared(SharedKind.gear, ({ evo }) => {
  const piece = evo && EquipUtils.createEquipVo(evo.i ?? 0);
  if (!piece) return;
  piece.updateByServer(evo);
  App.ViewManager.open(ViewConst.EquipShareView, piece);
});

addSender(ShareType.EQUIP, ({ uuid = '' }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Equip, EquipConst.EQUIP_SHARE_REQ, uuid, channel),
);
