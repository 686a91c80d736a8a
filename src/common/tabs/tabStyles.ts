import { App } from '#framework/App.ts';
import { DlgType, type TabType } from './TabType.ts';

export interface TabStyle {
  /** Pictures of a tab. */
  normal?: string;
  selected?: string;
  itemW?: number;
  itemH?: number;
  gap?: number;
  /** Distances of the red mark from the right and the upper edge. */
  redPRight?: number;
  redPTop?: number;
  /** Distance of the words from the lower edge. */
  contBot?: number;
  tabType?: TabType;
  dlgType?: DlgType;
}

interface TabFont {
  readonly normal: string;
  readonly selected: string;
  readonly size: number;
}

const colours = { normal: '0xaaaaaa', selected: '0xfff0c8' } as const;
export const firstTabFont: TabFont = { ...colours, size: 24 };
export const secTabFont: TabFont = { ...colours, size: 22 };

const commonDlgWidth = 580;

/** Width of the tabs of a full-screen dialog. */
const wide = (): number => 0.95 * App.StageUtils.getFullDlgWidth();

/** The chosen tab among one to five. */
const chosen = [
  'v1_btn_2_liang_png',
  'v1_btn_2_liang_png',
  'v1_btn_3_liang_png',
  'v1_btn_4_liang_png',
  'v1_btn_5_liang_png',
] as const;

export const getFirstTabParam = (count: number): TabStyle => ({
  normal: '',
  selected: chosen[count - 1],
  itemW: wide() / count,
  itemH: 60,
  gap: count === 2 ? 2 : 0,
});

export function getSecTabParam(count: number, dlgType?: DlgType): TabStyle {
  const gap = 10;
  const isCommon = dlgType !== undefined && dlgType !== DlgType.FULLSCREEN;
  return {
    normal: 'v1_btn_2_biaoqiananniu_png',
    selected: 'v1_btn_2_biaoqiananniu1_png',
    itemW: ((isCommon ? commonDlgWidth - 40 : wide()) - gap * (count - 1)) / count,
    itemH: 60,
    gap,
    redPRight: 5,
    redPTop: 0,
  };
}
