/** Where things stand and march on the first chapter's map, in the units of its `scaleGp`. */
import type { Point } from '#framework/kit/MathUtils.ts';
import file from '#resource/art/campaign.json' with { type: 'json' };

export const { prologue, opening } = file;

interface March {
  readonly start: Point;
  readonly end: Point;
}

type OfPosts<Value> = readonly [Value, Value, Value];
/** Which of the three posts, in the order in which they fall. */
export type PostIndex = 0 | 1 | 2;

export const posts = prologue.posts as unknown as OfPosts<(typeof prologue.posts)[number]>;
const [P1, P2, P3] = posts;
const beside = (post: Point, across: number, down: number): Point => ({ x: post.x + across, y: post.y + down });

/** The marches to the first two posts. */
export const marches: readonly [March, March] = [
  { start: prologue.start, end: beside(P1, 30, P1.height - 30) },
  { start: beside(P1, 0, 30), end: beside(P2, P2.width - 50, P2.height - 50) },
];

/** The beaten enemy leaves the map. */
export const retreat: March = {
  start: beside(P3, (2 * P3.width) / 3 - 40, (2 * P3.height) / 3 - 80),
  end: { x: 866, y: -48 },
};

/** Where the blow falls at each post. */
export const fightPoints: OfPosts<Point> = [
  beside(P1, P1.width / 2, P1.height / 2),
  beside(P2, P2.width / 2, P2.height / 2),
  beside(P3, P3.width / 2, P3.height),
];

/** Where the crossed swords stand within each post. */
export const markerPlaces: OfPosts<Point> = [
  { x: 104, y: 0 },
  { x: 132, y: 0 },
  { x: 254, y: 36 },
];

const ally = (head: string, [startX, startY, endX, endY]: readonly [number, number, number, number]) => ({
  head,
  start: beside(P3, startX, startY),
  end: beside(P3, endX, endY),
});

/** The eight who come to the last post, and where they wait. The third is the player. */
export const moveInpos = [
  ally('v1_img_tx_sunshangxiang_png', [336, 505, 270, 418]),
  ally('v1_img_tx_liubei_png', [143, 482, 144, 375]),
  ally('v1_img_tx_xzhugong_png', [-50, 481, 24, 384]),
  ally('v1_img_tx_caiwenji_png', [-208, 392, -101, 325]),
  ally('v1_img_tx_caocao_png', [-257, 191, -94, 189]),
  ally('v1_img_tx_zhugeliang_png', [-228, -35, -109, 38]),
  ally('v1_img_tx_sunce_png', [-48, -49, 39, 40]),
  ally('v1_img_tx_guanping_png', [131, -182, 134, -43]),
] as const;
export const ownArmy = 2;

/** The point at which all armies charge. */
export const gatheringPoint = beside(P3, 146, 187);
