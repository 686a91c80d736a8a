import { type Rows, rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { WarHallType } from './WarHallConst.ts';

export interface PlayInfo {
  readonly id: number;
  /** `WarHallType` */
  readonly type: number;
  /** 1: it may be listed. */
  readonly show: number;
  /** The system that opens it. */
  readonly open: number;
  readonly sequence: number;
  readonly icon: string;
  readonly name: string;
  /** Markup with a place for what the play has to tell. */
  readonly time?: string;
  readonly describe?: string;
}

/** The war plays that the hall lists. */
export class WarHallConfig {
  static playInfos: Rows<PlayInfo> = {};

  static initConfig(tables: Tables): void {
    WarHallConfig.playInfos = rowsOf(tables, 'headquarters_base');
  }

  static getBaseData(play: number): PlayInfo | undefined {
    return WarHallConfig.playInfos[play];
  }

  static getWarHallList(type: WarHallType): PlayInfo[] {
    return Object.values(WarHallConfig.playInfos).filter((play) => play.type === type);
  }
}
