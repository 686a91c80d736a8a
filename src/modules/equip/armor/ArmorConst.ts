import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Armor', Form>;

/** Functions of the module `Armor`. */
export const ArmorConst = {
  ARMOR_LOAD_REQ: 1 as FunctionId<() => Promise<string>>,
  /** Asks for more room in the bag of charts. */
  ARMOR_DILATATION_REQ: 3 as FunctionId<() => void>,
  /** Without a slot: all of the position. */
  ARMOR_UNLOADING_REQ: 5 as FunctionId<(position: number, slot?: number) => void>,
  ARMOR_WEAR_REQ: 7 as FunctionId<(position: number, slot: number, uid: string) => void>,
  /** The server picks the best free charts. */
  ARMOR_ONE_WEAR_REQ: 9 as FunctionId<(position: number) => void>,
  ARMOR_MOVE_REQ: 11 as FunctionId<(dragged: number, target: number) => void>,
  ARMOR_STRENG_REQ: 13 as FunctionId<(uid: string, items: string, charts: string) => void>,
  ARMOR_SHARE_REQ: 15 as FunctionId<(uid: string, channel: number) => void>,
} as const;

/** From where the details of a chart are opened: a slot, the list of what fits one, the bag, or only for a look. */
export const ArmorOpenType = { ARMOR_TYPE: 1, MY_TYPE: 2, PACK_TYPE: 3, PREVIEW_TYPE: 4 } as const;
export type ArmorOpenType = (typeof ArmorOpenType)[keyof typeof ArmorOpenType];

/** The positions of the formation. Each has as many slots. */
export const positions = [1, 2, 3, 4, 5, 6] as const;
