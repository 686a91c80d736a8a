import { Log } from '#engine/Log.ts';

/** Pages to which channels lead players, and a picture for what they share. */
type LinkName = 'share' | 'sharePicture' | 'network' | 'gamePage' | 'store';

/** What a product of the portals has: see `H5Platform`. */
export type H5Profile = 'reduced' | 'reducedWithPayment' | 'portal' | 'stillHeroes';

/** What whoever publishes the client on a channel sets for it, in the boot configuration. */
export interface ChannelSettings {
  /** What the app is called in the stores of phone makers. */
  readonly packageCode?: string;
  readonly packageName?: string;
  /** By the game's id. */
  readonly h5Profiles?: Readonly<Record<string, H5Profile>>;
  /** Follows the player's id at the foot of the page: what the game is, who runs it, where there is help. */
  readonly copyright?: string;
  /** Names the English edition to its publisher, whose API has the address `baseUrl`. */
  readonly publisher?: { readonly game_code: string; readonly channel_code: string };
  readonly baseUrl?: string;
  readonly links?: Readonly<Partial<Record<LinkName, string>>>;
}

export const channelSettings = (): ChannelSettings => globalThis._gameCfg_.channelSettings ?? {};

/** Empty if it is not configured. */
export function linkTo(name: LinkName): string {
  const link = channelSettings().links?.[name];
  if (!link) Log.warn(`The configuration names no link "${name}"`);
  return link ?? '';
}
