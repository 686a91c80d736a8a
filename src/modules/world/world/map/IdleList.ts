import type { Animation } from '#engine/animation/Animation.ts';
import { extend } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';

/** Parts of one kind that come and go in a group. What was given back last is the next to be used. */
export class IdleList<Piece extends Part> {
  private readonly idle: Piece[] = [];

  constructor(
    private readonly group: Group,
    private readonly make: () => Piece,
    /** What every new one is given. */
    private readonly look: Partial<Part & Pick<Animation, 'interval'>> = {},
  ) {}

  readonly pop = (): Piece => this.group.add(this.idle.pop() ?? extend(this.make(), this.look));

  readonly push = (piece: Piece): void => {
    piece.removeFromParent();
    piece.visible = true;
    this.idle.push(piece);
  };

  /** Frees the idle ones; those in use go with their group. */
  clear(): void {
    for (const piece of this.idle.splice(0)) piece.destroy();
  }
}
