import type { FunctionOf } from '#framework/BaseController.ts';
import type { LockType } from './messages.ts';

type FunctionId<Form> = FunctionOf<'Equip', Form>;

/** Functions of the module `Equip`. */
export const EquipConst = {
  EQUIP_LOAD_REQ: 1 as FunctionId<() => void>,
  /** `isReplacing`: it is taken from another hero. */
  EQUIP_PUT_ON_REQ: 3 as FunctionId<(uid: string, hero: number, isReplacing?: boolean) => void>,
  EQUIP_TAKE_OFF_REQ: 5 as FunctionId<(uid: string, hero: number) => void>,
  EQUIP_INTENSIFY_REQ: 7 as FunctionId<(uid: string, items: string, pieces: string) => void>,
  EQUIP_LOCK_REQ: 9 as FunctionId<(uid: string, type: LockType) => void>,
  EQUIP_SHARE_REQ: 11 as FunctionId<(uid: string, channel: number) => void>,
  /** Asks for more room for gear in the bag. */
  EQUIP_DILATATION_CAPACITY_REQ: 13 as FunctionId<() => void>,
} as const;

/** The six slots of a hero. `PackEquipKind` has the same numbers under the names of what the slots hold. */
export const EquipKind = { WEAPON: 1, GLOVE: 2, PLATE: 3, HELMET: 4, SHOES: 5, SEAL: 6 } as const;
