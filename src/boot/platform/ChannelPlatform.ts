import { clock } from '#engine/clock.ts';
import { client } from '../client.ts';
import type { RoleReport } from './ChannelEvents.ts';
import type { FunctionID } from './FunctionID.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';

/** What all real channels have in common. */
export abstract class ChannelPlatform extends PlatformAdapter {
  protected abstract readonly id: string;
  /** Features that differ from what is usual. */
  protected readonly on: readonly FunctionID[] = [];
  protected readonly off: readonly FunctionID[] = [];
  /** The lord's level when the channel last heard that it rose; 0 before the first report. */
  protected oldLv = 0;

  override init(): boolean {
    super.init();
    for (const feature of this.on) this.spliceArr(feature);
    this.disableArray.push(...this.off);
    return true;
  }

  override getName(): string {
    return this.id;
  }

  protected switchFunc(feature: FunctionID, isOn: boolean): void {
    if (isOn) this.spliceArr(feature);
    else if (this.enableFunc(feature)) this.disableArray.push(feature);
  }

  /** Notes the level, and tells whether the report is of a higher one. Every report calls it: the first shows where the lord began. */
  protected noteLevel(report: string, level: number): boolean {
    this.oldLv ||= level;
    if (report !== 'levelUp' || level <= this.oldLv) return false;
    this.oldLv = level;
    return true;
  }

  /**
   * Notes the player's level, and tells whether the channel is to hear of the report: not of a role that was not made in this
   * login, of a level that is not higher, or before there is a player.
   */
  protected noteReport(report: RoleReport): boolean {
    const player = client.getAvatar?.();
    if (!player) return false;
    const hasRisen = this.noteLevel(report, player.lv);
    return report === 'createRole' ? Boolean(player.cr) : report !== 'levelUp' || hasRisen;
  }
}

/** Whether a moment, in milliseconds, lies on the present day of this device. */
export const isToday = (moment = 0): boolean =>
  new Date(moment).toDateString() === new Date(clock.date()).toDateString();
