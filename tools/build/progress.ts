/** Milliseconds between two lines. Work that is done sooner says nothing. */
const pause = 3000;

/** Tells how far long work has come. The returned function is called when one of its `total` pieces is done. */
export function progress(work: string, total: number): () => void {
  let done = 0;
  const timer = setInterval(() => console.log(`${work}: ${done} of ${total} …`), pause).unref();
  if (total === 0) clearInterval(timer);
  return () => {
    if (++done === total) clearInterval(timer);
  };
}
