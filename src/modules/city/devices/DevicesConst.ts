import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'Devices', Form>;
type OfDevice = FunctionId<(uuid: string) => void>;

/** Functions of the module `Devices`. Their ids are those of the requests. */
export const DevicesConst = {
  DEVICES_LOAD_REQ: 8800 as FunctionId<() => Promise<string>>,
  DEVICES_STRENGTH_REQ: 8801 as OfDevice,
  DEVICES_STAR_REQ: 8802 as OfDevice,
  DEVICES_ON_REQ: 8803 as FunctionId<(uuid: string, slot: number) => void>,
  DEVICES_OFF_REQ: 8804 as FunctionId<(slot: number) => void>,
  /** Takes the id of the device, not of its pieces. */
  DEVICES_COMPOSE_REQ: 8805 as FunctionId<(device: number) => void>,
  DEVICES_ALLCOMPOSE_REQ: 8806 as FunctionId<() => void>,
  /** 1 draws once, 2 ten times. */
  DEVICES_DRAW_REQ: 8807 as FunctionId<(times: 1 | 2) => void>,
  DEVICES_SHARE_REQ: 8808 as FunctionId<(uid: string, channel: number) => void>,
  /** The next draw is free now. */
  DEVICES_RECRUIT: 'DEVICES_RECRUIT' as NoticeId,
} as const;

/** The slots are 1 to this. */
export const DevicesNum = 6;
export const deviceSlots: readonly number[] = Array.from({ length: DevicesNum }, (_, at) => at + 1);

/** The two ladders on which a device grows, and the two kinds of sets. */
export const DevicesUpType = { Strength: 1, Star: 2 } as const;
export type DevicesUpType = (typeof DevicesUpType)[keyof typeof DevicesUpType];

/** What the details of a device offer: of a worn one, or of one that may be worn. Else there is only a look. */
export const DetailType = { Main: 1, Wear: 2 } as const;
export type DetailType = (typeof DetailType)[keyof typeof DetailType];
