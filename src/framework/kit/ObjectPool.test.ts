import { expect, test } from 'vitest';
import { registerClass } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import { ObjectPool } from './ObjectPool.ts';

class FlyText {
  isFreed = false;
  constructor(readonly text = '') {}
  destroy(): void {
    this.isFreed = true;
  }
}

test('objects come back from their pool, never to two owners, and are freed with it', () => {
  expect(() => ObjectPool.pop(FlyText)).toThrow('FlyText');
  expect(() => ObjectPool.pop('FlyText')).toThrow('FlyText');
  registerClass('FlyText', FlyText);
  const made = ObjectPool.pop(FlyText, 'a');
  expect(made).toMatchObject({ text: 'a', ObjectPoolKey: 'FlyText' });
  expect([ObjectPool.push(made), ObjectPool.push(made), ObjectPool.push(new FlyText())]).toEqual([true, false, false]);
  expect(ObjectPool.pop('FlyText', 'b')).toBe(made);
  expect(ObjectPool.pop('FlyText', 'b').text).toBe('b');
  const giveBack = clock.takeOver();
  for (const empty of [() => ObjectPool.clearClass(FlyText), ObjectPool.clear]) {
    const dropped: FlyText = ObjectPool.pop('FlyText', 'c');
    expect(ObjectPool.push(dropped)).toBe(true);
    empty();
    expect([dropped.isFreed, ObjectPool.pop('FlyText', 'd').text]).toEqual([false, 'd']);
    clock.advance(0);
    expect(dropped.isFreed).toBe(true);
  }
  giveBack();
});
