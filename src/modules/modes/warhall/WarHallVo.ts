import { assign } from '#engine/assign.ts';
import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import type { Winners } from './messages.ts';

/** The tactical centre of the city, which knows the winners whom its hall names. */
export class WarHallVo extends BuildVo {
  declare xb?: string;
  declare af?: string;
  declare kf?: string;

  updateData(winners: Winners | undefined): void {
    assign<WarHallVo>(this, winners);
  }
}
