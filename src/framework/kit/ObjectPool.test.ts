import { expect, test } from 'vitest';
import { registerClass } from '../../engine/classes.ts';
import { ObjectPool } from './ObjectPool.ts';

class FlyText {
  constructor(readonly text = '') {}
}

test('objects come back from their pool, never to two owners', () => {
  expect(() => ObjectPool.pop(FlyText)).toThrow('FlyText');
  expect(() => ObjectPool.pop('FlyText')).toThrow('FlyText');
  registerClass('FlyText', FlyText);
  const made = ObjectPool.pop(FlyText, 'a');
  expect(made).toMatchObject({ text: 'a', ObjectPoolKey: 'FlyText' });
  expect([ObjectPool.push(made), ObjectPool.push(made), ObjectPool.push(new FlyText())]).toEqual([true, false, false]);
  expect(ObjectPool.pop('FlyText', 'b')).toBe(made);
  expect(ObjectPool.pop('FlyText', 'b').text).toBe('b');
  for (const empty of [() => ObjectPool.clearClass(FlyText), ObjectPool.clear]) {
    expect(ObjectPool.push(ObjectPool.pop('FlyText', 'c'))).toBe(true);
    empty();
    expect(ObjectPool.pop('FlyText', 'd').text).toBe('d');
  }
});
