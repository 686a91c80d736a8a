import { AttrIds } from '#framework/ids/AttrIds.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { type AttrVo, findAttr } from '#modules/equip/attributes/AttrVo.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { HeroAttrType, HeroRow } from '../HeroConst.ts';
import { getQualityPlusStr } from '../HeroLookRules.ts';
import type { HeroRecord } from '../messages.ts';
import { gear, gearKinds } from '../neighbours.ts';
import { DotCache } from './DotCache.ts';
import { HeroGrowth } from './HeroGrowth.ts';

const isOpen = (system: number): boolean => AvatarUtil.getIsSysOpen(system, false);

/** A hero: the player's own, one of the tables only, or another player's. `HeroUtils` makes the records. */
export class HeroData extends HeroGrowth {
  /** Set by the model for the list that it was last asked for. */
  isSelected = false;
  /** The share of his troops that is left in an expedition. */
  bloodPer = 1;
  /** 1: he holds a civil office, a military one. */
  ifc = 0;
  ofc = 0;
  private readonly dots = new DotCache();

  override initDataByServer(record: HeroRecord | undefined): void {
    super.initDataByServer(record);
    this.dots.clear();
  }

  getAttrById(id: number): AttrVo | undefined {
    return findAttr(this.attrBase, id) ?? findAttr(this.attrAttach, id);
  }

  getAttrValById(id: number): number {
    return this.getAttrById(id)?.value ?? 0;
  }

  getBaseAttrVal(id: number): number {
    return findAttr(this.attrdetail[HeroAttrType.BASE], id)?.value ?? 0;
  }

  getExtraAttrVal(id: number): number {
    return findAttr(this.attrdetail[HeroAttrType.EXTRA], id)?.value ?? 0;
  }

  /** Troops, attacks and defences. */
  getShowAttachAttrs(): AttrVo[] {
    return this.attrAttach
      .filter(({ id }) => id >= AttrIds.TROOPS && id <= AttrIds.TACTDEF)
      .sort((a, b) => a.id - b.id);
  }

  getSc(): number {
    return Math.floor(this.sc);
  }

  getQualityPlusStr(): string {
    return getQualityPlusStr(this.quality);
  }

  getTroops(): number {
    return this.leapTrp;
  }

  getTroopsMax(): number {
    return Math.floor(findAttr(this.attrAttach, AttrIds.TROOPS)?.value ?? 0);
  }

  /** With what the formation chart of that position adds. */
  getTroopsMaxInArmor(position: number): number {
    return this.getTroopsMax() + (gear.charts()?.getArmorTroops(this, position) ?? 0);
  }

  getLeftBlood(): number {
    return Math.ceil(this.bloodPer * this.getTroopsMax());
  }

  getLeftBloodInArmor(position: number): number {
    return Math.ceil(this.bloodPer * this.getTroopsMaxInArmor(position));
  }

  getBloodPercentStr(): string {
    return `${Math.ceil(100 * this.bloodPer)}%`;
  }

  getIsOut(): boolean {
    return this.w === 1;
  }

  getIsCaptured(): boolean {
    return this.c === 1;
  }

  getIsDead(): boolean {
    return this.d === 1;
  }

  getIsNotCanBattle(): boolean {
    return this.getIsOut() || this.getIsCaptured() || this.getIsDead();
  }

  getLoc(): HeroRow {
    return this.kind === HeroKind.Infantry || this.kind === HeroKind.Sowar ? HeroRow.front : HeroRow.back;
  }

  /** Id of the wings that he wears. */
  getMyHeroFeatId(): number | undefined {
    return gear.wings()?.getFeatherVoByHid(this.id)?.id;
  }

  // ---- red dots ----

  isShowRed(): boolean {
    return this.dots.get('any', () => (this.isOwn ? this.canTakeStep() : this.isCanRecruit())) > 0;
  }

  getAttrRedNum(): number {
    return this.dots.get('level', () => this.isCanLvUp());
  }

  getExeRedNum(): number {
    return this.dots.get(
      'exercise',
      () => isOpen(SystemId.heroPractice) && (this.canAdvanceQuality() || this.getIsCanExercise()),
    );
  }

  getStarRedNum(): number {
    return this.dots.get(
      'star',
      () => isOpen(SystemId.starSouls) && (this.isCanStarSoulBreak() || this.isCanActiveStarSoul()),
    );
  }

  getFetterRedNum(): number {
    return this.dots.get('bond', () => isOpen(SystemId.bonds) && this.getCanFetter());
  }

  getVeinRedNum(): number {
    return this.dots.get('vein', () => isOpen(SystemId.meridians) && this.isCanOpenMeridians());
  }

  getSkillRedNum(): number {
    return this.dots.get('skills', () => isOpen(SystemId.heroSkills) && this.getCanvUpSkilNum());
  }

  getArtfiactRedNum(): number {
    return this.dots.get('freeRelic', () => {
      const relics = gear.relics();
      const hasSlot = this.quality >= Number(HeroConfig.getInitValueByKey('openArtifact'));
      return hasSlot && !relics?.getArtifactByHid(this.id) && relics?.getHasFreeArtifactByHid(this.kind);
    });
  }

  getArtfiactUpNum(): number {
    return this.dots.get('wornRelic', () => {
      const relic = gear.relics()?.getArtifactByHid(this.id);
      return relic?.getIsCanLvUp() || relic?.getIsCanQualityUp();
    });
  }

  getEquipsCanUseRedNum(): number {
    return this.dots.get('freeGear', () => {
      const equips = gear.equips();
      const worn = equips?.getEquipByHeroId(this.id);
      const isUnlocked = (kind: number) => this.quality >= (HeroConfig.rules.gearOpening(kind) ?? Infinity);
      return equips && gearKinds.some((kind) => !worn?.[kind] && equips.getIdleEquipNum(kind) > 0 && isUnlocked(kind));
    });
  }

  getEquipsRedNum(): number {
    return this.dots.get('wornGear', () =>
      Object.values(gear.equips()?.getEquipByHeroId(this.id) ?? {}).some((piece) => piece?.getIsCanEquipLvUp()),
    );
  }

  /** On his page: what is closed to the lord has no dot there. */
  private canTakeStep(): boolean {
    return (
      this.getAttrRedNum() > 0 ||
      this.getExeRedNum() > 0 ||
      this.getStarRedNum() > 0 ||
      this.getFetterRedNum() > 0 ||
      this.getVeinRedNum() > 0 ||
      this.getCanActiviteLifeNum()
    );
  }
}
