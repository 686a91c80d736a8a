import { Countdown } from '#common/time/Countdown.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { getDotKeyByViewDotMsg } from '../rules/tiles.ts';
import { isOutOfSight, timedCopyOf } from './copyOf.ts';
import { ViewDotMsg } from './ViewDotMsg.ts';
import type { WarArmyRecord, WarRecord } from './wire.ts';

/** One army of a war. */
export class WareMsg extends timedCopyOf<WarArmyRecord>() {
  constructor(record: WarArmyRecord) {
    super();
    this.copy(record);
  }
}

/** An attack on a city, or a rally. */
export class CityWarMsg extends timedCopyOf<Omit<WarRecord, 'dot' | 'swms' | 'dwms'>>() {
  /** Its target. */
  dot: ViewDotMsg | undefined;
  /** The armies that attack, and those that defend. */
  swms: readonly WareMsg[] = [];
  dwms: readonly WareMsg[] = [];
  private sight = new Countdown(0);

  constructor(record: WarRecord) {
    super();
    this.update(record);
  }

  update({ dot, swms, dwms, ...record }: WarRecord): void {
    const monsters = record.snpc === undefined ? undefined : NpcConfig.getGroup(record.snpc);
    this.copy(monsters ? { ...record, sa: monsters.icon, sn: monsters.name, slv: monsters.level } : record);
    this.sight = new Countdown(record.et);
    if (dot && this.dot) this.dot.update(dot);
    else this.dot = dot && new ViewDotMsg(dot, getDotKeyByViewDotMsg(dot));
    if (swms) this.swms = swms.map((army) => new WareMsg(army));
    if (dwms) this.dwms = dwms.map((army) => new WareMsg(army));
  }

  getTargetX = () => this.tx;
  getTargetY = () => this.ty;
  /** Milliseconds for which the attackers still see the defenders. */
  getEt = (): number => this.sight.millisecondsLeft;
  /** -1 while the leader has no army in it. */
  getAckLeaderTaskId = (): number => this.swms.find(({ aid }) => aid === this.sid)?.taskId ?? -1;
  /** Whether it is still hidden from the player. */
  getIsSur = (): boolean => isOutOfSight(this.getCd(), this.sur);
}
