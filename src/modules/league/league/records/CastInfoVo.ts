import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { fillNonEmpty, fillPresent } from './fill.ts';
import type { CastRecord } from './wire.ts';

/** A defender of the alliance's arena. `CastRecord` explains the keys. */
export class CastInfoVo {
  aid = 0;
  isNpc = 0;
  icon: number | string = 0;
  wig = 0;
  name = '';
  lv = 0;
  /** Power of his team. */
  score = 0;
  /** 1: the player. */
  myself = 0;

  constructor(record: CastRecord) {
    this.updateCastVo(record);
  }

  updateCastVo(record: CastRecord): void {
    fillNonEmpty(this, record, { aid: 'aid', icon: 'ic', wig: 'wi', name: 'nm' });
    fillPresent(this, record, { isNpc: 'isNpc', lv: 'lv', score: 'sc', myself: 'myself' });
    const group = this.isNpc === 1 ? NpcConfig.getGroup(this.aid) : undefined;
    if (group) {
      this.icon = group.icon;
      this.name = group.name;
      this.lv = group.level;
    }
  }
}
