import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { PackEquipKind } from '#framework/ids/PackEquipKind.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { RecruitState } from '../recruit/messages.ts';
import { HeroConfig } from './HeroConfig.ts';
import { HeroConst, HeroRow, HeroSortType } from './HeroConst.ts';
import { HeroUtils } from './HeroUtils.ts';
import { listeners } from './model/listeners.ts';
import { OwnHeroes } from './model/OwnHeroes.ts';
import { byCarryOfShares, shareTroops } from './model/troopShares.ts';
import { gear } from './neighbours.ts';
import type { HeroData } from './records/HeroData.ts';
import { RecruitVo } from './records/RecruitVo.ts';
import type { HeroInfoRow } from './rows.ts';
import { holds } from './rules/needs.ts';

function marked(heroes: HeroData[], selected: number): HeroData[] {
  for (const hero of heroes) hero.isSelected = hero.id === selected;
  return heroes;
}

/** The player's heroes, those that he has yet to win, the tavern's state, and what the hero screens have selected. */
export class HeroModel extends OwnHeroes {
  /** Absent until the tavern's state is loaded. */
  recruitVo: RecruitVo | undefined;
  /** Unset, the heroes are ordered by score. */
  sortType: HeroSortType | undefined;
  private curHeroKind: HeroKind = HeroKind.All;
  private curHeroId = 0;
  private curUnHeroId = 0;
  private curOfHeroId = 0;
  private allHeroList: readonly HeroData[] | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(...listeners);
  }

  override takeOver({ sortType, curHeroKind, curHeroId, curUnHeroId, curOfHeroId }: this): void {
    this.sortType = sortType;
    this.curHeroKind = curHeroKind;
    this.curHeroId = curHeroId;
    this.curUnHeroId = curUnHeroId;
    this.curOfHeroId = curOfHeroId;
  }

  override clear(): void {
    this.recruitVo?.stopTimer();
  }

  updateRecruitVo(state: RecruitState | undefined): void {
    if (!state) return;
    this.recruitVo ??= new RecruitVo(() => this.notify(ProtoType.STORE_UPDATE_PUSH));
    this.recruitVo.setData(state);
  }

  // ---- selections: the setters tell the views, the methods don't ----

  get selectHeroKind(): HeroKind {
    return this.curHeroKind;
  }

  set selectHeroKind(kind: HeroKind) {
    this.curHeroKind = kind;
    this.notify(HeroConst.changeHeroKind);
  }

  get heroId(): number {
    return this.curHeroId;
  }

  set heroId(id: number) {
    this.curHeroId = id;
    this.notify(HeroConst.changeSelectHero);
  }

  /** The selected one of the heroes whom the player does not have. */
  get unHeroId(): number {
    return this.curUnHeroId;
  }

  set unHeroId(id: number) {
    this.curUnHeroId = id;
    this.notify(HeroConst.changeSelectHero);
  }

  /** The hero selected for an office. */
  get ofHeroId(): number {
    return this.curOfHeroId;
  }

  set ofHeroId(id: number) {
    this.curOfHeroId = id;
    this.notify(HeroConst.changeSelectHero);
  }

  setHeroId(id: number): void {
    this.curHeroId = id;
  }

  setUnHeroId(id: number): void {
    this.curUnHeroId = id;
  }

  /** Selects the first hero while none is selected. */
  getCurHero(): HeroData | undefined {
    if (!this.getHeroById(this.curHeroId) && this.heroList[0]) this.heroId = this.heroList[0].id;
    return this.getHeroById(this.curHeroId);
  }

  // ---- heroes as the tables have them ----

  getAllHeros(): readonly HeroData[] {
    this.allHeroList ??= HeroUtils.getAllHeroInfo();
    return this.allHeroList;
  }

  getUnRecruitHeroById = (id: number): HeroData | undefined => this.getAllHeros().find((hero) => hero.id === id);
  getUnRecruitHero = (): HeroData | undefined => this.getUnRecruitHeroById(this.curUnHeroId);
  getHeroDataById = (id: number): HeroData | undefined => this.getHeroById(id) ?? this.getUnRecruitHeroById(id);
  getTotalHeroCount = (): number => Object.values(HeroConfig.info).filter(({ show }) => Number(show) === 1).length;
  getFakeHeroExpData = HeroUtils.getFakeHeroExpData;

  /** Own heroes who can grow, and others whose pieces are complete. */
  getHeroRedNum(): number {
    return this.getRecruitable().length + this.heroList.filter((hero) => hero.isShowRed()).length;
  }

  /** Rows of the heroes whose pieces are complete. The city asks before any screen needs their records. */
  getRecruitable(): readonly HeroInfoRow[] {
    const rows = Object.values(HeroConfig.info).filter(({ id }) => !this.isRecruitedHeroById(id));
    return rows.filter(({ pieceid, piece }) => holds({ id: pieceid, num: piece }));
  }

  // ---- lists for screens ----

  getRecruitedHeros = (): HeroData[] => this.getHerosByOrders(this.sortType, this.curHeroKind);

  getHerosInDetailView(isSorted = true): HeroData[] {
    return marked(isSorted ? this.getHerosByOrders(this.sortType) : [...this.heroList], this.curHeroId);
  }

  getUnRecruitedHeros(): HeroData[] {
    const shown = this.getMissing().filter(({ show }) => Number(show));
    return HeroUtils.getHerosBykindKey(shown, this.curHeroKind).sort(HeroUtils.getUnRecruitSort);
  }

  getUnRecruitedHerosInView = (): HeroData[] => marked(this.getUnRecruitedHeros(), this.curUnHeroId);

  getHerosOfficialDetailView = (): HeroData[] =>
    marked(this.heroList.toSorted(HeroUtils.getOfficialHeroSort), this.curOfHeroId);

  getHerosByOrders(order: HeroSortType | undefined, kinds: number | readonly number[] = HeroKind.All): HeroData[] {
    const isWanted = ({ kind }: HeroData) => kinds === HeroKind.All || [kinds].flat().includes(kind);
    const heroes = this.heroList.filter(isWanted);
    return order === HeroSortType.carry2 ? byCarryOfShares(heroes) : heroes.sort(HeroUtils.getHeroSortCompare(order));
  }

  /** Up to `count` heroes of a row, by chance. The weakest is taken only when nobody else is left. */
  getRecruitedHeroByNum(count: number, row: HeroRow = HeroRow.front): HeroData[] {
    const left = this.getHerosByOrders(this.sortType);
    const picks: HeroData[] = [];
    while (left.length > 0 && picks.length < count) {
      const [hero] = left.splice(Math.floor((left.length - 1) * Math.random()), 1);
      if (hero?.getLoc() === row) picks.push(hero);
    }
    return picks;
  }

  /** The hero on whom the tutorial shows gear: the highest in level of those who wear a weapon, or else any gear. */
  getWearGuideHero(): HeroData | undefined {
    const heroes = this.getRecruitedHeros().toSorted((a, b) => b.level - a.level);
    const piecesOf = ({ id }: HeroData) => gear.equips()?.getEquipByHeroId(id) ?? {};
    const armed = heroes.find((hero) => piecesOf(hero)[PackEquipKind.WEAPON]);
    return armed ?? heroes.find((hero) => Object.keys(piecesOf(hero)).length > 0) ?? heroes[0];
  }

  getHeroByQuality = (quality: number): HeroData | undefined =>
    this.getRecruitedHeros().find((hero) => hero.quality === quality);

  /** How many troops the city's defenders can field together; `wanted` is how many each of them asks for. */
  getAllCityDefendTrps(wanted: Readonly<Record<number, number>>): number {
    const heroes = Object.keys(wanted).flatMap((id) => this.getHeroById(Number(id)) ?? []);
    return [...shareTroops(heroes, ({ id }) => wanted[id] ?? 0).values()].reduce((sum, troops) => sum + troops, 0);
  }

  private getMissing(): HeroData[] {
    return this.getAllHeros().filter(({ id }) => !this.isRecruitedHeroById(id));
  }
}

registerClass('HeroModel', HeroModel);
