/*
 * Moves, scales and fades parts along keyframes, driven by whoever calls `update` with the elapsed
 * milliseconds. `createAct` notes where the part stands and returns an id; `update` takes a
 * movement past one keyframe at most, and runs its callback once it has reached the last.
 * `deleteAct` and `dispose` end movements early, without the callback.
 */
import type { Part } from '#engine/display/Part.ts';
import type { Keyframe } from '../field/keyframes.ts';

interface Movement {
  readonly obj: Part;
  readonly actions: readonly Keyframe[];
  readonly originX: number;
  readonly originY: number;
  readonly actCallBack: (() => void) | undefined;
  /** Since the first keyframe, in ms. */
  passTime: number;
  /** The keyframe that was passed last. */
  actionIndex: number;
}

/**
 * Undefined unless both keyframes give the value; `move` then leaves that property as it is.
 */
const between = (from: number | undefined, to: number | undefined, share: number): number | undefined =>
  from === undefined || to === undefined ? undefined : from + share * (to - from);

/** Plays lists of keyframes in battle time: other than tweens they follow the playback rate and the pauses. */
export class FightAction {
  private readonly movements = new Map<number, Movement>();
  private lastId = 0;

  createAct(obj: Part, actions: readonly Keyframe[], actCallBack?: () => void): number {
    const { x: originX, y: originY } = obj;
    this.movements.set(++this.lastId, { obj, actions, originX, originY, actCallBack, passTime: 0, actionIndex: 0 });
    return this.lastId;
  }

  deleteAct(id: number): void {
    this.movements.delete(id);
  }

  update(elapsed: number): void {
    for (const [id, movement] of this.movements) {
      movement.passTime += elapsed;
      if (movement.actionIndex < movement.actions.length - 1) this.move(movement);
      if (movement.actionIndex < movement.actions.length - 1) continue;
      // Deleted first, so the movement is gone when its callback runs. A list of fewer than two
      // keyframes ends at its first update.
      this.deleteAct(id);
      movement.actCallBack?.();
    }
  }

  /** Time beyond a keyframe is dropped, so that each keyframe is seen. */
  private move(movement: Movement): void {
    const { obj, actions, actionIndex, passTime } = movement;
    const [from, to] = [actions[actionIndex], actions[actionIndex + 1]];
    if (!from || !to) return;
    const [start, end] = [Math.round(from.time * 1000), Math.round(to.time * 1000)];
    if (passTime < start) return;
    // With keyframes at 0.2 s and 0.5 s, 275 ms give 75 / 300 = 0.25. Two keyframes at the same
    // time give 1, without a division by zero.
    const share = passTime >= end ? 1 : (passTime - start) / (end - start);
    const [addX, addY] = [between(from.addX, to.addX, share), between(from.addY, to.addY, share)];
    obj.alpha = between(from.alpha, to.alpha, share) ?? obj.alpha;
    obj.scale = between(from.scale, to.scale, share) ?? obj.scale;
    // Counted from the starting point, so a shift made between updates does not add up.
    if (addX !== undefined) obj.x = movement.originX + addX;
    if (addY !== undefined) obj.y = movement.originY + addY;
    if (passTime < end) return;
    movement.actionIndex++;
    movement.passTime = end;
  }

  dispose(): void {
    this.movements.clear();
  }
}
