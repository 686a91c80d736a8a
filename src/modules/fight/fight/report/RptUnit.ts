import type { ReportUnit } from '../messages.ts';

/** A unit of a report. Screens that show a figure of their own make one by hand. */
export class RptUnit {
  /** A monster, not a hero. */
  readonly npc: boolean;
  readonly lvl: number | undefined;
  readonly star: number | undefined;
  readonly qua: number | undefined;
  readonly addon: ReportUnit['addon'];
  readonly merd: number | undefined;
  private readonly sent: ReportUnit;

  constructor(unit: ReportUnit) {
    this.sent = unit;
    this.npc = unit.npc === 1;
    this.lvl = unit.lvl;
    this.star = unit.star;
    this.qua = unit.qua;
    this.addon = unit.addon;
    this.merd = unit.merd;
  }

  getPos = (): number => this.sent.pos;
  getTrp = (): number => this.sent.trp;
  getHid = (): number => this.sent.hid;
  getFeatId = (): number | undefined => this.addon?.fea;
}
