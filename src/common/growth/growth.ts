import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ofLord } from '#framework/ofLord.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { SoundEffType } from '#framework/sound/SoundEffType.ts';

/** The film of dust and light round a building that has risen, in the city and in windows, and round the lord’s city as it lands on the map. */
export const raised = 'sg_jzsj_dh_2_001';

/** The light of each kind, the width of a picture that it fits as it is drawn, and the sound. */
const kinds = {
  /** One of many levels. */
  step: { film: 'level_up', animation: 'bf_1', size: 96, sound: SoundConst.grown },
  /** The same for a picture without a frame. */
  round: { film: 'level_up', animation: 'bf_3', size: 96, sound: SoundConst.grown },
  /** A promotion, a new star, a bond that awakens. */
  leap: { film: 'level_up', animation: 'bf_2', size: 96, sound: SoundConst.risen },
  /** As in the city. Its sound comes with the reply. */
  building: { film: raised, animation: 'bf', size: 280, sound: '' },
} as const;
type Kind = keyof typeof kinds;

/** Milliseconds in which quick taps share a light and a sound, so that neither flickers. */
const pause = 400;
const isRecent = (since = Number.NEGATIVE_INFINITY) => Math.abs(clock.now() - since) < pause;

/** The levels that each screen has shown, by what has them. */
const levels = new WeakMap<object, Map<string | number, number>>();
const lights = new WeakMap<Part, { readonly holder: Group; readonly at: number }>();
const grounds = new WeakMap<Group, Image>();

class Heard {
  @ofLord accessor at = Number.NEGATIVE_INFINITY;
}
const last = new Heard();

const answersOrder = (): boolean => !!App.MessageCenter.answered?.isOrder && App.ViewManager.isAwaited();

/**
 * To be called at each drawing of a thing that the player can raise. Tells whether his order has just brought it further than this
 * screen has shown it so far: then its picture takes a light.
 */
export function noteLevel(screen: object, thing: string | number, level: number): boolean {
  const known = levels.get(screen) ?? new Map<string | number, number>();
  levels.set(screen, known);
  const before = known.get(thing) ?? level;
  known.set(thing, level);
  return level > before && answersOrder();
}

/** Lights the picture of what has grown, with the sound that belongs to it. */
export function lightUp(picture: Part | undefined, kind: Kind = 'step'): void {
  const former = picture && lights.get(picture);
  if (!picture || isRecent(former?.at)) return;
  former?.holder.destroy();
  playGrowth(kind);
  const { film, animation, size } = kinds[kind];
  const { width, height } = picture;
  const isGroup = picture instanceof Group;
  const [x, y] = isGroup ? [0, 0] : [picture.x, picture.y];
  // A group of its own, because a group shows one effect of each name.
  const holder = assign(new Group(), { width: 0, height: 0, inLayout: false, touchEnabled: false });
  assign(holder, { x: x + width / 2, y: y + height / 2, scale: width / size });
  lights.set(picture, { holder, at: clock.now() });
  (isGroup ? picture : picture.parent)?.add(holder);
  App.SkeletonUtils?.addUIEffect(holder, film, 0, 0, 1, { animation, onComplete: () => holder.destroy() });
}

/** Lets the words of a part stand on gold for a moment. `depth`: the gold's place among its children, below the words. */
export function shine(part: Group | undefined, depth: number): void {
  if (!part) return;
  const gold = grounds.get(part) ?? part.add(assign(new Image('ui/panel-chosen'), whole), depth);
  grounds.set(part, gold);
  Tween.remove(gold);
  Tween.get(gold).set({ alpha: 1 }).wait(150).to({ alpha: 0 }, 700);
}

/** The sound alone, for what has a light of its own. */
export function playGrowth(kind: Kind = 'step'): void {
  const { sound } = kinds[kind];
  if (!sound || (kind !== 'leap' && isRecent(last.at))) return;
  // What a timer has asked for is news.
  if (App.MessageCenter.answered && !answersOrder()) return;
  last.at = clock.now();
  App.SoundManager?.playEffect(sound, SoundEffType.growth);
}
