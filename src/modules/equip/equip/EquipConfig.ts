import { type Pair, toNumbers, toPairList } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Drop } from '#common/items/drops.ts';
import { product } from '#common/text/decimals.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { gatheredExp, type Ladder } from '../strengthen/levelRules.ts';

export interface EquipRow {
  readonly id: number;
  readonly name?: string;
  readonly icon?: string;
  readonly desc?: string;
  readonly strexp?: number | string;
  readonly show?: number;
  readonly type?: number;
  readonly splitdrop?: number | string;
  readonly kind?: number;
  readonly quality?: number;
  /** What it can roll, each as "id,weight;…": suits, base attributes, extra attributes. */
  readonly suitid?: string;
  readonly weight?: string;
  readonly attrweight?: string;
  /** Begins with the number of extra attributes that it gets. */
  readonly numberweight?: number | string;
}

export interface EquipSuitRow {
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  /** Pieces that a hero must wear. */
  readonly equipnum: number;
  /** A picture behind its icon. */
  readonly quality: string;
}

interface AttachRow {
  readonly attribute: number;
  /** The lowest and the highest value. */
  readonly basevalue: number | string;
  /** 1: a flat amount; else a share. */
  readonly type: number;
  readonly strengvalue: number | string;
}

/** The tables of equipment, and what strengthening and more room cost. */
export class EquipConfig {
  static init: Settings<'equip_init'> = {};
  static base: Rows<EquipRow> = {};
  static suit: Rows<EquipSuitRow> = {};
  static level: Rows<{ readonly levelid: number; readonly [experience: `exp${number}`]: number }> = {};
  static attach: Rows<AttachRow> = {};
  private static production: Settings<'production_init'> = {};
  private static maxLevel: number | undefined;

  static initConfig(tables: Tables): void {
    EquipConfig.init = settingsOf(tables, 'equip_init');
    EquipConfig.base = rowsOf(tables, 'equip_ebase');
    EquipConfig.suit = rowsOf(tables, 'equip_suit');
    EquipConfig.level = rowsOf(tables, 'equip_level');
    EquipConfig.attach = rowsOf(tables, 'equip_attach');
    EquipConfig.production = settingsOf(tables, 'production_init');
    EquipConfig.maxLevel = undefined;
  }

  static getInitValue = (name: Setting<'equip_init'>): number | string | undefined => EquipConfig.init[name]?.value;
  static getEquipBase = (id: number): EquipRow | undefined => EquipConfig.base[id];
  static getEquipAttach = (id: number): AttachRow | undefined => EquipConfig.attach[id];
  static getSuitById = (id: number): EquipSuitRow | undefined => EquipConfig.suit[id];
  static getSuitIcon = (id = 0): string => EquipConfig.suit[id]?.icon ?? '';

  /** Experience from the level below to this one. */
  static getEquipLvUpExp = (level: number, quality: number): number =>
    Number(EquipConfig.level[level]?.[`exp${quality}`] ?? 0);

  static getEquipLvMax(): number {
    EquipConfig.maxLevel ??= Math.max(0, ...Object.values(EquipConfig.level).map(({ levelid }) => levelid));
    return EquipConfig.maxLevel;
  }

  static getLadder = (quality: number): Ladder => ({
    need: (level) => EquipConfig.getEquipLvUpExp(level, quality),
    cap: EquipConfig.getEquipLvMax(),
  });

  static getEquipLvUpCost = (exp: number): Drop => ({
    id: ResourceConst.SILVER,
    c: Number(EquipConfig.getInitValue('needMoney')) * exp,
  });

  /** The silver that taking a piece apart gives back. */
  static getStrengCost(quality: number, level: number, exp: number): Pair[] | undefined {
    if (!level || !EquipConfig.getEquipLvUpExp(1, quality)) return undefined;
    const { id, c } = EquipConfig.getEquipLvUpCost(gatheredExp(level, exp, EquipConfig.getLadder(quality).need));
    return [{ k: id, v: Math.floor(product(Number(EquipConfig.production.splitReturn?.value ?? 0), c)) }];
  }

  /** What a level adds to a base attribute. */
  static getEquipStrengValue = (attachment: number): number =>
    toNumbers(EquipConfig.attach[attachment]?.strengvalue)[0] ?? 0;

  /** The share of its experience that a piece hands on as a material. */
  static getEquipStrprob = (): number => Number(EquipConfig.getInitValue('strprob') ?? 0);

  /** The step of more room that is offered after `bought` steps; nothing after the last. */
  static getExpandCost(bought: number): { readonly cap: number; readonly cost: Drop } | undefined {
    const step = toPairList(String(EquipConfig.getInitValue('addContent') ?? ''), true)[bought];
    return step && { cap: step.k, cost: { id: ResourceConst.COIN, c: step.v } };
  }
}
