import { clock } from '../clock.ts';
import type { HttpRequest } from './HttpRequest.ts';
import { transport } from './transport.ts';
import { utf8 } from './utf8.ts';

export async function fetchBytes(request: HttpRequest): Promise<Uint8Array> {
  const { timeout } = request;
  const abort = new AbortController();
  const reply = transport.http(request, abort.signal);
  if (timeout === undefined) return reply;
  let cancel = () => {};
  const late = new Promise<never>((_, reject) => {
    cancel = clock.after(timeout, () => {
      reject(new Error(`no reply within ${timeout} ms`));
      abort.abort();
    });
  });
  return Promise.race([reply, late]).finally(cancel);
}

export const fetchText = async (request: HttpRequest): Promise<string> => utf8.decode(await fetchBytes(request));
