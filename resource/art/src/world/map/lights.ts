// What burns by night on the world map. Each picture is laid over an object, round the same point, and added to its colours.
import { dot, glow, oval, type Picture, path, svg } from '../../core.ts';
import { iso } from '../iso.ts';
import { canvases, type Side } from './plot.ts';

const [white, amber, red] = ['#ffe7a0', '#ffa63c', '#ff7a1c'];
/** Light on the ground and the walls round a lamp. */
const shine = ([x, y]: readonly [number, number], size: number, strength = 0.5) =>
  oval(x, y, size, size * 0.66, glow([amber, 0, strength], [red, 0.35, strength * 0.5], [red, 0.83, 0]));
const lamp = (x: number, y: number) => dot(x, y, 7, glow([white, 0, 1], [amber, 0.4, 0.7], [red, 0.83, 0]));

/** A gate with a lantern on either side. `way`: -1 for that in the left wall, 1 for the right one; `reach` and `height` of the town. */
function gate(way: 1 | -1, reach: number, height: number): string {
  const spot = (along: number, z = 0) => (way < 0 ? iso(along, reach + 0.6, z) : iso(reach + 0.6, along, z));
  return shine(spot(0), 46, 0.62) + lamp(...spot(-2.1, height - 0.6)) + lamp(...spot(2.1, height - 0.6));
}
const gates = (reach: number, height: number) => gate(-1, reach, height) + gate(1, reach, height);
/** Before the doors and windows of the great hall. */
const hall = (x: number, y: number, size: number) => shine([x, y], size, 0.6) + shine([x, y], size * 0.5, 0.5);
const campfire = (x: number, y: number, size: number) =>
  shine([x, y], size, 0.66) +
  path(`M${x - 8} ${y - 3}q-2 -9 5 -14q0 5 3 5q-1 -9 5 -14q-1 9 4 14q2 6 -2 10q-7 2 -15 -1Z`, amber) +
  path(`M${x - 4} ${y - 2}q-1 -6 4 -9q1 4 4 3q2 4 -1 7q-3 1 -7 -1Z`, white);

const lights: Record<string, readonly [Side, string]> = {
  band: [1, campfire(62, 15, 58)],
  camp: [2, campfire(40, 30, 130)],
  hamlet: [2, gate(-1, 9.4, 2.1) + hall(-20, 0, 60)],
  town: [2, gates(10.6, 2.2) + hall(-8, 4, 70)],
  seat: [2, gates(10.7, 3) + hall(-8, 4, 70)],
  decor: [2, gates(9.6, 2.8) + hall(-8, 4, 70)],
  great: [3, gates(17, 3.3) + hall(-10, 10, 110)],
};

export const lightPictures = Object.entries(lights).map(([name, [side, body]]): Picture => {
  const [left, top, width, height] = canvases[side];
  const draw = () => svg(width, height, `<g transform="translate(${-left} ${-top})">${body}</g>`);
  return { name: `map/light-${name}`, draw, anchor: [-left, -top] };
});
