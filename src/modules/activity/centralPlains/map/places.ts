import type { Point } from '#framework/kit/MathUtils.ts';
import { CentralPlainsCamp, CentralPlainsPoint } from '../CentralPlainsConst.ts';

const { up, mid, down, home } = CentralPlainsPoint;

/** On the picture of the map: the three points, and the bases by `home` and their camp. */
export const places: Readonly<Record<number, Point>> = {
  [up]: { x: 320, y: 385 },
  [mid]: { x: 320, y: 645 },
  [down]: { x: 320, y: 905 },
  [home + CentralPlainsCamp.red]: { x: 84, y: 645 },
  [home + CentralPlainsCamp.blue]: { x: 556, y: 645 },
};
