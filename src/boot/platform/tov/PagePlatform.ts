import { TovPlatform } from './TovPlatform.ts';

/** Channels in whose page the client runs: it has a text for what loads. */
export abstract class PagePlatform extends TovPlatform {
  override showLoading(text: string): void {
    globalThis.setloadtxt?.(text);
  }

  override hideLoading(): void {
    globalThis.removeLoading?.();
  }
}
