import type { ChannelSettings } from './platform/ChannelSettings.ts';

/** The boot configuration, which the host page puts into the global scope before the first script runs. */
export interface GameCfg {
  /** Names the channel adapter; without one the debug adapter serves. */
  readonly platform?: string;
  readonly gameId?: string | number;
  /** The tables have prices for some numbers alone (`resource/tables/README.md`). */
  readonly channel?: string | number;
  readonly channel_code?: string;
  readonly version: string;
  /** Base of all resources, which lie under its folder "resource/". */
  readonly resURL: string;
  /** The account server, and where to try again when it does not answer. */
  readonly accURL: string;
  readonly accURLBak?: string;
  readonly loginURI?: string;
  readonly serverGroupURI?: string;
  readonly noticeId?: string | number;
  readonly noticeURI?: string;
  readonly createOrderURI?: string;
  /** Key of the encrypted requests to the account server, which has the same one. The build sets it. */
  readonly encryptKey: string;
  /** Products of the publisher with ways of their own: the traditional Chinese edition and the English one. */
  readonly fantiProductId?: string;
  readonly englishProductId?: string;
  /** Origin of the page that logs players in from around the client; only its messages count. */
  readonly parentOrigin?: string;
  readonly channelSettings?: ChannelSettings;
  /** Translations of what the page itself says, by their Chinese wording. */
  readonly texts?: Readonly<Record<string, string>>;
  /** Account of test builds that have no login. */
  readonly testAccount?: { readonly acc: string; readonly pwd: string };
  /** Names this device; the boot entry writes it. */
  uuid?: string;
}

declare global {
  var _gameCfg_: GameCfg;
}
