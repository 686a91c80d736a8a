import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import type { Group } from '#engine/display/Group.ts';
import { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { typeName } from '#framework/kit/typeName.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { TimerHandler } from '#framework/time/TimerHandler.ts';

/** Whatever lives on the stage may move. */
const isShown = (owner: unknown): boolean => owner instanceof Part && owner.onStage;

/** The wait for a free draw begins anew with each reply, and rightly outlives the tavern's screen. */
const isOfModel = (owner: unknown): boolean => typeName(owner) === 'RecruitVo';

function timers(): Map<object, string> {
  const all: readonly TimerHandler[] = Reflect.get(App.TimerManager, '_handlers');
  const lost = all.filter(({ methodObj, $isDel }) => !$isDel && !isShown(methodObj) && !isOfModel(methodObj));
  return new Map(lost.map((timer) => [timer, `a timer: ${typeName(timer.methodObj)}.${timer.method.name}`]));
}

function tweens(): Map<object, string> {
  const lost = Tween.of().filter(({ target }) => !isShown(target));
  return new Map(lost.map((tween) => [tween, `a tween of a ${typeName(tween.target)}`]));
}

function parts(): Map<object, string> {
  const { GAME, UI_Main, UI_Popup, UI_Tips, UI_Tips_Top, GUIDE } = LayerManager;
  const groups = [stage, GAME, UI_Main, UI_Popup, UI_Tips, UI_Tips_Top, GUIDE];
  const nameOf = (part: Part, on: Group) => `${typeName(part)} on ${on.name || 'the stage'}`;
  return new Map(groups.flatMap((on) => on.children.map((part) => [part, nameOf(part, on)])));
}

/** Timers and tweens whose owner is not on the stage, and all that lies on the layers on which nothing stays, by name. */
export const loose = (): Map<object, string> => new Map([...timers(), ...tweens(), ...parts()]);

setFlagsFromString('--expose-gc');
/** Frees the memory that nobody holds. */
export const collectGarbage: () => void = runInNewContext('gc');
