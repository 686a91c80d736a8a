import { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import type { PlainsReportRecord } from './messages.ts';

/** One side of a battle. Without `si` it is neutral, and `i` names its army. */
interface Side {
  readonly si: string | undefined;
  /** Number of the army. */
  readonly idx: number | undefined;
  /** First line, name, head, VIP level, troops. */
  readonly l: string;
  readonly n: string;
  readonly i: number;
  readonly v: number;
  readonly t: number;
}

const sideOf = (record: PlainsReportRecord, side: 'a' | 'd'): Side => ({
  si: record[`${side}si`],
  idx: record[`${side}idx`],
  l: record[`${side}l`] ?? '',
  n: record[`${side}n`] ?? '',
  i: record[`${side}i`] ?? 0,
  v: record[`${side}v`] ?? 0,
  t: record[`${side}t`] ?? 0,
});

/** A battle of the list of reports. */
export class CentralPlainsReportVo {
  readonly attacker: Side;
  readonly defender: Side;
  /** The attacker has won. */
  readonly w: boolean;
  readonly rps: ReportMsg | undefined;

  constructor(record: PlainsReportRecord) {
    this.attacker = sideOf(record, 'a');
    this.defender = sideOf(record, 'd');
    this.w = !!record.w;
    this.rps = record.rps && new ReportMsg(record.rps);
  }
}
