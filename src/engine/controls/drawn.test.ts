/*
 * Checks two controls by what they draw. The first test asks the node of a filled sector whether
 * it contains given points. The second feeds a label from a replaced fetch and a small config in
 * the shared `resources`, then reads its size, its children and the textures cut for them.
 */
import { describe, expect, it } from 'vitest';
import { stage } from '../display/Stage.ts';
import { resources } from '../resource/ResourceManager.ts';
import { BitmapLabel } from './BitmapLabel.ts';
import { Shape } from './Shape.ts';

describe('a sector', () => {
  const draw = (from: number, to: number) => new Shape().sector(50, 50, 40, from, to).fill('#000000');
  const covers = (shape: Shape, x: number, y: number) => shape.node.containsPoint({ x, y } as never);

  // Angles are degrees that grow clockwise on screen: 270 points up, 360 right. The four points
  // stand about 14 from the centre, well inside the radius of 40, one in each quarter, clockwise
  // from the upper right.
  it.each([
    ['a quarter from above to the right', 270, 360, [true, false, false, false]],
    ['what is left of a turn', 360, 630, [false, true, true, true]],
    ['a whole turn', 270, 630, [true, true, true, true]],
    ['nothing', 270, 270, [false, false, false, false]],
  ])('covers %s', (_, from, to, quarters) => {
    const shape = draw(from, to);
    const points = [
      [60, 40],
      [60, 60],
      [40, 60],
      [40, 40],
    ] as const;
    expect(points.map(([x, y]) => covers(shape, x, y))).toEqual(quarters);
  });
});

it('sets numbers from a font of pictures as soon as it is loaded', async () => {
  const font = [
    'common lineHeight=40 base=30 scaleW=60 scaleH=41 pages=1 packed=0',
    'char id=49 x=1 y=0 width=24 height=40 xoffset=-4 yoffset=0 xadvance=16 page=0 chnl=15',
    'char id=50 x=26 y=0 width=24 height=40 xoffset=-4 yoffset=0 xadvance=16 page=0 chnl=15',
  ].join('\n');
  resources.loader.fetch = async (url) => new Response(url === 'font' ? font : '');
  resources.addConfig({
    groups: {},
    files: { hit_fnt: { kind: 'text', url: 'font' }, sheet: { kind: 'image', url: 'sheet', scale: 2 } },
    // The build has cut off the clear edges: of the first cell only its right half is left.
    pictures: { hit_png: { file: 'sheet', at: [200, 100, 76, 80], trim: [26, 0, 120, 82] } },
  });
  const label = stage.add(Object.assign(new BitmapLabel(212, 'hit_fnt'), { left: 0, top: 0 }));
  expect(label.width).toBe(0);
  await resources.idle();
  await new Promise((done) => setTimeout(done));
  // Three characters advance by 16 each, which gives 48, although each cell is 24 wide.
  expect([label.width, label.height]).toEqual([48, 40]);
  const one = label.node.children[1] as (typeof label.node.children)[0] & { texture: { frame: object; trim: object } };
  // At scale 2 the picture starts at 100, 50 and lacks its first 13 columns. The cell of "1" spans
  // 1 to 25, so 13 to 25 is left: 12 wide, set in by 12.
  expect(one.texture.frame).toMatchObject({ x: 100, y: 50, width: 12, height: 40 });
  expect(one.texture.trim).toMatchObject({ x: 12, y: 0 });
  label.text = 1;
  expect([label.width, label.node.children.length]).toEqual([16, 1]);
  label.destroy();
});
