import { isMe } from '../neighbours.ts';
import { copyOf, timedCopyOf } from './copyOf.ts';
import type { BattlegroundArmy, BattlegroundHero, BattlegroundRecord } from './wire.ts';

export class HeroInfo {
  constructor(private readonly hero: BattlegroundHero) {}

  getId = () => this.hero.id;
  getLv = () => this.hero.lv;
  getHp = () => this.hero.hp;
  getHpMax = () => this.hero.hpMax;
}

/** An army in a battleground. */
export class ArmyInfo extends copyOf<Omit<BattlegroundArmy, 'hs'>>() {
  private heroes: readonly HeroInfo[] = [];

  constructor(record: BattlegroundArmy) {
    super();
    this.update(record);
  }

  update({ hs, ...record }: BattlegroundArmy): void {
    this.copy(record);
    if (hs) this.heroes = hs.map((hero) => new HeroInfo(hero));
  }

  getAid = () => this.aid;
  getTaskUUID = () => this.taskUUID;
  getAvatarIcon = () => this.ic;
  getWig = () => this.wig;
  getName = () => this.name;
  getAllTroops = () => this.atrps;
  getHeroInfos = () => this.heroes;
}

/** The fight for the system city that the player watches. */
export class CityBattleGround extends timedCopyOf<Omit<BattlegroundRecord, 'armys'>>() {
  /** The player's own first, the last of them foremost. */
  armys: readonly ArmyInfo[] = [];

  constructor(record: BattlegroundRecord) {
    super();
    this.update(record);
  }

  update({ armys, ...record }: BattlegroundRecord): void {
    this.copy(record);
    if (!armys) return;
    const [own, others] = [armys.filter(({ aid }) => isMe(aid)), armys.filter(({ aid }) => !isMe(aid))];
    this.armys = [...own.reverse(), ...others].map((army) => new ArmyInfo(army));
  }

  getCityId = () => this.cid;
  getNpcTroops = () => this.nps;
  getWallDef = () => this.d;
  getTotalTroops = () => this.ztrps ?? 0;
  getArmys = () => this.armys;
}
