import { mergeRecord } from '#common/records/mergeRecord.ts';
import { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import type { BattleRecord } from '../../hegemony/messages.ts';

/** A battle of either war. `BattleRecord` explains the keys. */
export class LeagueHBattleVo {
  w = 0;
  al = '';
  dl = '';
  asn = '';
  dsn = '';
  ai = 0;
  di = 0;
  aw = 0;
  dw = 0;
  an = 0;
  dn = 0;
  at = 0;
  dt = 0;
  atr = 0;
  dtr = 0;
  ql = 0;
  rk = 0;
  fln = '';
  rps: ReportMsg | undefined;
  /** 1 until its entrance has been played: it has just been fought. */
  isTx: 0 | 1 = 0;

  constructor(record: BattleRecord, isNew = false) {
    this.refreshItemDataByService(record);
    this.isTx = isNew ? 1 : 0;
  }

  refreshItemDataByService({ rps, ...told }: BattleRecord): void {
    mergeRecord<Omit<BattleRecord, 'rps'>>(this, told);
    if (rps && this.rps) this.rps.update(rps);
    else if (rps) this.rps = new ReportMsg(rps);
  }

  getRpId(): number | '' {
    return this.rps?.getId() ?? '';
  }
}
