import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { fingerAt } from '../guide.ts';
import { CommonMidTabSkin, TabSelSkin } from './BtnTabSkin.ts';
import { BtnTabIconType, type TabRecord } from './TabRecord.ts';

const icons: Readonly<Record<number, string>> = {
  [BtnTabIconType.WAR]: 'v1_img_zhanzheng_png',
  [BtnTabIconType.ECONOMY]: 'v1_img_jingji_png',
  [BtnTabIconType.SUP]: 'v1_img_fuzhu1_png',
  [BtnTabIconType.SWORD]: 'v1_img_sx_gj_png',
  [BtnTabIconType.SHILD]: 'v1_img_sx_fy_png',
  [BtnTabIconType.HORSE]: 'v1_img_sx_mp_png',
};

/** Tabs to which the tutorial points: their names, and the fingers that do. */
const fingers = [
  [10018, 'hero_exercise_tab'],
  [5512, 'task_daily_tab'],
  [5523, 'task_achieve_tab'],
  [1517, 'battle_elite_tab'],
  [20030, 'leaguetreasure_my_tab'],
  [20031, 'leaguetreasure_helplist_tab'],
  [1204, 'passGeneral_shop_tab'],
  [7002, 'official_military_tab'],
  [3181, 'activity_rebel_tab_btn'],
] as const;

const words = { chosen: 'c b', plain: 'c b night muted' } as const;

/** A tab of a `ButtonList`, unless its screen has a class of its own for them. */
export class BtnTab extends rowOf(TabSelSkin)<TabRecord> {
  protected override dataChanged(): void {
    const { name, selected, looks, tabIconType: icon, isShowRed, redType } = this.data;
    fingerAt(this, fingers.find(([text]) => App.tr(text) === name)?.[1]);
    this.tabImg.source = selected ? looks.selected : looks.normal;
    this.tabImg.bottom = selected ? 0 : looks.sink;
    this.lbName.text = name;
    this.lbName.look = selected ? words.chosen : words.plain;
    this.iconImg.source = icons[icon];
    this.iconImg.visible = icon in icons;
    this.lockImg.visible = icon === BtnTabIconType.LOCK;
    const count = isShowRed > 9 ? '9+' : isShowRed;
    this.redGrp.value = isShowRed > 0 && (redType === 1 || count);
  }

  /** A long name shrinks, and leaves room for the pictures beside it. */
  protected override arranged(width: number, height: number): void {
    const pictures = [this.iconImg, this.lockImg].filter(({ visible }) => visible).length;
    this.lbName.maxWidth = width - 10 - 30 * pictures;
    super.arranged(width, height);
  }
}

/** A smaller record is enough for it. */
export class CommonMidTab extends rowOf(CommonMidTabSkin)<{
  readonly name: string;
  readonly isSelect: boolean;
  readonly isShow: boolean;
}> {
  protected override dataChanged(): void {
    const { name, isSelect, isShow } = this.data;
    this.bgImg.source = isSelect ? 'v1_btn_zhong_zbqb_s_png' : 'v1_btn_zhong_zbqb_png';
    this.txtLb.text = name;
    this.txtLb.look = isSelect ? words.chosen : words.plain;
    this.visible = isShow;
  }
}
