import { expect, it } from 'vitest';
import { assign } from '../assign.ts';
import { Button } from '../controls/Button.ts';
import { Group } from '../display/Group.ts';
import { Stage } from '../display/Stage.ts';
import { isClickable } from './pointer.ts';

it('a mouse points at what a click reaches, but not at a ground that takes clicks', () => {
  const stage = new Stage();
  const ground = stage.add(assign(new Group(), { width: '100%', height: '100%', touchEnabled: true } as const));
  const place = (top: number) => ({ left: 0, top, width: 200, height: 80 });
  const closed = ground.add(assign(new Button(), place(100), { enabled: false }));
  ground.add(assign(new Button(), place(200)));
  const sign = ground.add(assign(new Group(), place(300), { touchEnabled: true }));
  for (const part of [ground, closed, sign]) part.on('tap', () => undefined);
  const points = [50, 140, 240, 340].map((y) => isClickable(stage.touches.partAt(50, y), stage.width * stage.height));
  expect(points).toEqual([false, false, true, true]);
});
