import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { modelOf } from '#framework/modelOf.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { ArenaFightRecord, ArenaSideRecord } from './wire.ts';

/** One side of a fight, as a row and its head show it. `ArenaSideRecord` explains the keys. */
export class FighterInfoVo {
  readonly id: number;
  readonly name: string;
  readonly job: LeagueJobId;
  readonly isNpc: number;
  readonly lv: number;
  readonly vipLv: number;
  readonly icon: number | string;
  readonly wig: number;
  /** The share of his troops that is left. */
  readonly troops: number;

  constructor({ id, n, of, isNpc = 0, lv, vipLv = 0, ic, wig = 0, troops }: ArenaSideRecord) {
    const group = isNpc ? NpcConfig.getGroup(id) : undefined;
    this.id = id;
    this.name = group?.name ?? n ?? '';
    this.job = of ?? LeagueJobId.level1;
    this.isNpc = isNpc;
    this.lv = group?.level ?? lv ?? 0;
    this.vipLv = vipLv;
    this.icon = group?.icon ?? ic ?? 0;
    this.wig = wig;
    this.troops = troops;
  }

  getIsNpc = (): boolean => this.isNpc === 1;
  getId = (): number => this.id;
  getIcon = (): number | string => this.icon;
  getWig = (): number => this.wig;
}

/** A fight in the alliance's arena. Those of the first load, and those that the player began, count as read. */
export class LeagueArenaReportVo {
  uid = 0;
  /** In milliseconds. */
  time = 0;
  atk!: FighterInfoVo;
  def!: FighterInfoVo;
  /** 1: the attacker has won. */
  win = 0;
  isRead = false;
  isMyWar = false;

  constructor(
    record: ArenaFightRecord,
    private readonly isLoad: 0 | 1 = 0,
  ) {
    this.updateArenaReportVo(record);
  }

  updateArenaReportVo({ uid, t, win, atk, def }: ArenaFightRecord): void {
    const me = modelOf(ControllerConst.Avatar)?.getId();
    this.uid = uid;
    this.time = t;
    this.win = win;
    this.atk = new FighterInfoVo(atk);
    this.def = new FighterInfoVo(def);
    this.isMyWar = atk.id === me || def.id === me;
    this.isRead ||= this.isLoad === 1 || atk.id === me;
  }
}
