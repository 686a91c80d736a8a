import type { ShareType } from '#framework/ids/ShareType.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { SharedThing } from '#modules/chat/chat/messages.ts';
import type { Share } from '#modules/chat/chat/shares/Share.ts';

type Open = (thing: SharedThing) => unknown;
type Send = (share: Share, channel: number) => unknown;

const openers = new Map<number, Open[]>();
const senders = new Map<ShareType, Send>();

/**
 * What a tap on a message opens that shares something. The module that owns the thing brings this in its `shares.ts`, and
 * declares there its key of `SharedThing`. Modules that share one kind (reports, say) each open only their own key.
 */
export function addShared(kind: SharedKind, open: Open): void {
  openers.set(kind, [...(openers.get(kind) ?? []), open]);
}

/** How a thing is sent to a channel that its own module posts. */
export const addSender = (type: ShareType, send: Send): void => void senders.set(type, send);

export function openShared(kind: number, thing: SharedThing): void {
  if (!openers.has(kind)) reportMissing(`the shared things of kind ${kind}`);
  for (const open of openers.get(kind) ?? []) open(thing);
}

export function sendThing(share: Share, channel: number): void {
  const send = senders.get(share.shareType);
  if (send) send(share, channel);
  else reportMissing(`the shares of type ${share.shareType}`);
}
