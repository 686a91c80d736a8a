import { MessageCenter } from './MessageCenter.ts';

/** Announces each reply of an HTTP service a second time, for those who follow a path without asking it. */
export class DataCache {
  readonly pUpdate = {
    update: (path: string, reply: unknown): void =>
      MessageCenter.getInstance().dispatch(`${path}${DataCache.suffix}`, reply),
  };

  static readonly suffix = '_HttpUpdate';
}
