import { Log } from '#engine/Log.ts';
import type { ServerRecord } from './ServerRecord.ts';

/** A lord of this account. */
export interface RoleRecord {
  /** Id of his server. */
  readonly sid: number | string;
  readonly name: string;
  readonly lv: number;
}

/** Servers are listed by partitions. */
interface Partition {
  readonly id: number | string;
  readonly name: string;
}

/** What a channel answers to its login. Each fills other fields. */
export interface ChannelLogin {
  readonly uname?: string;
  readonly uid?: number | string;
  readonly timestamp?: number | string;
  readonly acc?: string;
  readonly pwd?: string;
  readonly tokenid?: string;
}

interface Shared {
  readonly isWhite?: boolean;
  readonly serverNullTip?: string;
  readonly channel?: number | string;
  readonly pl?: readonly Partition[];
  readonly rl?: readonly RoleRecord[];
  /** What the account has proved to its channel: 0 or 1. */
  verify?: number;
  phoneBind?: number;
  follow?: number;
}

/** What the account server answers to a login. */
export interface LoginResult extends Shared {
  readonly ac: string;
  readonly key: string;
  readonly gsl?: readonly ServerRecord[];
  readonly newServer?: ServerRecord;
  readonly preSid?: number | string;
}

/** The account, its servers and its lords, as the last login told them. */
export interface Account extends Shared {
  readonly account: string;
  /** Opens the game servers until the account logs in again. */
  token: string;
  /** The server that the player will enter. */
  lastServer: ServerRecord;
  readonly newServer: ServerRecord;
  /** Servers of the partition that was looked at last. */
  plserver: readonly ServerRecord[];
}

export interface AccountData extends Account {
  /** True while the next load of the player's data follows a lost connection. */
  reconnect: boolean;
  reconnectNum: number;
  reconnectMax: number;
}

/** Nothing when the result holds no servers. */
export function readAccount(result: LoginResult | undefined): Account | undefined {
  if (!result?.newServer) {
    Log.warn('未获取到服务器列表!');
    return undefined;
  }
  const { ac, key, gsl = [], newServer, preSid, ...shared } = result;
  const lastServer = gsl.find(({ id }) => String(id) === String(preSid)) ?? newServer;
  return { ...shared, lastServer, newServer, account: ac, token: key, plserver: gsl };
}
