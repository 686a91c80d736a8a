/** A scout's report, as far as the formation reads it. */
export interface ScoutReport {
  /** The start tile of what was scouted. */
  getDotKey(): number | string;
  /** What the enemy's buffs add, 0.1 for a tenth. */
  getBuff(): number | undefined;
  /** Milliseconds until the report is deleted. */
  getEndTime(): number;
  getArmys(): readonly {
    getAvaVo(): { getIsNpc(): boolean; getId(): number };
    getFighterVos(): readonly ScoutedFighter[];
  }[];
}

interface ScoutedFighter {
  readonly lv: number;
  getPos(): number;
  getId(): number;
  getIsNpc(): boolean;
  getTroops(): number;
  getTroopsMax(): number;
  getScore(): number;
  getFeatId(): number | undefined;
}
