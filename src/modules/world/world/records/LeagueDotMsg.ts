import { copyOf } from './copyOf.ts';
import type { LandRecord } from './wire.ts';

/** A tile of an alliance's land. */
export class LeagueDotMsg extends copyOf<LandRecord>() {
  constructor(record: LandRecord) {
    super();
    this.copy(record);
  }
}
