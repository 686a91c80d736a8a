import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { FeatherConfig } from './FeatherConfig.ts';
import { FeatherConst } from './FeatherConst.ts';
import type { SoulRecord, WingRecord } from './messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    /** Wings, and a soul. */
    fvo?: WingRecord;
    svo?: SoulRecord;
  }
}

function show(record: WingRecord | SoulRecord | undefined): void {
  const piece = record && FeatherConfig.getFeatherOrSoulVo(record.i, record);
  if (piece) FeatherConfig.openDetailView(piece);
}

addShared(SharedKind.wings, ({ fvo }) => show(fvo));
addShared(SharedKind.soul, ({ svo }) => show(svo));

addSender(ShareType.FEATHER, ({ uid = '' }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Feather, FeatherConst.FEATHER_SHARE_REQ, uid, channel),
);
