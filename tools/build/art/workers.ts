import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { progress } from '../progress.ts';
import type { MadeSheet, Sheet } from './sheet.ts';

export interface Order {
  folder: string;
  key: string;
  sheet: Sheet;
}
type Answer = { made: MadeSheet } | { error: string };

function start(): ChildProcess {
  return fork(new URL('worker.ts', import.meta.url), {
    // So it starts in the same way, whatever started this process.
    execArgv: ['--import', import.meta.resolve('tsx')],
    env: { ...process.env, UV_THREADPOOL_SIZE: '2' },
    serialization: 'advanced',
  });
}

function ask(worker: ChildProcess, order: Order): Promise<MadeSheet> {
  return new Promise((resolve, reject) => {
    const ended = () => reject(new Error('A worker of the art build has ended'));
    worker.once('exit', ended);
    worker.once('message', (answer: Answer) => {
      worker.off('exit', ended);
      if ('error' in answer) reject(new Error(answer.error));
      else resolve(answer.made);
    });
    worker.send(order);
  });
}

/** What is slow to draw has much text, so that comes first: at the end all cores are busy for equally long. */
const effort = ({ sheet }: Order) =>
  sheet.drawings.reduce((sum, { source }) => sum + (typeof source === 'string' ? source.length : 0), 0);

/** Makes sheets on all cores. The results are by key. */
export async function makeSheets(orders: readonly Order[]): Promise<Map<string, MadeSheet>> {
  const results = new Map<string, MadeSheet>();
  const queue = [...orders].sort((a, b) => effort(b) - effort(a)).values();
  const workers = Array.from({ length: Math.min(orders.length, availableParallelism()) }, start);
  const done = progress('Drawing pictures', orders.length);
  try {
    await Promise.all(
      workers.map(async (worker) => {
        for (const order of queue) {
          results.set(order.key, await ask(worker, order));
          done();
        }
      }),
    );
  } finally {
    for (const worker of workers) worker.kill();
  }
  return results;
}
