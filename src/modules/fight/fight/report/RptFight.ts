import type { BattleReport } from '../messages.ts';
import { RptAct } from './RptAct.ts';
import { RptUnit } from './RptUnit.ts';

/** One of the two armies of a report. */
export interface RptSide {
  readonly name: string;
  readonly head: string | number;
  /** Level of its lord; 0 if it has none. */
  readonly level: number;
  readonly units: readonly RptUnit[];
}

/** A report as the scene reads it. What was sent stays as it is, so that it can be played again. */
export class RptFight {
  readonly attacker: RptSide;
  readonly defender: RptSide;
  private readonly acts: readonly RptAct[];
  private readonly sent: BattleReport;

  constructor(report: BattleReport) {
    const { on, oh, ol, ous, dn, dh, dl, dus, acts } = report;
    const unitsOf = (units: BattleReport['ous']) => (units ?? []).map((unit) => new RptUnit(unit));
    this.sent = report;
    this.attacker = { name: on ?? '', head: oh ?? '', level: ol ?? 0, units: unitsOf(ous) };
    this.defender = { name: dn ?? '', head: dh ?? '', level: dl ?? 0, units: unitsOf(dus) };
    this.acts = (acts ?? []).map((act) => new RptAct(act));
  }

  getType = (): number | undefined => this.sent.t;
  getTimeTop = (): number | undefined => this.sent.top;
  getActs = (): readonly RptAct[] => this.acts;
  getOus = (): readonly RptUnit[] => this.attacker.units;
  getDus = (): readonly RptUnit[] => this.defender.units;
  getAtkName = (): string => this.attacker.name;
  getDefName = (): string => this.defender.name;
  getLog = (): string | undefined => this.sent.log;
}
