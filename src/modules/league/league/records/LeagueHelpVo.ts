import { assign } from '#engine/assign.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { fillNonEmpty, fillPresent } from './fill.ts';
import type { HelpCallRecord } from './wire.ts';

/** A member's call for help. `HelpCallRecord` explains the keys. */
export class LeagueHelpVo {
  id = 0;
  isNpc = 0;
  /** Who asks. */
  readonly avatarRes: { id: number; n: string; icon: number | string; lv: number } = { id: 0, n: '', icon: 0, lv: 0 };
  /** Ids of those who have helped. */
  hadHelps: readonly number[] = [];
  type = 0;
  qid = 0;
  name = 0;
  totalHelpNum = 0;

  constructor(record: HelpCallRecord) {
    this.updateHelpVo(record);
  }

  updateHelpVo(record: HelpCallRecord): void {
    fillPresent(this, record, { id: 'id', isNpc: 'isNpc', hadHelps: 'hn' });
    fillNonEmpty(this, record, { type: 'type', qid: 'qid', name: 'name', totalHelpNum: 'cns' });
    fillNonEmpty(this.avatarRes, record, { id: 'aid', n: 'n', icon: 'icon', lv: 'lv' });
    const group = record.isNpc === 1 ? NpcConfig.getGroup(record.aid) : undefined;
    if (group) assign(this.avatarRes, { n: group.name, icon: group.icon, lv: group.level });
  }

  getIsFullHelpNum = (): boolean => this.hadHelps.length >= this.totalHelpNum;
  isAlreadyHelpedHim = (): boolean => this.hadHelps.includes(modelOf(ControllerConst.Avatar)?.getId() ?? 0);
  getIsCanBeHelped = (): boolean => !this.getIsFullHelpNum() && !this.isAlreadyHelpedHim();
}
