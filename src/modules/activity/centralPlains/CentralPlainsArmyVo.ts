import { mergeRecord } from '#common/records/mergeRecord.ts';
import type { CentralPlainsArmyState, CentralPlainsCamp } from './CentralPlainsConst.ts';
import type { PlainsArmyRecord, PlainsHeroes } from './messages.ts';

/** An army on the battlefield. */
export class CentralPlainsArmyVo {
  uid = '';
  /** The point where it stands. */
  p = 0;
  c: CentralPlainsCamp | 0 = 0;
  s: CentralPlainsArmyState | undefined;
  /** Seconds until it arrives, or can fight again, when the server told them. */
  cd = 0;
  /** From one point to another. */
  path: { readonly k: number; readonly v: number } | undefined;
  /** Its number among the armies of its lord. */
  i = 0;
  sc = 0;
  /** Heroes of the player's own armies; those of others are not told. */
  hm: PlainsHeroes | undefined;

  constructor(record: PlainsArmyRecord) {
    this.update(record);
  }

  update(record: PlainsArmyRecord): void {
    mergeRecord<Partial<CentralPlainsArmyVo>>(this, record);
  }
}
