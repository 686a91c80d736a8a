import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { type LevelPreview, previewLevel } from '../strengthen/levelRules.ts';
import { EquipConfig } from './EquipConfig.ts';
import { EquipVo } from './EquipVo.ts';

/** Pictures of empty slots by kind, from 1. */
const emptySlots = ['wuqi_png', 'v1_img_toukui_png', 'yifu_png', 'xiezi_png', 'xianglian_png', 'yinzhang_png'];
const beforeFirstId = 40000;

export const EquipUtils = {
  /** A piece that nobody owns, as it comes; nothing for an id without a row. */
  createEquipVo(id: number): EquipVo | undefined {
    const row = EquipConfig.getEquipBase(id);
    return row && new EquipVo(row);
  },

  /** The piece that stands for an empty slot. */
  getDefaultEquip: (kind: number): EquipVo | undefined =>
    emptySlots[kind - 1] ? EquipUtils.createEquipVo(beforeFirstId + kind) : undefined,

  getDefaultEquipBg: (kind: number): string => emptySlots[kind - 1] ?? '',

  getFreeEquipNumByKind: (kind: number): number => modelOf(ControllerConst.Equip)?.getIdleEquipNum(kind) ?? 0,

  getPrevLvExp: (added: number, level: number, exp: number, quality: number): LevelPreview =>
    previewLevel(added, level, exp, EquipConfig.getLadder(quality)),
};
