import { registerClass } from '#engine/classes.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import { Md5VersionControl } from './Md5VersionControl.ts';

/** The versions of all files. From its first use on, every address carries one. */
export class ResVersionManager extends BaseClass {
  /** Versions by paths in the resource folder; absent until they are loaded. */
  static resVersionData: Readonly<Record<string, number>> | undefined;

  constructor() {
    super();
    const control = new Md5VersionControl((path) => ResVersionManager.resVersionData?.[path]);
    resources.loader.limit = 10;
    resources.loader.versionOf = (url) => control.getVirtualUrl(url);
  }

  /** Without the list all files carry the version of the client, so its loss is no reason to stop. */
  async loadConfig(url: string, complete?: () => unknown, owner?: unknown): Promise<void> {
    try {
      ResVersionManager.resVersionData = await resources.loader.loadJson(url);
    } catch (error) {
      Log.warn('The list of versions could not be loaded:', error);
    }
    complete?.call(owner);
  }
}

registerClass('ResVersionManager', ResVersionManager);
