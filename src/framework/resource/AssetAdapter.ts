import { resources } from '#engine/resource/ResourceManager.ts';

// biome-ignore lint/suspicious/noExplicitAny: what arrives depends on the source
export type AssetListener = (content: any, source: string) => unknown;

/** Hands out what a name or an address stands for. */
export class AssetAdapter {
  /** Calls back with the content, at once if it is loaded. The content is absent if it can't be. */
  getAsset(source: string, callback: AssetListener, owner?: unknown): void {
    const ready = resources.get(source);
    if (ready !== undefined) callback.call(owner, ready, source);
    else void resources.load(source).then((content) => callback.call(owner, content, source));
  }
}
