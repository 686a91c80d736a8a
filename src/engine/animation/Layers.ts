import type { Container } from '../pixi.ts';
import { Collage } from './Collage.ts';
import type { Sequence } from './Film.ts';
import type { Pose, Track } from './Track.ts';

/** A point of an animation in which the client hangs parts. */
interface Slot {
  readonly track: Track;
  readonly node: Container;
}

/** One pose for all layers: it is written and read at once. */
const pose: Pose = { x: 0, y: 0, scaleX: 1, scaleY: 1, turn: 0, alpha: 1 };

/** Hiding a node by `visible` would have the whole scene put together anew. */
export function conceal(node: Container): void {
  node.alpha = 0;
  node.scale.set(0);
}

/** The nodes in which an animation is seen: its pictures, and its slots between them. The lowest pictures lie in the root itself. */
export class Layers {
  private readonly root: Collage;
  private readonly slot: (name: string) => Container;
  private readonly collages: Collage[];
  private slots: readonly Slot[] = [];
  private sequence: Sequence | undefined;
  /** What was drawn last is right from the one time up to the other. */
  private drawnAt = 0;
  private restsUntil = 0;

  constructor(root: Collage, slot: (name: string) => Container) {
    this.root = root;
    this.slot = slot;
    this.collages = [root];
  }

  show(sequence: Sequence | undefined): void {
    if (sequence === this.sequence) return;
    this.sequence = sequence;
    this.restsUntil = 0;
    for (const { node } of this.slots) conceal(node);
    this.slots = [];
    if (sequence) this.layOut(sequence);
    else for (const collage of this.collages) collage.clear();
  }

  /** Pictures between two slots lie in one collage. */
  private layOut({ tracks }: Sequence): void {
    const nodes: Container[] = [];
    const slots: Slot[] = [];
    const runs: Track[][] = [[]];
    for (const track of tracks) {
      if (track.slot === undefined) runs.at(-1)?.push(track);
      else {
        slots.push({ track, node: this.slot(track.slot) });
        runs.push([]);
      }
    }
    while (this.collages.length < runs.length) this.collages.push(new Collage());
    this.collages.forEach((collage, at) => {
      collage.show(runs[at] ?? []);
      if (collage !== this.root) nodes.push(collage);
      const slot = slots[at];
      if (slot) nodes.push(slot.node);
    });
    this.slots = slots;
    nodes.forEach((node, at) => {
      if (this.root.children[at] !== node) this.root.addChildAt(node, at);
    });
  }

  /** Whether it looks different from what was drawn last. Soldiers change a few times in a second, and there are many. */
  hasChanged(time: number): boolean {
    return time < this.drawnAt || time >= this.restsUntil;
  }

  /** How long the film stays as it was drawn last. */
  rest(time: number): number {
    return this.hasChanged(time) ? 0 : this.restsUntil - time;
  }

  draw(time: number): void {
    this.drawnAt = time;
    this.restsUntil = Number.POSITIVE_INFINITY;
    for (const collage of this.collages) this.restsUntil = Math.min(this.restsUntil, collage.read(time));
    for (const { track, node } of this.slots) {
      this.restsUntil = Math.min(this.restsUntil, track.restsUntil(time));
      if (!track.read(time, pose)) {
        conceal(node);
        continue;
      }
      node.position.set(pose.x, pose.y);
      node.scale.set(pose.scaleX, pose.scaleY);
      node.rotation = pose.turn;
      node.alpha = pose.alpha;
    }
  }

  /** Whether a picture is seen at this point. */
  hit(x: number, y: number): boolean {
    return this.collages.some(({ pieces }) => pieces.some((piece) => piece.covers(x, y)));
  }
}
