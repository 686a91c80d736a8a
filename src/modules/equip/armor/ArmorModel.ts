import type { Pair } from '#common/cells/pairs.ts';
import { product, sum } from '#common/text/decimals.ts';
import { registerClass } from '#engine/classes.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroAttrType } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { ArmorConfig } from './ArmorConfig.ts';
import { positions } from './ArmorConst.ts';
import { ArmorStock } from './ArmorStock.ts';
import type { ArmorVo } from './ArmorVo.ts';
import { type ArmorSuitRow, comparedValue, countForSuit, type SuitState, suitOf } from './armorRules.ts';

/** One of the six slots of a position. */
export interface ArmorSlot {
  readonly index: number;
  readonly openLv: number;
  readonly attrId: number;
  readonly isOpen: boolean;
  readonly data: ArmorVo | undefined;
}

/** Formation charts: what they give to each position, and what could be improved there. */
export class ArmorModel extends ArmorStock {
  /** The position whose slots were asked for last. */
  pos = 0;

  /** Made anew at each call: a list that was kept would change under its holder, and miss a new level of the lord. */
  getSlotDatas(position: number): ArmorSlot[] {
    this.pos = position;
    const level = modelOf(ControllerConst.Avatar)?.getLv() ?? 0;
    const worn = this.getArmorByPos(position);
    return ArmorConfig.getAttrList().map((attrId, at) => {
      const [index, openLv] = [at + 1, ArmorConfig.getOpenLv(at + 1)];
      const data = this.getArmorVoByUid(index, worn.find(({ k }) => k === index)?.v ?? '');
      return { index, openLv, attrId, isOpen: openLv <= level, data };
    });
  }

  /** The chart in a slot, by the slot's number less 1. */
  getSlotData = (at: number): ArmorVo | undefined => this.getSlotDatas(this.pos)[at]?.data;

  // ---- suits ----

  getMySuit = (charts: readonly ArmorVo[]): SuitState => suitOf(charts, ArmorConfig.getSuitList());

  /** `id` is 0 unless the suit is active. */
  getSuitEffect(charts: readonly ArmorVo[], suit: ArmorSuitRow, mayActivate: boolean): { id: number; hasNum: number } {
    const hasNum = countForSuit(charts, suit);
    return { id: mayActivate && hasNum >= suit.num ? suit.id : 0, hasNum };
  }

  getSuitBonus = ({ vo, isTrue }: SuitState, attribute: number): number =>
    (isTrue && vo && ArmorConfig.getSuitAddAttr(vo.attr, attribute)) || 0;

  // ---- what could be done ----

  isNoWearArmor = (slot: number): boolean => this.unworn().some(({ index }) => index === slot);

  isReplaceArmor = (worn: ArmorVo, slot: number): boolean =>
    this.unworn().some((chart) => chart.index === slot && comparedValue(chart.value) > comparedValue(worn.value));

  /** A free chart fits the open slot, and is better than what it holds. */
  canImprove = ({ index, isOpen, data }: ArmorSlot): boolean =>
    data ? this.isReplaceArmor(data, index) : isOpen && this.isNoWearArmor(index);

  getHeroPosRed = (slots: readonly ArmorSlot[]): boolean => slots.some(this.canImprove);

  isStrengthen = (chart: ArmorVo): boolean => !chart.isFullLv() && this.getUsedRoom() > 0;
  getIsStrengthen = (position: number): boolean => this.getChartsAt(position).some(this.isStrengthen);
  getMainIsStrengthen = (): boolean => positions.some(this.getIsStrengthen);

  // ---- troops ----

  /** The share of more troops at a position. A suit adds to it only beside a chart for troops. */
  getArmorAttrByPos(position: number): Pair | undefined {
    const charts = this.getChartsAt(position);
    const share = charts.findLast(({ row }) => row?.attr === AttrIds.TROOPS)?.value ?? 0;
    if (share <= 0) return undefined;
    return { k: AttrIds.TROOPS, v: sum(share, this.getSuitBonus(this.getMySuit(charts), AttrIds.TROOPS)) };
  }

  getArmorTroops(hero: Pick<HeroData, 'attrdetail'>, position: number): number {
    const bonus = this.getArmorAttrByPos(position);
    const base = hero.attrdetail[HeroAttrType.BASE]?.find(({ id }) => id === bonus?.k);
    return bonus && base ? Math.floor(product(base.value, bonus.v)) : 0;
  }
}

registerClass('ArmorModel', ArmorModel);
