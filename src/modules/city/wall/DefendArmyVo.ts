import type { Pair } from '#common/cells/pairs.ts';
import { isValue } from '#common/records/copyTab.ts';
import type { DefendArmyRecord, DefenderRecord } from './messages.ts';

/** A hero of a defending army. */
export class DefendFightVo {
  readonly heroId: number;
  readonly heroStar: number;
  readonly heroLevel: number;
  /** The troops that he has now. */
  readonly trp: number;

  constructor({ hid, star, lv, trp }: DefenderRecord) {
    this.heroId = hid;
    this.heroStar = star;
    this.heroLevel = lv;
    this.trp = trp;
  }
}

/** An army that defends the city. */
export class DefendArmyVo {
  uid = 0;
  /** Its owner's id, name, level, head and the head's frame. */
  aid = 0;
  name = '';
  level = 0;
  icon = 0;
  wi = 0;
  /** Troops and score. */
  trp = 0;
  tsc = 0;
  /** Heroes by position, 1 to 6. */
  fightes: Record<number, DefendFightVo> = {};
  /** The troops with which each hero set out. */
  htrps: readonly Pair[] | undefined;

  constructor(record: DefendArmyRecord = {}) {
    this.update(record);
  }

  update({ uid, aid, n, lv, ic, wi, trp, tsc, tm, htrps }: DefendArmyRecord): void {
    this.uid = uid || this.uid;
    this.name = n || this.name;
    this.icon = ic || this.icon;
    this.wi = wi || this.wi;
    if (isValue(aid)) this.aid = aid;
    if (isValue(lv)) this.level = lv;
    if (isValue(trp)) this.trp = trp;
    if (isValue(tsc)) this.tsc = tsc;
    if (tm) this.fightes = Object.fromEntries(tm.map(({ k, v }) => [k, new DefendFightVo(v)]));
    this.htrps = htrps;
  }
}
