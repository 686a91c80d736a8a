import { afterEach, beforeEach, expect, test } from 'vitest';
import { lend } from '#tests/support/lend.ts';
import { clock } from '../clock.ts';
import { Passes } from './Passes.ts';

/** The elements by number, each time one begins. */
let begun: number[];
let refused: number | undefined;
let giveBack: () => void;

beforeEach(() => {
  giveBack = clock.takeOver();
  begun = [];
  refused = undefined;
  let made = 0;
  class Audio {
    duration = 63;
    private readonly number = made++;
    private from = 0;
    get currentTime() {
      return (clock.now() - this.from) / 1000;
    }
    set currentTime(_time: number) {
      this.from = clock.now();
    }
    async play() {
      if (this.number === refused) throw new Error('Only a touch may start it');
      begun.push(this.number);
    }
    removeAttribute() {}
    load() {}
  }
  lend(globalThis, { Audio: Audio as never });
});

afterEach(() => giveBack());

async function hear(seconds: number): Promise<number[]> {
  for (let second = 0; second < seconds; second++) {
    clock.advance(1000);
    await new Promise(setImmediate);
  }
  return begun.splice(0);
}

test('the next pass begins while the last one rings out, until the end', async () => {
  const passes = new Passes('', 3, () => undefined);
  await passes.begin();
  expect(await hear(59)).toEqual([0]);
  expect(await hear(2)).toEqual([1]);
  expect(await hear(61)).toEqual([0]);
  passes.end();
  expect(await hear(100)).toEqual([]);
});

test('where only the first element may play, it begins again itself', async () => {
  refused = 1;
  const passes = new Passes('', 3, () => undefined);
  await passes.begin();
  expect(await hear(125)).toEqual([0, 0, 0]);
  passes.end();
});
