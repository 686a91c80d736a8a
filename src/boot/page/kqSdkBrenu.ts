import { Log } from '#engine/Log.ts';
import { formBody } from '#engine/net/form.ts';

type Fields = Readonly<Record<string, unknown>>;

interface Answer {
  readonly code: number;
  readonly data?: Fields;
}

const closedPayment = { code: 40004, error: { msg: 'pay close' } };

/** Fields of a record, in this order. */
const pick = (record: Fields, ...names: readonly string[]): Fields =>
  Object.fromEntries(names.map((name) => [name, record[name]]));

/** What the site has written into the page's address. A plus stays one, because a signature may hold it. */
function addressed(name: string): string | undefined {
  const value = new RegExp(`[?&]${name}=([^&]*)`, 'i').exec(location.search)?.[1];
  try {
    return value && decodeURIComponent(value);
  } catch {
    return value;
  }
}

/** Gives the reply, or fails with its text. What has no value is not sent. */
async function post(path: string, fields: Fields): Promise<Answer> {
  const sent = Object.entries(fields).filter(([, value]) => value !== undefined && value !== null);
  const reply = await fetch(`${globalThis._gameCfg_.channelSettings?.baseUrl}${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: formBody(Object.fromEntries(sent)),
  });
  const text = await reply.text();
  if (!reply.ok) throw text;
  const answer = parsed(text);
  // The text may hold a token, which must not get into a log with the failure.
  if (typeof answer !== 'object' || !answer) throw new Error('The reply is no record');
  return answer as Answer;
}

/** Nothing for what is no JSON text. */
function parsed(text: unknown): unknown {
  try {
    return typeof text === 'string' ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/** The publisher's SDK for its English site, which holds the client in a frame and has logged the player in. */
export class KqSdkBrenu {
  private sdk_params: Fields = {};
  private pay_params: Fields = { timestamp: '', tokenid: '', uid: '', uname: '' };
  /** Purchases that have not heard how they ended. */
  private readonly waiting = new Set<(result: unknown) => void>();

  constructor(private readonly layer: { open(url: string): void; hide(): void }) {}

  init({ game_code, channel_code }: Fields): void {
    const ticket = ['gid', 'guid', 'userId', 'loginTime'].map((name) => [name, addressed(name)]);
    const extend = addressed('extend') ?? '';
    this.sdk_params = {
      game_code,
      channel_code,
      ...Object.fromEntries(ticket),
      extend,
      sign: addressed('sign'),
    };
  }

  async login(): Promise<Answer> {
    try {
      const answer = await post('/api/v2/brenu/login', this.sdk_params);
      if (answer.code === 0 && answer.data) this.pay_params = answer.data;
      Log.trace(answer.code === 0 ? 'Login success' : 'Login failed');
      return answer;
    } catch (failure) {
      Log.trace('Login failed');
      throw parsed(failure) ?? failure;
    }
  }

  /** Gives what the site says of the payment. */
  async purchase(order: Fields): Promise<unknown> {
    const answer = await post('/api/v2/brenu/pre_order', {
      ...pick(this.sdk_params, 'game_code', 'channel_code', 'guid'),
      ...pick(this.pay_params, 'timestamp', 'tokenid', 'uid', 'uname'),
      ...pick(order, 'server_id', 'server_name', 'role_id', 'role_name'),
      ...pick(order, 'game_no', 'order_money', 'product_id', 'product_desc', 'extra'),
    });
    if (answer.code !== 0) throw answer;
    this.layer.open(String(answer.data?.redirect_url));
    return new Promise((resolve) => this.waiting.add(resolve));
  }

  updateRole(report: Fields): Promise<Answer> {
    return post('/api/v2/common/updaterole', {
      ...pick(report, 'game_code', 'channel_code', 'uname', 'role_id', 'role_name', 'server_id', 'level', 'type'),
      ...pick(this.pay_params, 'timestamp', 'tokenid', 'uid'),
    });
  }

  fbPage(link: string): void {
    if (link) parent.location.href = link;
  }

  /** Any page may send messages. Those of the site tell of payments, and one of this page that the player has closed his. */
  received({ source, origin, data }: Pick<MessageEvent, 'source' | 'origin' | 'data'>): void {
    if (source === window && data === 'closeIframe') this.end(closedPayment);
    if (source !== parent || origin !== globalThis._gameCfg_.parentOrigin) return;
    if (data === 'brenu_close') this.layer.hide();
    const result = parsed(data);
    if (result !== undefined) this.end(result);
  }

  private end(result: unknown): void {
    for (const resolve of this.waiting) resolve(result);
    this.waiting.clear();
    this.layer.hide();
  }
}
