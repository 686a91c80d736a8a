import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Official', Form>;

/** Functions of the module `Official`. */
export const OfficialConst = {
  BUILD_OFFICER_REMOVE_REQ: 1 as FunctionId<(office: number) => void>,
  /** Gives the office `oid` to the hero `hid`. */
  BUILD_OFFICER_SET_REQ: 3 as FunctionId<(appointment: { readonly oid: number; readonly hid: number }) => void>,
  /** For all offices of an `OfficialType`: 1 fills the vacant ones, 2 dismisses everybody. */
  BUILD_OFFICER_ONEKEY_REQ: 5 as FunctionId<(wish: { readonly type: number; readonly opt: 1 | 2 }) => void>,
} as const;

/** Offices of the city, and of the army. */
export const OfficialType = { Interior: 1, Military: 2 } as const;
export type OfficialType = (typeof OfficialType)[keyof typeof OfficialType];
