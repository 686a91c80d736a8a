import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { clock } from '../clock.ts';
import { fetchBytes, fetchText } from './http.ts';
import { transport } from './transport.ts';

test('a text is posted as a form, and a failing status rejects', async () => {
  const server = createServer(async (request, reply) => {
    let body = '';
    for await (const part of request) body += part;
    reply.statusCode = request.url === '/broken' ? 500 : 200;
    reply.end(JSON.stringify([request.method, request.headers['content-type'], body]));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  try {
    expect(await fetchText({ url: `${base}/`, body: 'a=1' })).toBe(
      '["POST","application/x-www-form-urlencoded","a=1"]',
    );
    expect(await fetchText({ url: `${base}/` })).toBe('["GET",null,""]');
    await expect(fetchBytes({ url: `${base}/broken` })).rejects.toThrow('500');
  } finally {
    server.close();
  }
});

test('a request that nobody answers ends after its time', async () => {
  const giveBack = clock.takeOver();
  const { http } = transport;
  let signal: AbortSignal | undefined;
  transport.http = (_, abort) => {
    signal = abort;
    return new Promise(() => {});
  };
  try {
    const reply = expect(fetchBytes({ url: '/', timeout: 500 })).rejects.toThrow('500 ms');
    clock.advance(499);
    expect(signal?.aborted).toBe(false);
    clock.advance(1);
    await reply;
    expect(signal?.aborted).toBe(true);
  } finally {
    transport.http = http;
    giveBack();
  }
});
