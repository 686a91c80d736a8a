import { Log } from '#engine/Log.ts';
import { encryptedFields, formBody } from '#engine/net/form.ts';
import { fetchText } from '#engine/net/http.ts';
import { parseJson } from '#engine/net/parseJson.ts';

/** An answer of the account server: `s` is 0 for success. One that never came has a `state` instead. */
export interface Reply<Result = unknown> {
  readonly s?: number;
  readonly r?: Result;
  readonly state?: number;
  readonly msg?: string;
}

// biome-ignore lint/suspicious/noExplicitAny: each request knows the form of its own result
export type ReplyListener = (reply: Reply<any>, params?: unknown) => void;

const retries = 2;
/** Without it a server that is silent would leave the player with nothing to tap. */
const timeout = 15_000;

/** One request to the account server, which is tried again at its other address. */
export class HTTP1 {
  readonly domain: string;
  url = '';
  errorNum = 0;

  constructor(domain = globalThis._gameCfg_.accURL) {
    this.domain = domain;
  }

  /** The callback always hears how it ended. */
  post(url: string, body: string, callback?: ReplyListener, caller?: unknown, params?: unknown): this {
    this.url = /https?:\/\//.test(url) ? url : this.domain + url;
    void this.ask(body).then((reply) => {
      try {
        callback?.call(caller, reply, reply.state === undefined ? params : undefined);
      } catch (error) {
        Log.error('What followed a reply of the account server failed:', error);
      }
    });
    return this;
  }

  private async ask(body: string): Promise<Reply> {
    const { accURL, accURLBak } = globalThis._gameCfg_;
    let url = this.url;
    for (;;) {
      try {
        return readReply(await fetchText({ url, body, timeout }));
      } catch (error) {
        this.errorNum++;
        if (this.errorNum > retries) return { state: 500, msg: String(error) };
        url = this.url.replace(accURL, () => accURLBak || accURL);
        Log.warn('Http1 try again ', url);
      }
    }
  }

  /** The parameters as the one enciphered field that the account server reads. */
  encrypParams(parameters: Readonly<Record<string, unknown>>): string {
    return formBody(encryptedFields(parameters, globalThis._gameCfg_.encryptKey));
  }
}

/** Nothing of the text goes into the failure, because it may hold a token. */
function readReply(text: string): Reply {
  if (text === '') Log.warn('Http1 response null');
  try {
    const reply: unknown = parseJson(text);
    if (typeof reply === 'object' && reply) return reply;
  } catch {}
  return { state: 500, msg: 'The reply is no record' };
}
