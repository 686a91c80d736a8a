import { randomBytes } from 'node:crypto';
import { type GameCfg, usualSettings } from '#boot/gameCfg.ts';
import { clock } from '#engine/clock.ts';
import type { TableBundle } from '#resource/tables/load.ts';
import { AccountServer } from '../account/AccountServer.ts';
import { channelOf } from '../account/channels.ts';
import { servers } from '../account/servers.ts';
import { citizensOf } from '../modules/chat/people.ts';
import { modules } from '../modules.ts';
import { Connection, type Link } from './Connection.ts';
import { Control, type FaultKind, messageKey } from './Control.ts';
import { Lord } from './Lord.ts';
import { Realm } from './Realm.ts';
import { Reason, refuse } from './refuse.ts';
import { Tables } from './Tables.ts';

interface ServerOptions {
  /** As the client unpacks them. */
  readonly tables: TableBundle;
  /** Key of the client's requests to the account server: 23 letters and digits. Without one each server makes its own. */
  readonly encryptKey?: string;
  /** The same seed gives the same luck. */
  readonly seed?: number;
  /** Offers come up by themselves while a lord plays. Tests ask for them (`offers`), or they would cover what is tapped. */
  readonly sells?: boolean;
}

/**
 * The local game server: accounts, lords and all answers, in memory and without a way to the world. `main.ts` gives it
 * HTTP and WebSockets; tests join the client to it directly. What `Control` offers is there for tests and for the
 * served page.
 */
export class GameServer extends Control {
  readonly encryptKey: string;
  /** By server and account, `9/mid1`. */
  readonly lords = new Map<string, Lord>();
  readonly #options: ServerOptions;
  #tables: Tables;
  /** By server. */
  readonly #realms = new Map<number, Realm>();
  readonly #accountServer: AccountServer;
  /** Who plays, by account. */
  readonly #players = new Map<string, Connection>();
  #latest: Lord | undefined;

  constructor(options: ServerOptions) {
    super();
    this.#options = options;
    this.#tables = Tables.of(options.tables);
    this.encryptKey = options.encryptKey ?? randomBytes(17).toString('base64').slice(0, 23);
    this.#accountServer = new AccountServer(this);
  }

  get tables(): Tables {
    return this.#tables;
  }

  /** Lords who play go on with them. */
  set tables(tables: Tables) {
    this.#tables = tables;
    for (const realm of this.#realms.values()) realm.tables = tables;
  }

  /** The realm of the lord who has entered last. */
  get realm(): Realm {
    return this.lord.realm;
  }

  /** Each server has lords, alliances and rankings of its own. */
  #realmOf(id: number): Realm {
    const known = this.#realms.get(id);
    if (known) return known;
    const { seed = 1, sells = false } = this.#options;
    const server = servers.find((entry) => entry.id === id) ?? refuse(Reason.unknown);
    const realm = new Realm(server, this.#tables, modules, seed + this.#realms.size);
    // No newcomer bears the name of one of them.
    for (const { name } of citizensOf(realm)) realm.names.add(name);
    realm.sells = sells;
    this.#realms.set(id, realm);
    return realm;
  }

  /** The lord who has entered last: the one that a test plays. */
  get lord(): Lord {
    if (!this.#latest) throw new Error('No lord has entered yet');
    return this.#latest;
  }

  /** Sends any message to this lord's client, whatever it means. */
  push(name: string | number, body: unknown, state = 200): void {
    this.#players.get(this.lord.account)?.send(-Number(messageKey(name)), body, state);
  }

  /** A client that has nothing to ask loses its connection all the same. */
  override fault(kind: FaultKind | 'broken frame', name?: string | number, value?: number): () => boolean {
    const takeBack = super.fault(kind, name, value);
    const connection = this.#latest && this.#players.get(this.#latest.account);
    // What the client is just sending comes first, and a reply that shall get lost may be asked for soon.
    const patience = { close: 0, cut: 1000 }[kind as string];
    if (patience !== undefined && !name && connection) {
      clock.after(patience, () => queueMicrotask(() => takeBack() && connection.close()));
    }
    return takeBack;
  }

  /** The settings of the page that loads the client, for the adapter of that id. From where it came the page knows itself. */
  configuration(platform = 'debug'): Omit<GameCfg, 'resURL' | 'accURL'> {
    return {
      ...usualSettings,
      platform,
      gameId: 1,
      channel: channelOf(platform),
      noticeId: 1,
      encryptKey: this.encryptKey,
    };
  }

  /** A client has opened the game's socket. */
  connect(link: Link): Connection {
    return new Connection(this, link);
  }

  answersPath(path: string): boolean {
    return this.#accountServer.has(path);
  }

  /** A request of the account server, with the address of the game's socket. Rejects when no reply shall come. */
  async http(path: string, form: string, socket: string): Promise<string> {
    const key = messageKey(path);
    const parameters = this.#accountServer.read(form);
    this.noteRequest(key, 'pwd' in parameters ? { ...parameters, pwd: '(not noted)' } : parameters);
    const { kind, value } = this.takeFault(key) ?? {};
    if (kind === 'delay') await new Promise<void>((go) => clock.after(value ?? 3000, go));
    const lost = new Error(`The reply to ${path} got lost`);
    if (kind === 'drop' || kind === 'close') throw lost;
    if (kind === 'refuse') return JSON.stringify({ s: value ?? 1 });
    const scripted = this.scripted(key);
    const text = scripted ?? this.#accountServer.answer(path, parameters, socket);
    if (kind === 'cut') throw lost;
    const reply = typeof text === 'string' ? text : JSON.stringify(text);
    return kind === 'broken' ? reply.slice(0, reply.length / 2) : reply;
  }

  /** The lord of an account on a server; he is made when he first comes. */
  lordOf(account: string, server: number): Lord {
    const key = `${server}/${account}`;
    const lord = this.lords.get(key) ?? new Lord(account, 1001 + this.lords.size, this.#realmOf(server));
    this.lords.set(key, lord);
    return lord;
  }

  /** Lets an account into the game, out of which its other device falls. */
  enter(connection: Connection, account: string, token: string, server: string | number): Lord {
    const known = this.#accountServer.accounts.holding(account, token) ?? refuse(Reason.unknownLogin);
    const { id } = this.#accountServer.openServer(server, account) ?? refuse(Reason.maintenance);
    const other = this.#players.get(account);
    if (other !== connection) other?.replace();
    known.lastServer = id;
    this.#players.set(account, connection);
    const lord = this.lordOf(account, id);
    lord.realm.lords.set(lord.record.id, lord);
    // He has been away until now.
    lord.realm.time.pass();
    lord.realm.time.watch();
    lord.visit.since ??= lord.now;
    this.#latest = lord;
    this.#accountServer.givePhoneGift(known, lord);
    return lord;
  }

  leave(connection: Connection, lord: Lord): void {
    if (this.#players.get(lord.account) !== connection) return;
    this.#players.delete(lord.account);
    // A machine that wakes may hear first that his page has lost its connection.
    clock.asOf(lord.realm.time.lastAwake, () => lord.leave());
    lord.realm.time.awaitNext();
  }
}
