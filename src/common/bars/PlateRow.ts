import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { type PlateInfo, StatePlate } from './StatePlate.ts';

const gap = 8;

/** Plates side by side that fill its width, each as wide as its words ask. One that is hidden leaves its room to the others. */
export class PlateRow extends Group {
  /** Height of those that `show` makes. */
  plateHeight = 58;

  constructor() {
    super();
    assign<PlateRow>(this, { flow: 'row', gap });
    this.on('resize', this.fit, this);
  }

  private get plates(): StatePlate[] {
    return this.children.filter((part) => part instanceof StatePlate);
  }

  /** Plates stay where they are and show another thing if need be. */
  show(infos: readonly PlateInfo[]): void {
    const { plates } = this;
    for (const [at, info] of infos.entries())
      (plates[at] ?? this.add(assign(new StatePlate(), { height: this.plateHeight }))).show(info);
    for (const plate of plates.slice(infos.length)) plate.destroy();
    this.fit();
  }

  /** Call it when other plates are visible, or other words. In a column all are as wide as that. */
  fit(): void {
    const plates = this.plates.filter(({ visible }) => visible);
    if (this.flow !== 'row') {
      for (const plate of plates) plate.width = '100%';
      return;
    }
    const needed = plates.map((plate) => plate.needed);
    const rest = this.width - gap * (plates.length - 1) - needed.reduce((sum, width) => sum + width, 0);
    for (const [at, plate] of plates.entries()) plate.width = Math.floor((needed[at] ?? 0) + rest / plates.length);
  }
}
