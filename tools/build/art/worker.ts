// Makes the sheets that its parent process orders, one after the other.
import sharp from 'sharp';
import { makeSheet } from './sheet.ts';
import type { Order } from './workers.ts';

// One worker for each core is faster than many threads on one picture.
sharp.concurrency(1);
sharp.cache(false);

process.on('message', async ({ folder, key, sheet }: Order) => {
  try {
    process.send?.({ made: await makeSheet(folder, key, sheet) });
  } catch (error) {
    process.send?.({ error: error instanceof Error ? error.message : String(error) });
  }
});
