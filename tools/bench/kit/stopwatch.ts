import type { Page } from 'playwright-core';

/** Runs a script in the page, and tells how many milliseconds its main thread has worked until that was done. */
type Stopwatch = (script: string) => Promise<number>;

/** The time in which the thread had to wait for a busy machine does not count, nor does the asking itself. */
export async function stopwatchOf(page: Page): Promise<Stopwatch> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async (): Promise<number> => {
    const { metrics } = await session.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? 0) * 1000;
  };
  const costOf: Stopwatch = async (script) => {
    const before = await worked();
    await page.evaluate(script);
    return (await worked()) - before;
  };
  const asking: number[] = [];
  for (let times = 0; times < 20; times++) asking.push(await costOf('0'));
  return async (script) => (await costOf(script)) - Math.min(...asking);
}
