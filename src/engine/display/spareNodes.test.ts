import { expect, it } from 'vitest';
import { Fill } from './Fill.ts';
import { Group } from './Group.ts';
import { Image } from './Image.ts';
import { isMarked } from './marks.ts';
import type { Part } from './Part.ts';

const looksOf = ({ node, ...part }: Part) => ({
  place: [node.x, node.y, node.scale.x, node.scale.y, node.pivot.x, node.pivot.y, node.angle],
  look: [node.alpha, node.tint, node.visible, node.renderable, isMarked(node, 'grey'), isMarked(node, 'glow')],
  bounds: { ...node.getLocalBounds().rectangle },
  part: Object.keys(part),
});

it.each([Group, Image, Fill])('a %s looks like a new one though its node was used before', (Type) => {
  const plain = looksOf(new Type());
  const [holder, used] = [new Group(), new Type() as Part];
  const { node } = holder.add(used);
  Object.assign(used, {
    x: 5,
    y: 6,
    scaleX: 2,
    scaleY: 3,
    rotation: 40,
    anchorX: 7,
    anchorY: 8,
    width: 50,
    height: 60,
  });
  Object.assign(used, { alpha: 0.5, tint: 0xff, visible: false, covered: true, glowing: true });
  holder.grey = true;
  holder.settle();
  used.destroy();
  const next = new Type();
  expect([next.node === node, used.node.destroyed]).toEqual([true, true]);
  expect(looksOf(next)).toEqual(plain);
});
