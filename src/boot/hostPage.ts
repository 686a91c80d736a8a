import type { ChannelLogin } from './account/accountData.ts';

/** What the client calls of the page around it. A shell without a page leaves out what it does not need. */
declare global {
  /** The other way round: the page calls it when the client's first scripts have been loaded. */
  var startEngine: (canvas: HTMLCanvasElement) => Promise<void>;
  /** Calls back on the owner as soon as the game part of the client has been loaded. */
  var gameStar: ((first: undefined, second: undefined, ready: () => void, owner: unknown) => void) | undefined;
  /** Shows a text over the game for as long as something loads. */
  var setloadtxt: ((text: string) => void) | undefined;
  var removeLoading: (() => void) | undefined;
  /** The client has something to show in the place of the page's loading picture. */
  var endLoading: (() => void) | undefined;
  /** 1: the game was started from its pinned entry in the QQ channel. */
  var qqTop: number | undefined;
  /** Logs the player in, in builds without a channel. */
  var InnerSdk: InnerSdk;
}

interface InnerSdk {
  /** Ends the login that is under way. */
  logincallback?: (login: ChannelLogin) => void;
  login(callback: (login: ChannelLogin) => void): void;
}
