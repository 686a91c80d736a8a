/** Adds the client's version to the addresses of resources, until the game has its list of versions. */
export class StartVersionManager {
  async init(): Promise<void> {}

  getVirtualUrl(url: string): string {
    return /resource\/(start|default)\.res\.json/.test(url) ? url : `${url}?t=${globalThis._gameCfg_.version}`;
  }
}
