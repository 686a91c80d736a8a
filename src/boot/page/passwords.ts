/** Passwords lie in the browser's own store of credentials. Browsers that let no page use it keep none. */
interface Credential {
  readonly id: string;
  readonly password: string;
}

declare global {
  var PasswordCredential: (new (data: Credential) => Credential) | undefined;
}

export interface Passwords {
  save(account: string, password: string): Promise<void>;
  /** Absent if there is none, or the player does not give it. `quietly`: without asking him. */
  find(account: string, quietly?: boolean): Promise<string | undefined>;
}

export const passwords: Passwords = {
  async save(id, password) {
    const { PasswordCredential } = globalThis;
    if (PasswordCredential) await navigator.credentials.store(new PasswordCredential({ id, password }) as never);
  },

  async find(account, quietly = false) {
    if (!globalThis.PasswordCredential) return undefined;
    const options = { password: true, mediation: quietly ? 'silent' : 'optional' };
    const found = (await navigator.credentials.get(options as never).catch(() => null)) as Credential | null;
    return found?.id === account ? found.password : undefined;
  },
};
