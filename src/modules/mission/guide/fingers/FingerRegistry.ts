import { isSeen } from '#common/game/places.ts';
import type { Part } from '#engine/display/Part.ts';

/** What the shield of a forced step calls in the place of a touch. */
export type TapCallback = () => unknown;

/** The controls at which fingers can point, by finger id and in the order of their registration. */
export class FingerRegistry {
  private readonly byId = new Map<number, Map<Part, TapCallback | undefined>>();

  /** The ids that have a control. */
  get ids(): number[] {
    return [...this.byId.keys()];
  }

  has(control: Part, id: number | undefined): boolean {
    return this.byId.get(id ?? 0)?.has(control) ?? false;
  }

  /** False if it was there already: then it keeps its callback. */
  add(control: Part, id: number, tapped?: TapCallback): boolean {
    if (this.has(control, id)) return false;
    this.byId.set(id, (this.byId.get(id) ?? new Map()).set(control, tapped));
    return true;
  }

  /** False if it was not there. */
  remove(control: Part, id: number): boolean {
    const controls = this.byId.get(id);
    if (!controls?.delete(control)) return false;
    if (controls.size === 0) this.byId.delete(id);
    return true;
  }

  /** The latest, but one that can be seen before one that can't: lists keep their spare rows hidden on the stage. */
  controlOf(id: number | undefined): Part | undefined {
    const controls = [...(this.byId.get(id ?? 0)?.keys() ?? [])];
    return controls.findLast(isSeen) ?? controls.at(-1);
  }

  callbackOf(control: Part, id: number): TapCallback | undefined {
    return this.byId.get(id)?.get(control);
  }

  clear(): void {
    this.byId.clear();
  }
}
