import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { positions } from '../data/lineUps.ts';
import { EmbattleHeroPos } from './EmbattleHeroPos.ts';
import type { Places } from './places.ts';
import { feet, pointAt } from './places.ts';
import type { Unit } from './Stand.ts';
import { Stand } from './Stand.ts';

/** The six positions of one army on the field: their panels, and those who stand on them. */
export class Side {
  private readonly panels: readonly EmbattleHeroPos[];
  private readonly rowLabels: readonly Image[];
  /** Made when a position is first taken, and hidden when it empties. */
  private readonly stands = new Map<number, Stand>();

  constructor(
    readonly places: Places,
    posGroup: Group,
    private readonly animGroup: Group,
    /** Called with each new figure. */
    private readonly made?: (stand: Stand) => void,
  ) {
    // With its anchor in the middle, so that it swells evenly.
    const middle = { anchorX: feet[0], anchorY: feet[1] };
    this.panels = positions.map((position) =>
      posGroup.add(assign(new EmbattleHeroPos(places.side), middle, pointAt(places, position))),
    );
    this.rowLabels = places.rowLabels.map(([source, x, y]) => posGroup.add(assign(new Image(source), { x, y })));
  }

  panelAt = (position: number): EmbattleHeroPos => this.panels[position - 1];
  standAt = (position: number): Stand | undefined => this.stands.get(position);
  positionOf = (stand: Stand): number | undefined => positions.find((position) => this.stands.get(position) === stand);

  /** Positions on which somebody stands now. */
  get shown(): Stand[] {
    return positions.flatMap((position) => this.stands.get(position) ?? []).filter(({ visible }) => visible);
  }

  /** Nature of the hero there, if he can still fight. */
  natureAt(position: number): number | undefined {
    const stand = this.stands.get(position);
    return stand?.unit && !stand.unit.isBeaten ? stand.nature : undefined;
  }

  show(position: number, unit: Unit | undefined): void {
    if (unit && !this.stands.has(position)) {
      const stand = new Stand(this.places.side);
      this.stands.set(position, stand);
      this.putBack(position);
      this.made?.(stand);
    }
    this.stands.get(position)?.show(unit);
    this.panelAt(position).grey = !!unit?.isBeaten;
  }

  /** The figures change places with their running clips. */
  swap(a: number, b: number): void {
    for (const [position, stand] of [
      [a, this.stands.get(b)],
      [b, this.stands.get(a)],
    ] as const) {
      if (stand) this.stands.set(position, stand);
      else this.stands.delete(position);
    }
  }

  /** Onto its own point, behind all that stand nearer. */
  putBack(position: number): void {
    const stand = this.stands.get(position);
    if (!stand) return;
    const point = pointAt(this.places, position);
    assign(stand, point, { depth: point.y, scale: 1, alpha: 1 });
    const behind = this.animGroup.children.filter(
      (other) => other !== stand && other instanceof Stand && other.depth <= stand.depth,
    );
    this.animGroup.add(stand, behind.length);
  }

  set visible(visible: boolean) {
    for (const part of [...this.panels, ...this.rowLabels]) part.visible = visible;
  }

  /** Takes all figures away. */
  clear(): void {
    for (const stand of this.stands.values()) stand.destroy();
    this.stands.clear();
    for (const panel of this.panels) panel.grey = false;
  }
}
