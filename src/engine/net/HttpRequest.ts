export interface HttpRequest {
  readonly url: string;
  /** With a body, even an empty one, the request is a POST, else a GET. A text is sent as a form. */
  readonly body?: string | Uint8Array<ArrayBuffer>;
  /** Milliseconds after which the request counts as failed; without it, whoever answers may take his time. */
  readonly timeout?: number;
}

export async function browserRequest({ url, body }: HttpRequest, signal: AbortSignal): Promise<Uint8Array> {
  const type = typeof body === 'string' ? 'application/x-www-form-urlencoded' : 'application/octet-stream';
  const post = body === undefined ? undefined : { method: 'POST', body, headers: { 'Content-Type': type } };
  const reply = await fetch(url, { ...post, signal });
  if (!reply.ok) throw new Error(`status ${reply.status}`);
  return new Uint8Array(await reply.arrayBuffer());
}
