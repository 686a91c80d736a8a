import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { FightInfluence } from '../../fight/FightConst.ts';
import { positions } from '../data/lineUps.ts';
import { EmbattleHeroPos } from './EmbattleHeroPos.ts';
import type { Rows } from './places.ts';
import { feetAt, rowsIn } from './places.ts';
import type { Unit } from './Stand.ts';
import { Stand } from './Stand.ts';

/** The layers of the field, from below. */
export interface Layers {
  readonly posGroup: Group;
  readonly animGroup: Group;
  readonly plateGroup: Group;
}

function rowLabel(text: string, side: FightInfluence): Group {
  const label = assign(new Group(), { x: 4, width: 62, height: 30 });
  label.add(assign(new Image('ui/plate'), whole));
  label.add(assign(new Label(text, `c x b night${side === FightInfluence.LD ? '' : ' bad'}`), whole));
  return label;
}

/** The six positions of one army on the field: their panels, and those who stand on them. */
export class Side {
  private rows: Rows = rowsIn(0, false, false);
  private readonly panels = new Map<number, EmbattleHeroPos>();
  /** Labels of the front and of the back row. */
  private readonly rowLabels: readonly Group[];
  /** Made when a position is first taken, and hidden when it empties. */
  private readonly stands = new Map<number, Stand>();

  constructor(
    private readonly side: FightInfluence,
    private readonly layers: Layers,
    /** Called with each new figure. */
    private readonly made?: (stand: Stand) => void,
  ) {
    for (const position of positions) this.panelAt(position);
    this.rowLabels = [App.tr('前排'), App.tr('后排')].map((row) => layers.plateGroup.add(rowLabel(row, side)));
  }

  panelAt(position: number): EmbattleHeroPos {
    const made = this.panels.get(position);
    if (made) return made;
    // With its anchor in the middle, so that it swells evenly.
    const panel = assign(new EmbattleHeroPos(this.side), { anchorX: '50%', anchorY: '50%' } as const);
    this.panels.set(position, panel);
    return this.layers.posGroup.add(panel);
  }

  standAt = (position: number): Stand | undefined => this.stands.get(position);
  positionOf = (stand: Stand): number | undefined => positions.find((position) => this.stands.get(position) === stand);
  /** Where the feet of that position's hero stand. */
  pointAt = (position: number): Point => feetAt(this.rows, this.side, position);

  /** The picture has another height. */
  arrange(rows: Rows): void {
    this.rows = rows;
    const { size } = rows;
    for (const position of positions) {
      const { x, y } = this.pointAt(position);
      assign(this.panelAt(position), { x, y: y - size, width: 156 * Math.min(1.1, size), height: 70 * size });
      this.putBack(position);
    }
    for (const [row, label] of this.rowLabels.entries()) label.y = this.pointAt(1 + 3 * row).y - 116 * size;
  }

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
      const stand = new Stand(this.side, this.layers.plateGroup);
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
    const { animGroup } = this.layers;
    const point = this.pointAt(position);
    assign(stand, point, { depth: point.y, size: this.rows.size, scale: 1, alpha: 1 });
    const behind = animGroup.children.filter(
      (other) => other !== stand && other instanceof Stand && other.depth <= stand.depth,
    );
    animGroup.add(stand, behind.length);
  }

  /** Nobody knows who waits there. */
  set isUnknown(isUnknown: boolean) {
    for (const panel of this.panels.values()) panel.isUnknown = isUnknown;
  }

  /** Takes all figures away. */
  clear(): void {
    for (const stand of this.stands.values()) stand.destroy();
    this.stands.clear();
    for (const panel of this.panels.values()) panel.grey = false;
  }
}
