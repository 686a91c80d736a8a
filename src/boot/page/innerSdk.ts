import { Log } from '#engine/Log.ts';
import type { ChannelLogin } from '../account/accountData.ts';
import { show } from './elements.ts';
import { endLoading } from './loader.ts';

interface Message {
  readonly func: string;
  readonly params?: ChannelLogin;
}

/** Lets the page around this one log the player in, and hears from it by messages. */
export const innerSdk = {
  logincallback: undefined as ((login: ChannelLogin) => void) | undefined,

  login(callback: (login: ChannelLogin) => void): void {
    innerSdk.logincallback = callback;
    const { parentOrigin } = globalThis._gameCfg_;
    if (!parentOrigin) throw new Error('The configuration does not name the origin of the page around the client');
    parent.postMessage(JSON.stringify({ func: 'MSG_LOGIN_OPEN' }), parentOrigin);
    Log.trace('innersdk login');
    show('bgImg', true);
    endLoading();
  },

  message({ func, params }: Message): void {
    if (func === 'MSG_LOGIN_SUCCESS' && params) innerSdk.logincallback?.(params);
  },
};

/** Any page may send messages: only those of the one that logs players in count. */
export function received({ source, origin, data }: Pick<MessageEvent, 'source' | 'origin' | 'data'>): void {
  if (source !== parent || origin !== globalThis._gameCfg_.parentOrigin) return;
  try {
    const message: unknown = JSON.parse(data);
    if (typeof message === 'object' && message && 'func' in message) innerSdk.message(message as Message);
  } catch {
    // Without the text, which may hold a token.
    Log.error('The page around the client sent what is no JSON');
  }
}
