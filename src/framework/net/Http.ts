import { Log } from '#engine/Log.ts';
import { formBody } from '#engine/net/form.ts';
import { fetchText } from '#engine/net/http.ts';
import { parseJson } from '#engine/net/parseJson.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import { DataCache } from '../kit/DataCache.ts';
import { MessageCenter } from '../kit/MessageCenter.ts';
import type { ServerRequest } from '../kit/ServerRequest.ts';

export type URLVariables = Readonly<Record<string, string>>;

/** A request without any answer would hold up all later ones, payments among them. */
export const timeout = 60_000;

/** The reply's `s` when none came that can be read: nobody knows what has become of the request. */
export const unanswered = 10;

/**
 * Requests to the account server, one at a time in the order in which they were sent. Every one gets a reply, dispatched
 * under its path: the server's record, whose `s` is 0 for success, or {`s`: `unanswered`}.
 */
export class Http extends BaseClass {
  readonly Data = new DataCache();
  private _serverUrl = '';
  private readonly _cache: [path: string, variables: URLVariables][] = [];
  private _isRequesting = false;

  initServer(url: string): void {
    this._serverUrl = url;
  }

  /** A path that holds "http://" or "https://" is the whole URL. */
  send(path: string, variables: URLVariables): ServerRequest {
    const request = MessageCenter.getInstance().expectReply(path, this);
    this._cache.push([path, variables]);
    void this.post();
    return request;
  }

  private async post(): Promise<void> {
    if (this._isRequesting) return;
    this._isRequesting = true;
    for (let next = this._cache.shift(); next; next = this._cache.shift()) {
      const [path, variables] = next;
      const url = /https?:\/\//.test(path) ? path : this._serverUrl + path;
      const reply = await this.ask(url, variables).then(readReply, (error) => Log.error(`${path} IO_ERROR`, error));
      if (reply) this.Data.pUpdate.update(path, reply);
      MessageCenter.getInstance().dispatch(path, reply ?? { s: unanswered });
    }
    this._isRequesting = false;
  }

  /** The text of the reply. */
  protected ask(url: string, variables: URLVariables): Promise<string> {
    return fetchText({ url, body: formBody(variables), timeout });
  }
}

function readReply(text: string): object | undefined {
  if (text === '') {
    Log.trace('Http错误,返回数据为空');
    return undefined;
  }
  try {
    const reply: unknown = parseJson(text);
    if (typeof reply === 'object' && reply) return reply;
  } catch {}
  Log.warn('The account server gave a reply that is no record');
  return undefined;
}
