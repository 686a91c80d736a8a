import { type Cancel, clock } from '../clock.ts';

/** Milliseconds. A large file on a slow line may take far longer, as long as bytes keep coming. */
const patience = 30_000;

/**
 * Bytes. A smaller file is read in one go: piece by piece it would wait for the main thread again and again. So nobody sees it
 * come, and it has the time that it takes at `slowest` bytes a second: ten files may share a slow line.
 */
const small = 64_000;
const slowest = 500;

export class Stalled extends Error {}

/** Fetches and reads a file. Rejects with `Stalled` when nothing of it has come for a while. */
export function watched<Content>(
  fetch: (signal: AbortSignal) => Promise<Response>,
  read: (response: Response) => Promise<Content>,
): Promise<Content> {
  const abort = new AbortController();
  let stop: Cancel = () => {};
  return new Promise<Content>((resolve, reject) => {
    const waitAnew = (unseen = 0) => {
      const time = patience + (unseen / slowest) * 1000;
      stop();
      stop = clock.after(time, () => {
        reject(new Stalled(`Nothing has come for ${time} ms`));
        abort.abort();
      });
    };
    waitAnew();
    fetch(abort.signal)
      .then((response) => {
        const length = Number(response.headers.get('content-length') ?? Number.POSITIVE_INFINITY);
        const isSmall = length < small;
        waitAnew(isSmall ? length : 0);
        return read(isSmall ? response : tellingOfBytes(response, waitAnew));
      })
      .then(resolve, reject);
  }).finally(() => stop());
}

function tellingOfBytes(response: Response, came: () => void): Response {
  if (!response.ok || !response.body) return response;
  const watch = new TransformStream<Uint8Array, Uint8Array>({
    transform(bytes, stream) {
      came();
      stream.enqueue(bytes);
    },
  });
  return new Response(response.body.pipeThrough(watch), response);
}
