import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { ArmorConst, ArmorOpenType } from './ArmorConst.ts';
import { ArmorVo } from './ArmorVo.ts';
import type { ArmorRecord } from './messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    /** A chart. */
    mvo?: ArmorRecord;
  }
}

addShared(
  SharedKind.armor,
  ({ mvo }) =>
    mvo &&
    App.ViewManager.open(ViewConst.ArmorDetailView, { type: ArmorOpenType.PREVIEW_TYPE, armor: new ArmorVo(mvo) }),
);

addSender(ShareType.ARMOR, ({ uid = '' }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Armor, ArmorConst.ARMOR_SHARE_REQ, uid, channel),
);
