import type { DeviceRecord } from './messages.ts';
import type { DeviceRow } from './rows.ts';

/** The skill of a device, as its stars have made it. */
export interface DeviceSkill {
  readonly skillLv: number;
  readonly skillIcon: string;
  readonly skillName: string;
  /** Markup. */
  readonly desc: string;
}

/** A device. The model keeps the same record up to date. */
export class DevicesVo {
  tid = 0;
  uuid = '';
  lv = 0;
  slv = 0;
  /** The device stands in a slot. */
  on = false;
  score = 0;
  skillData: DeviceSkill = { skillLv: 0, skillIcon: '', skillName: '', desc: '' };

  constructor(
    record: DeviceRecord,
    public conf: DeviceRow,
  ) {
    this.update(record);
  }

  update({ tid, uuid, lv, slv, on }: DeviceRecord): void {
    this.tid = tid;
    this.uuid = uuid;
    this.lv = lv;
    this.slv = slv;
    this.on = on;
  }
}
