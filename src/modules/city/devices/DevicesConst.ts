import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Devices`, as far as others call them. */
export const DevicesConst = {
  /** 1 draws once, 2 ten times. */
  DEVICES_DRAW_REQ: 8807 as FunctionId<(times: 1 | 2) => void>,
  DEVICES_SHARE_REQ: 8808 as FunctionId<(uid: string, channel: number) => void>,
} as const;
