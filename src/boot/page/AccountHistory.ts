import { storage } from '#engine/device/storage.ts';
import { Log } from '#engine/Log.ts';
import type { Passwords } from './passwords.ts';

interface Entry {
  readonly acc: string;
  /** Pages of old wrote it here. */
  readonly pw?: string;
}

const key = 'historyInfo';
const most = 5;

function stored(): Entry[] {
  try {
    const entries: unknown = JSON.parse(storage.get(key) ?? '[]');
    return Array.isArray(entries)
      ? entries.filter((entry: Partial<Entry> | null): entry is Entry => typeof entry?.acc === 'string')
      : [];
  } catch {
    return [];
  }
}

/** The accounts that logged in or registered on this page last, the newest one at the end. */
export class AccountHistory {
  names: readonly string[] = [];

  constructor(private readonly passwords: Passwords) {
    const entries = stored();
    for (const { acc, pw } of entries) if (pw) this.keep(acc, pw);
    this.write(entries.map(({ acc }) => acc));
  }

  /** After a registration. Nobody can register a name anew that is known here, so its password stays. */
  add(account: string, password: string): void {
    if (!this.names.includes(account)) this.keep(account, password);
    this.write([...this.names, account]);
  }

  /** After a login: the account is then the newest, and here once. */
  renew(account: string, password: string): void {
    const first = this.names.indexOf(account);
    this.write([...this.names.filter((_, at) => at !== first), account]);
    this.keep(account, password);
  }

  private write(names: readonly string[]): void {
    this.names = names.slice(-most);
    storage.set(key, JSON.stringify(this.names.map((acc) => ({ acc }))));
  }

  private keep(account: string, password: string): void {
    // The message of a refusal could hold what was refused.
    this.passwords.save(account, password).catch(() => Log.warn('The browser does not remember the password'));
  }
}
