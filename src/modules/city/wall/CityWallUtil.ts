import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { BuildUtil } from '#modules/build/build/BuildUtil.ts';
import type { TrapRow } from '#modules/build/build/tables/rows.ts';
import { buffSum } from '#modules/build/build/tables/tables.ts';
import { ArmyOrderType, TrapType } from './CityWallConst.ts';
import type { CityWallVo } from './CityWallVo.ts';

/** The picture of a kind, and the page of help that tells against whom it is strong. */
const looks: Readonly<Record<number, { readonly picture: string; readonly help: number }>> = {
  [TrapType.WOOD]: { picture: 'v1_img_gunmu_png', help: 71 },
  [TrapType.HORSE]: { picture: 'v1_img_juma_png', help: 72 },
  [TrapType.STONE]: { picture: 'v1_img_leishi_png', help: 73 },
  [TrapType.ROCKET]: { picture: 'v1_img_huojian_png', help: 74 },
};

const orders: Readonly<Record<number, number>> = {
  [ArmyOrderType.SCORE]: 3728,
  [ArmyOrderType.ARRIVE]: 3729,
  [ArmyOrderType.CUSTOM]: 3730,
};

const ofKind = (kind: number): TrapRow[] => Object.values(BuildConfig.trap).filter(({ type }) => type === kind);

/** Rules of the wall and its traps. */
export const CityWallUtil = {
  kinds: Object.values(TrapType),

  getCwvo: (): CityWallVo | undefined => modelOf(ControllerConst.CityWall)?.getCwvo(),

  /** The trap of a kind that is made at the wall's level; 0 while the kind is locked. */
  getMakeTrapId(kind: number): number {
    const level = BuildUtil.getWallLvl();
    const open = ofKind(kind).filter(({ walllv }) => walllv <= level);
    return (
      open.reduce<TrapRow | undefined>((best, row) => (best && best.walllv >= row.walllv ? best : row), undefined)
        ?.id ?? 0
    );
  },

  /** What is made of a kind; while it is locked, its first trap. */
  getTrapOf: (kind: number): TrapRow | undefined =>
    BuildConfig.trap[CityWallUtil.getMakeTrapId(kind)] ?? ofKind(kind)[0],

  /** Seconds that making `count` traps takes. */
  getMakeCostTime: (trap: number, count: number): number =>
    (((BuildConfig.trap[trap]?.time ?? 0) / 1000) * count) / (1 + buffSum(EffectTypeIds.TrapProduce)),

  /** What making `count` traps costs: items (`i`) and amounts (`c`). */
  getMakeCostRes: (trap: number, count: number): { readonly i: number; readonly c: number }[] =>
    (BuildConfig.trapMakeCost[trap] ?? []).map(([i, amount]) => ({ i, c: Math.ceil(amount * count) })),

  /** How many of each kind have room. */
  getTrapCapacity: (): number =>
    Math.floor((BuildConfig.wall[BuildUtil.getWallLvl()]?.trapnum ?? 0) * (1 + buffSum(EffectTypeIds.TrapStore))),

  getArmyOrderLb: (order: number | undefined): string => (order && orders[order] ? App.tr(orders[order]) : ''),
  getTrapRestrainDesc: (kind: number): string => (looks[kind] ? TipsConfig.getHelpContent(looks[kind].help) : ''),
  getTrapImg: (kind: number): string => looks[kind]?.picture ?? '',
};
