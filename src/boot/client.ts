import type { Size } from '#engine/display/Part.ts';
import type { ServerRecord } from './account/ServerRecord.ts';

/** The player's role as channels want to know it. */
export interface RoleInfo {
  readonly role_id: number | string;
  readonly role_name: string;
  readonly role_level: number;
  readonly server_id: number | string;
  readonly server_name: string;
  readonly has_gold: number;
  readonly vip_level: number;
  readonly role_power: number;
  /** When the role was made, in seconds. */
  readonly create_time: number;
}

/** The player's record, as far as channels and the boot's screens read it. */
export interface PlayerInfo {
  readonly id: number;
  readonly n: string;
  readonly lv: number;
  /** VIP level. */
  readonly v: number;
  /** Gold. */
  readonly g: number;
  /** When the role was made, in milliseconds. */
  readonly ct: number;
  /** 1 if the role was made in this login. */
  readonly cr?: number;
  /** 1 on the first login of a day. */
  readonly fo?: number;
  /** 0 until the player has shown the channel's profile of him to the game. */
  readonly ep?: number;
  /** 0 until he has played the first chapter. */
  readonly preface?: number;
}

/** What an account has proved to its channel, 0 or 1 each. */
export interface AccountFlags {
  readonly account: string;
  readonly verify?: number;
  readonly phoneBind?: number;
  readonly follow?: number;
}

/** What channel adapters and the boot's screens use of parts of the client that are loaded after them. */
interface Client {
  /** Size of the stage, always the present one. */
  readonly stage: Readonly<Size>;
  /** A text of the game's text table. */
  tr(id: number, ...args: unknown[]): string;
  toast(text: string, isFailure?: boolean): void;
  /** Absent until the player's record is there. */
  getRoleInfo(): RoleInfo | undefined;
  /** Absent until it is loaded. */
  getAvatar(): PlayerInfo | undefined;
  /** Empty for a player without a league. */
  getLeagueName(): string;
  /** The player is in his game, not on his way to it or choosing a server. */
  isPlaying(): boolean;
  /** Logs the role in on the account's `lastServer`. */
  loginRole(): void;
  /** Ends the role's connection without a word, and all that was to follow its loss: the player is about to log in anew. */
  leaveRole(): void;
  /** Leaves the game for its scene in which a server is chosen; a server that is chosen already is taken there. */
  chooseServer(server?: ServerRecord): void;
  /** Ticks or unticks a message to which the player may subscribe, and tells the game server. */
  toggleSubscription(template: number | string): void;
  isSubscribed(template: number | string): boolean;
  /** The device's back key. False if the client has no use for it. */
  closeNowView(): boolean;
  /** Ends the game without a word, because another account is about to log in. */
  leaveGame(): void;
  /** From now on the screens on which players pay can't be opened. */
  withdrawPayment(): void;
  /** Features were switched: the bars of the city show it. */
  refreshBars(): void;
  /** Tells the game server that the player has shown his profile. */
  reportAuthorized(): void;
  /** Tells the account server what the account has proved, for which the player is rewarded. */
  reportProved(flags: AccountFlags): void;
}

/** Each part puts in what it has when it starts: `client.tr = App.tr`. What is not there yet is left out by adapters. */
export const client: Partial<{ -readonly [Service in keyof Client]: Client[Service] }> = {};
