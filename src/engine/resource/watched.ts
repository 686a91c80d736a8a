import { type Cancel, clock } from '../clock.ts';

/** Milliseconds. A large file on a slow line may take far longer, as long as bytes keep coming. */
const patience = 30_000;

/** Bytes. What is smaller comes at once or not at all; piece by piece it would wait for the main thread again and again. */
const small = 64_000;

export class Stalled extends Error {}

/** Fetches and reads a file. Rejects with `Stalled` when nothing of it has come for a while. */
export function watched<Content>(
  fetch: (signal: AbortSignal) => Promise<Response>,
  read: (response: Response) => Promise<Content>,
): Promise<Content> {
  const abort = new AbortController();
  let stop: Cancel = () => {};
  return new Promise<Content>((resolve, reject) => {
    const waitAnew = () => {
      stop();
      stop = clock.after(patience, () => {
        reject(new Stalled(`Nothing has come for ${patience} ms`));
        abort.abort();
      });
    };
    waitAnew();
    fetch(abort.signal)
      .then((response) => {
        waitAnew();
        return read(tellingOfBytes(response, waitAnew));
      })
      .then(resolve, reject);
  }).finally(() => stop());
}

function tellingOfBytes(response: Response, came: () => void): Response {
  const length = Number(response.headers.get('content-length') ?? Number.POSITIVE_INFINITY);
  if (!response.ok || !response.body || length < small) return response;
  const watch = new TransformStream<Uint8Array, Uint8Array>({
    transform(bytes, stream) {
      came();
      stream.enqueue(bytes);
    },
  });
  return new Response(response.body.pipeThrough(watch), response);
}
