import { expect, test, vi } from 'vitest';
import { clock } from '../clock.ts';
import { silentLength, silentSound } from './silent.ts';

test('a silent sound ends like one that is heard: not when it loops, was stopped or freed', () => {
  const giveBack = clock.takeOver();
  const sound = silentSound();
  const ended = vi.fn();
  const play = (name: string, loop = false) => sound.play({ loop, onEnd: () => ended(name) });
  play('once');
  play('music', true);
  play('stopped').stop();
  clock.advance(silentLength);
  play('freed');
  sound.close();
  clock.advance(silentLength);
  expect(ended.mock.calls).toEqual([['once']]);
  giveBack();
});
