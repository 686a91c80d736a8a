import type { ChatMsg } from '../messages.ts';

/** Messages of a private conversation that hold a gift. */
interface GiftMessage {
  /** Until it has been opened. */
  isWrapped(message: ChatMsg): boolean;
  picture(isWrapped: boolean): string;
  open(message: ChatMsg): unknown;
}

const kinds = new Map<number, GiftMessage>();

/** A festival brings its own, by its `ChatMsgType`. */
export const addGiftMessage = (type: number, kind: GiftMessage): void => void kinds.set(type, kind);

/** Nothing for all other messages. */
export const giftMessageOf = ({ t }: ChatMsg): GiftMessage | undefined => kinds.get(t ?? 0);
