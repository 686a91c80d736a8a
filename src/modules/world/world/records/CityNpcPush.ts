import type { Messages } from '#framework/net/Messages.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { timedCopyOf } from './copyOf.ts';

type Wave = Messages['CITY_NPC_PUSH'];

/** Reinforcements on their way to a system city. */
export class CityNpcPush extends timedCopyOf<Wave>() {
  constructor(record: Wave) {
    super();
    this.update(record);
  }

  update(record: Wave): void {
    this.copy(record);
  }

  /** The share of the way that lies ahead. A wave that is told late begins further on. */
  getMovePer(): number {
    const seconds = Math.max(Math.trunc(Number(WorldConfig.getInitValue('npcdtime'))), this.cd ?? 0);
    return seconds > 0 ? this.getCd() / (1000 * seconds) : 0;
  }
}
