import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { DevicesConst } from './DevicesConst.ts';
import type { DeviceRecord } from './messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    dvo?: DeviceRecord;
  }
}

addShared(SharedKind.device, ({ dvo }) => {
  const vo = dvo && modelOf(ControllerConst.Devices)?.voOf(dvo);
  if (dvo) App.ViewManager.open(ViewConst.DevicesDetailView, { vo, isShare: true });
});

addSender(ShareType.DEVICES, ({ uid = '' }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Devices, DevicesConst.DEVICES_SHARE_REQ, uid, channel),
);
