import { Countdown } from '#common/time/Countdown.ts';
import { assign } from '#engine/assign.ts';
import type { TreasureRecord, TreasureUpdate } from './messages.ts';
import { TreasureVo } from './TreasureVo.ts';

const treasures = (records: readonly TreasureRecord[]) => records.map((record) => new TreasureVo(record));

/** The offer of treasures, those of the player and of others, and how often he may dig. `TreasureUpdate` explains the keys. */
export class LeagueTreasureVo {
  digCount = 0;
  digNum = 0;
  freeRefresh = 0;
  costRefresh = 0;
  helpCount = 0;
  allPage = 0;
  curPage = 0;
  list: readonly TreasureVo[] = [];
  askhelp: readonly TreasureVo[] = [];
  /** Absent until they are loaded. */
  mine: readonly TreasureVo[] | undefined;
  help: readonly TreasureVo[] | undefined;
  /** Countdowns until the next free dig, and until the offer changes by itself. */
  freeDig = new Countdown(0);
  autoRefresh = new Countdown(0);

  update({ d, fdcd, dn, fr, cr, arcd, h, ap, cp, list, mine, help, askhelp }: TreasureUpdate): void {
    this.digCount = d ?? this.digCount;
    this.digNum = dn ?? this.digNum;
    this.freeRefresh = fr ?? this.freeRefresh;
    this.costRefresh = cr ?? this.costRefresh;
    this.helpCount = h ?? this.helpCount;
    this.allPage = ap ?? this.allPage;
    this.curPage = cp ?? this.curPage;
    if (fdcd !== undefined) this.freeDig = new Countdown(fdcd);
    if (arcd !== undefined) this.setArcd(arcd);
    if (list) this.list = treasures(list);
    if (mine) this.mine = treasures(mine);
    if (askhelp) this.askhelp = treasures(askhelp);
    if (help) this.help = treasures(help).map((treasure) => assign(treasure, { isMyHelp: true }));
  }

  /** Forgets the treasures of an alliance that the player has left: the next one's server tells what can be taken there. */
  forgetShared(): void {
    this.mine = undefined;
    this.help = undefined;
  }

  get freeDigCd(): number {
    return this.freeDig.left;
  }

  setArcd(seconds: number): void {
    this.autoRefresh = new Countdown(seconds);
  }
  /** Milliseconds. */
  getArcd = (): number => this.autoRefresh.millisecondsLeft;
}
