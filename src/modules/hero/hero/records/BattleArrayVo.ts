import type { LineUp } from '../messages.ts';

/** A saved line-up. */
export class BattleArrayVo {
  id = 0;
  name = '';
  hids = '';
  /** Heroes by formation position, 1 to 6. */
  heroIds: Record<number, number> = {};
  /** Troops by hero; 0 where the line-up names none. */
  trooops: Record<number, number> = {};

  constructor(lineUp: LineUp) {
    this.update(lineUp);
  }

  update({ id, name, hids }: LineUp): void {
    this.id = id;
    this.name = name;
    this.setHids(hids);
  }

  /** Starts from nothing, else a position that was emptied would keep its hero. */
  setHids(hids = ''): void {
    this.hids = hids;
    this.heroIds = {};
    this.trooops = {};
    for (const [at, slot] of hids.split(',').entries()) {
      if (slot === '') continue;
      const [hero = 0, troops = 0] = slot.split(':').map((number) => Number.parseInt(number, 10));
      this.heroIds[at + 1] = hero;
      this.trooops[hero] = troops;
    }
  }

  getHidsDict = () => this.heroIds;
  getTroopsDict = () => this.trooops;
  getHids = () => this.hids;
  getId = () => this.id;
  getName = () => this.name;
}
