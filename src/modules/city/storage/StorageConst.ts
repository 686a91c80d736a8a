import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Storage', Form>;

/** Functions of the module `Storage`. */
export const StorageConst = {
  BUILD_STORAGE_REQ: 1 as FunctionId<() => void>,
} as const;
