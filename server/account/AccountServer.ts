import { usualSettings } from '#boot/gameCfg.ts';
import { clock } from '#engine/clock.ts';
import { decryptText } from '#engine/net/xxtea.ts';
import { usualProduct } from '#resource/tables/src/ids/channels.ts';
import type { GameServer } from '../core/GameServer.ts';
import type { Lord } from '../core/Lord.ts';
import { situationOf } from '../core/situations.ts';
import { postPhoneGift } from '../modules/activity/channelGifts.ts';
import { asOrdered } from '../modules/activity/latePayments.ts';
import { deliver, recharge } from '../modules/avatar/recharge.ts';
import { type Account, Accounts, type Credentials } from './accounts.ts';
import { confirmation, productOf } from './orders.ts';
import { isClosed, newest, partitions, type ServerEntry, servers, settled } from './servers.ts';

type Parameters = Readonly<Record<string, string>>;
/** The result, or nothing where the request fails. `socket` is the address of the game. */
type Answer = (parameters: Parameters, socket: string) => unknown;

const notice = [
  "<font color='0xffdf8a'>Welcome to the local server.</font>",
  '',
  'It lives only as long as its process: cities, heroes and friends are gone when it ends.',
  '',
  'The name of your account chooses your fortune. One that begins with "mid" has ruled for two weeks, one with "rich" ' +
    'owns all there is, and one with "poor" has lost it. Everybody else begins at the beginning.',
].join('\n');

/** Accounts, the list of game servers, notices and payment orders, as the client asks for them over HTTP. */
export class AccountServer {
  readonly accounts = new Accounts();
  readonly #server: GameServer;
  readonly #answers: Readonly<Record<string, Answer>>;
  #orders = 0;

  constructor(server: GameServer) {
    this.#server = server;
    this.#answers = {
      [usualSettings.loginURI]: (parameters, socket) => this.#login(parameters, socket),
      [usualSettings.serverGroupURI]: ({ acc, partitionId }, socket) => this.#group(acc, partitionId, socket),
      [usualSettings.noticeURI]: () => notice,
      [usualSettings.createOrderURI]: (order) => this.#order(order),
      '/action/user/getGameConfigStatus': () => ({ status: 0 }),
      '/action/user/deviceStep': () => ({}),
      '/action/user/saveRealNameUser': (flags) => this.#saveFlags(flags),
      '/action/user/saveWechatNick': () => ({}),
    };
  }

  has(path: string): boolean {
    return path in this.#answers;
  }

  /** Reads a form, whose parameters are enciphered in `p` where they matter. */
  read(form: string): Parameters {
    const plain = new URLSearchParams(form);
    const p = plain.get('p');
    if (p === null) return Object.fromEntries(plain);
    const text = decryptText(Buffer.from(p, 'base64'), this.#server.encryptKey);
    return Object.fromEntries(new URLSearchParams(text ?? ''));
  }

  /** The reply's text: `s` 0 with a result, or 1. */
  answer(path: string, parameters: Parameters, socket: string): string {
    const r = this.#answers[path]?.(parameters, socket);
    return JSON.stringify(r === undefined ? { s: 1 } : { s: 0, r });
  }

  #login(parameters: Parameters, socket: string): unknown {
    const account = this.accounts.login(parameters as Credentials);
    if (!account) return undefined;
    // Who is no newcomer has a city before he comes.
    if (situationOf(account.name) !== 'new') {
      this.#server.lordOf(account.name, settled.id);
      account.lastServer ??= settled.id;
    }
    return {
      ac: account.name,
      key: account.token,
      gsl: servers.map((entry) => this.#entry(entry, socket)),
      newServer: this.#entry(newest, socket),
      preSid: account.lastServer,
      rl: this.#roles(account.name),
      pl: partitions,
      isWhite: this.isWhite(account.name),
      serverNullTip: 'This server is closed for a while.',
      ...account.flags,
    };
  }

  /** Enters closed servers, too. */
  isWhite(account: string): boolean {
    return situationOf(account) === 'rich';
  }

  #entry({ id, name, label, tips }: ServerEntry, socket: string) {
    return { id, ne: name, label, tips, ad: socket, ws: socket };
  }

  #roles(account: string) {
    const lords = servers.map(({ id }) => [id, this.#server.lords.get(`${id}/${account}`)] as const);
    return lords
      .filter((pair): pair is readonly [number, Lord] => pair[1] !== undefined)
      .map(([sid, { record }]) => ({ sid, name: record.n, lv: record.lv }));
  }

  #group(account = '', partition = '', socket = ''): unknown {
    const own = new Set(this.#roles(account).map(({ sid }) => sid));
    return servers
      .filter((entry) => (partition === '-1' ? own.has(entry.id) : String(entry.partition) === partition))
      .map((entry) => this.#entry(entry, socket));
  }

  /** A client that has not heard yet what was proved on another device takes nothing back. */
  #saveFlags({ account = '', ...told }: Parameters): unknown {
    const known = this.accounts.get(account);
    if (!known) return undefined;
    for (const flag of ['verify', 'phoneBind', 'follow'] as const) known.flags[flag] ||= Number(told[flag]) || 0;
    const lord = this.#server.lords.get(`${known.lastServer}/${account}`);
    if (lord?.send) this.givePhoneGift(known, lord);
    return {};
  }

  /** Each account gets one: the lord who links the phone, or who enters next. */
  givePhoneGift(account: Account, lord: Lord): void {
    if (account.hasPhoneGift || account.flags.phoneBind === 0) return;
    account.hasPhoneGift = true;
    postPhoneGift(lord);
  }

  /** There is no channel to pay at: an order with the right price counts as paid. */
  #order(order: Parameters): unknown {
    const lord = this.#server.lords.get(`${order.serid}/${order.acc}`);
    const ordered = productOf(this.#server.tables, order);
    const id = usualProduct(Number(order.productId));
    const product = this.#server.tables.row('recharge_base', id);
    if (!lord || !ordered || !product) return undefined;
    const { orders, since } = lord.of(recharge);
    const moment = since.get(id) ?? lord.now;
    // Browsers send an order once more by themselves if its connection is lost before the answer: he pays once.
    const known = orders.get(id);
    if (known || asOrdered(lord, moment, () => lord.realm.isSoldOut(lord, product))) return known;
    this.#orders += 1;
    // Not `lord.later`: he has paid, whether or not he is connected then. And at once: until it comes he could pay again.
    clock.after(0, () => deliver(lord, id, moment));
    const confirmed = confirmation(`LOCAL${this.#orders}`, order, ordered);
    orders.set(id, confirmed);
    return confirmed;
  }

  /** The server that a lord may enter, if it is open to him. */
  openServer(id: string | number, account: string): ServerEntry | undefined {
    const entry = servers.find((candidate) => candidate.id === Number(id));
    return entry && (!isClosed(entry) || this.isWhite(account)) ? entry : undefined;
  }
}
