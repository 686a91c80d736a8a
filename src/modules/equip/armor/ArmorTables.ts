import { toNumbers, toPair, toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Drop } from '#common/items/drops.ts';
import { product } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { AttrConfig } from '../attributes/AttrConfig.ts';
import { type Ladder, type LevelPreview, previewLevel } from '../strengthen/levelRules.ts';
import { salePrice } from '../strengthen/salePrice.ts';
import type { ArmorRow, ArmorSuitRow } from './armorRules.ts';

/** The tables of formation charts and their arithmetic. Only `ArmorVo` reads them here; all others ask `ArmorConfig`. */
export class ArmorTables {
  static init: Settings<'armor_init'> = {};
  static base: Rows<ArmorRow> = {};
  static level: Rows<{ readonly [Experience in `exp${number}`]?: number | string }> = {};
  static suit: Rows<ArmorSuitRow> = {};

  static initConfig(tables: Tables): void {
    ArmorTables.init = settingsOf(tables, 'armor_init');
    ArmorTables.base = rowsOf(tables, 'armor_base');
    ArmorTables.level = rowsOf(tables, 'armor_level');
    ArmorTables.suit = rowsOf(tables, 'armor_suit');
  }

  static getInitValue = (key: Setting<'armor_init'>): string => String(ArmorTables.init[key]?.value ?? '');
  static getBaseData = (id: number): ArmorRow | undefined => ArmorTables.base[id];

  /** What a chart gives when it is taken apart; nothing for one that can't be. */
  static getSplitDrop(id: number): number | string | undefined {
    const drop = ArmorTables.base[id]?.splitdrop;
    return Number(drop ?? 0) <= 0 ? undefined : drop;
  }

  /** The attribute of each slot, and the lord's level at which it opens. */
  static getAttrList = (): number[] => toNumbers(ArmorTables.getInitValue('attribute'), ';');
  static getOpenLv = (slot: number): number => toNumbers(ArmorTables.getInitValue('openLv'))[slot - 1] || 0;

  /** "Troops: +5.6%", of a share with so many digits behind the point. */
  static getAttrText({ attr, attrtype }: ArmorRow, value: number, digits = 1): string {
    const name = AttrConfig.getAttrName(attr);
    return attrtype === AttrType.PERCENT
      ? App.tr(20400, name, product(value, 100).toFixed(digits))
      : App.tr(20413, name, value);
  }

  // ---- levels ----

  /** What it takes to come from the level below to this one. */
  static getStengData = (level: number, quality: number): number =>
    Number(ArmorTables.level[level]?.[`exp${quality}`] ?? 0);

  static getEquipStrprob = (): number => Number(ArmorTables.getInitValue('strprob'));

  static getEquipLvUpCost(exp: number): Drop {
    const { k, v } = toPair(ArmorTables.getInitValue('needMoney'));
    return { id: k, c: salePrice(v * exp, ControllerConst.ArmorFoster, 0) };
  }

  /** The levels of a quality. No chart rises above its lord. */
  static getLadder = (quality: number): Ladder => ({
    need: (level) => ArmorTables.getStengData(level, quality),
    cap: Math.min(modelOf(ControllerConst.Avatar)?.getLv() ?? 0, Number(ArmorTables.getInitValue('lastLv'))),
  });

  static getPrevLvExp = (added: number, level: number, exp: number, quality: number): LevelPreview =>
    previewLevel(added, level, exp, ArmorTables.getLadder(quality));

  // ---- suits ----

  /** The stronger ones last. */
  static getSuitList = (): ArmorSuitRow[] => Object.values(ArmorTables.suit);
  static getSuitData = (id: number): ArmorSuitRow | undefined => ArmorTables.suit[id];

  static getSuitAddAttr = (bonuses: string, attribute: number): number | undefined =>
    toPairList(bonuses, true).find(({ k }) => k === attribute)?.v;

  // ---- room ----

  /** The room after a step, counted from 0, and its price. */
  static getDilatationData(step: number): { readonly value: number; readonly coin: number } | undefined {
    const found = toPairList(ArmorTables.getInitValue('storeMap'))[step];
    return found && { value: found.k, coin: found.v };
  }

  static getCapacity = (bought: number): number =>
    ArmorTables.getDilatationData(bought - 1)?.value ?? Number(ArmorTables.getInitValue('armorNumber'));
}
