import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `RedPacket`, as far as others call them. */
export const RedPacketConst = {
  /** Opens the rain of packets again if some are left. */
  openRedPacketDropViewCheck: 17 as FunctionId<() => void>,
} as const;
