import type { ChannelSettings } from './platform/ChannelSettings.ts';

/** What settings need not name. The account server answers under these paths. */
export const usualSettings = {
  version: '1.0.0',
  loginURI: '/action/user/login',
  serverGroupURI: '/action/user/serverGroup',
  noticeURI: '/action/user/notice',
  createOrderURI: '/action/pay/createOrder',
} as const;

/**
 * The boot configuration, which the host page puts into the global scope before the first script runs. Besides
 * `encryptKey` a page's "config.js" names only what differs from the usual (`page/completeSettings.ts`).
 */
export interface GameCfg {
  /** Names the channel adapter; without one the debug adapter serves. */
  readonly platform?: string;
  readonly gameId?: string | number;
  /** Its number decides in which unit the player is told prices (`resource/tables/README.md`). */
  readonly channel?: string | number;
  readonly channel_code?: string;
  readonly version: string;
  /** Base of all resources, which lie under its folder "resource/"; usually the page's own folder. */
  readonly resURL: string;
  /** The account server, usually where the page comes from, and where to try again when it does not answer. */
  readonly accURL: string;
  readonly accURLBak?: string;
  readonly loginURI?: string;
  readonly serverGroupURI?: string;
  readonly noticeId?: string | number;
  readonly noticeURI?: string;
  readonly createOrderURI?: string;
  /** Key of the encrypted requests to the account server, which has the same one. */
  readonly encryptKey: string;
  /** Products of the publisher with ways of their own: the traditional Chinese edition and the English one. */
  readonly fantiProductId?: string;
  readonly englishProductId?: string;
  /** Origin of the page that logs players in from around the client; only its messages count. */
  readonly parentOrigin?: string;
  readonly channelSettings?: ChannelSettings;
  /** What the page itself says in a language other than English, by the Chinese wording. */
  readonly texts?: Readonly<Record<string, string>>;
  /** Account of test builds that have no login. */
  readonly testAccount?: { readonly acc: string; readonly pwd: string };
  /** Names this device; the boot entry writes it. */
  uuid?: string;
}

declare global {
  var _gameCfg_: GameCfg;
}
