import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `Storage`. */
export const StorageConst = {
  BUILD_STORAGE_REQ: 1 as FunctionId<() => void>,
} as const;
