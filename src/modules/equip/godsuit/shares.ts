import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { GodsuitConst } from './GodsuitConst.ts';
import type { GodsuitRecord } from './messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    gvo?: GodsuitRecord;
  }
}

addShared(
  SharedKind.godsuit,
  ({ gvo }) => gvo && App.ViewManager.open(ViewConst.GodsuitPerView, modelOf(ControllerConst.Godsuit)?.voOf(gvo)),
);

addSender(ShareType.GODSUIT, ({ uid = '' }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Godsuit, GodsuitConst.GODSUIT_SHARE_REQ, uid, channel),
);
