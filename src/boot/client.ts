import type { Size } from '../engine/display/Part.ts';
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

/** What channel adapters and the boot's screens use of parts of the client that are loaded after them. */
export interface Client {
  /** Size of the stage, always the present one. */
  readonly stage: Readonly<Size>;
  /** A text of the game's text table. */
  tr(id: number, ...args: unknown[]): string;
  toast(text: string, isFailure?: boolean): void;
  /** Absent until the player's record is there. */
  getRoleInfo(): RoleInfo | undefined;
  /** Of the player's record: `cr` is 1 if the role was made in this login, `preface` 0 until he has played the first chapter. */
  getAvatar(): { readonly cr?: number; readonly preface?: number } | undefined;
  /** Logs the role in on the account's `lastServer`. */
  loginRole(): void;
  /** Leaves the game for its scene in which a server is chosen; a server that is chosen already is taken there. */
  chooseServer(server?: ServerRecord): void;
  /** Ticks or unticks a message to which the player may subscribe, and tells the game server. */
  toggleSubscription(template: number | string): void;
}

/** Each part puts in what it has when it starts: `client.tr = App.tr`. What is not there yet is left out by adapters. */
export const client: Partial<{ -readonly [Service in keyof Client]: Client[Service] }> = {};
