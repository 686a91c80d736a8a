import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Official`, as far as others call them. */
export const OfficialConst = {
  BUILD_OFFICER_REMOVE_REQ: 1 as FunctionId<(office: number) => void>,
} as const;
