import type { BattleReport } from '../messages.ts';
import type { RptAct } from './RptAct.ts';
import { RptFight } from './RptFight.ts';

/** Walks through the acts of a report. */
export class FightReport {
  private readonly rptFight: RptFight;
  private currIndex = 0;

  constructor(report: BattleReport) {
    this.rptFight = new RptFight(report);
  }

  getRptFight(): RptFight {
    return this.rptFight;
  }

  /** The act that is next; nothing past the last one. */
  getCurrentFReportItem(): RptAct | undefined {
    return this.rptFight.getActs()[this.currIndex];
  }

  finishCurrentFReportItem(): void {
    this.currIndex++;
  }
}
