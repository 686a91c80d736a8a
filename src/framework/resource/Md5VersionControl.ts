import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';

/** What stands behind the resource folder, wherever that lies. */
const inFolder = /^(?:.*\/)?resource\/([^?]*)/;

/** Gives every address the version of its file, so that caches serve a file until it changes. */
export class Md5VersionControl {
  constructor(private readonly versionOf: (path: string) => number | undefined) {}

  async init(): Promise<void> {}

  getVirtualUrl(url: string): string {
    const { platform, version } = globalThis._gameCfg_;
    const path = inFolder.exec(url)?.[1];
    // The mini-game runtime also asks for files of its own, by addresses that must stay as they are.
    if (path === undefined && platform === PlatformAdapter.wx) return url;
    const known = path === undefined ? undefined : this.versionOf(path);
    return `${url}${url.includes('?') ? '&' : '?'}t=${known || version}`;
  }
}
