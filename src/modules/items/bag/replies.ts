import { DataIdKind } from '#common/items/DataIdKind.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { handleReply, showServerTip } from '#common/records/handleReply.ts';
import { succeeded } from '#common/records/succeeded.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import type { PackModel } from './PackModel.ts';
import { handOut } from './receivers.ts';

type Reply<Name> = ServerMessage<MessageBody<Name>>;

const tell = (text: number) => say(text);
const close = (...views: readonly number[]) => {
  for (const view of views) App.ViewManager.close(view);
};

export function changed(push: Reply<'ITEM_UPDATE_PUSH'>): void {
  if (succeeded(push) && push.body) handOut(push.body);
  else showServerTip(push);
}

/** Some items were used. Buffs are no things that the player gets: he sees them at work. */
export function used(model: PackModel, reply: Reply<'ITEM_BACKPACK_USE_RES'>): void {
  const isThing = ({ k }: { readonly k: number }) => ItemConfig.getDataIdKind(k) !== DataIdKind.BUFF;
  if (!handleReply(reply, { rewards: ({ o }) => o?.filter(isThing) })) return;
  model.setDefatultItemId();
  close(ViewConst.ItemUseView, ViewConst.UseAllResourceItemView, ViewConst.ItemDetailView);
  tell(3221);
  modelOf(ControllerConst.Production)?.notify();
}

export function chosen(reply: Reply<'ITEM_LUCKY_BAG_USE_RES'>): void {
  if (!handleReply(reply, { rewards: ({ o }) => o })) return;
  close(ViewConst.UseTreasureBoxView);
  tell(3221);
}

export function bought(reply: ServerMessage): void {
  if (handleReply(reply)) tell(10615);
}

/** Leads the player to the rebels, if any were found. */
export function located(reply: Reply<'ITEM_LOCATION_REBEL_HEAD_RES'>): void {
  if (!handleReply(reply)) return;
  const { p } = reply.body;
  tell(p ? 10646 : 10647);
  if (p) App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, p);
}
