import { copyOf } from './copyOf.ts';
import type { CardRecord } from './wire.ts';

/** The card of a lord and his city. */
export class DotMsgTwoRes extends copyOf<CardRecord>() {
  constructor(record: CardRecord) {
    super();
    this.copy(record);
  }

  getX = () => this.x;
  getY = () => this.y;
  getType = () => this.t;
  getPlayerId = () => this.qq;
  getLv = () => this.lv;
  getAvatarIcon = () => this.ic;
  getName = () => this.n;
  getAvatarLv = () => this.al;
  getScore = () => this.sc;
  getProsperity = () => this.pro;
  getProsperityLv = () => this.plv;
  getProsperityMax = () => this.pl;
  getVipLv = () => this.vlv;
  getAllianceName = () => this.ln;
  getWig = () => this.wig;
  getMlv = () => this.mlv;
  getTitle = () => this.tit;
  getZuan = () => this.yel;
  getSrv = () => this.sn;
}
