import type { BuildingRecord } from '#modules/build/build/messages.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Lord } from '../../core/Lord.ts';
import { barracksRecord } from './camp.ts';
import type { Building } from './city.ts';
import { infirmaryRecord } from './hospital.ts';
import { isBarracks } from './troops.ts';

/** A building as messages tell of it: some have more to say than their level. */
export function recordOf(lord: Lord, building: Building): BuildingRecord {
  const { tid, loc, lv, rl } = building;
  return {
    tid,
    loc,
    lv,
    rl,
    ...(isBarracks(tid) && barracksRecord(lord, loc)),
    ...(tid === Buildings.infirmary && infirmaryRecord(lord)),
  };
}
