import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Altar', Form>;

/** Functions of the module `Altar`. */
export const AltarConst = {
  ALTAR_LOAD_REQ: 1 as FunctionId<() => void>,
  ALTAR_FIGHT_REQ: 3 as FunctionId<(fight: { oid: number; hids: string }) => void>,
} as const;

/** The altars, in their order: keys of `altar_chapter`. */
export const AltarType = { B: 101, H: 102, Z: 103, A: 104, G: 105 } as const;
export type AltarType = (typeof AltarType)[keyof typeof AltarType];

/** What the screen shows: all altars, or the battles of one. */
export const AltarViewType = { join: 1, battle: 2 } as const;
export type AltarViewType = (typeof AltarViewType)[keyof typeof AltarViewType];

/** State of a battle: passed, open, not open yet. */
export const AltarBatState = { pass: 1, open: 2, not: 3 } as const;
export type AltarBatState = (typeof AltarBatState)[keyof typeof AltarBatState];
