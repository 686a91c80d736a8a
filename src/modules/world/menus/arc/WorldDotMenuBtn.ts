import type { Pair } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { tapGroup } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { WorldActionType } from '../../world/WorldEnums.ts';

const Action = WorldActionType;

const faces: Readonly<Record<WorldActionType, string>> = {
  [Action.attack]: 'v1_btn_gongji_png',
  [Action.goAttack]: 'v1_btn_gongji_png',
  [Action.teamAtk]: 'v1_btn_hewei_png',
  [Action.loar]: 'v1_btn_junzhu_png',
  [Action.detect]: 'v1_btn_zhencha_png',
  [Action.protect]: 'v1_btn_baohu_png',
  [Action.signName]: 'v1_btn_gxqm_png',
  [Action.backCity]: 'v1_btn_huicheng2_png',
  [Action.BuildDecorate]: 'v1_img_zhuangban_png',
  [Action.detail]: 'v1_btn_xiangqing_png',
  [Action.occupy]: 'v1_img_zhanling_png',
  [Action.retreat]: 'v1_btn_chejun_png',
  [Action.check]: 'v1_btn_chakan_png',
  [Action.gain]: 'v1_btn_chakan_png',
  [Action.garrison]: 'v1_btn_zhufang_png',
  [Action.battleGround]: 'v1_btn_zhanchang_png',
  [Action.goBack]: 'v1_btn_qianfan_png',
  [Action.collect]: 'v1_btn_caijin_png',
  [Action.getRes]: 'v1_btn_quchuziyuan_png',
  [Action.saveRes]: 'v1_btn_chucunziyuan_png',
  [Action.build]: 'v1_btn_jianzao_png',
  [Action.migration]: 'v1_btn_dingdianqiancheng_png',
  [Action.migrationRandom]: 'v1_btn_suijiqiancheng_png',
  [Action.dongZhuoCall]: 'v1_btn_zhaohuandongzhuo_png',
  [Action.dissolve]: 'v1_btn_jiesan_png',
  [Action.target]: 'v1_btn_mubiao_png',
  [Action.addSpeedPer25]: 'v1_btn_jiasu25p_png',
  [Action.addSpeedPer50]: 'v1_btn_jiasu50p_png',
};

/** The item that an action uses up. */
export const itemOfAction: Readonly<Record<WorldActionType, number | undefined>> = {
  [Action.migration]: ItemIds.HIGH_MIGRATION,
  [Action.migrationRandom]: ItemIds.LOW_MIGRATION,
  [Action.addSpeedPer25]: ItemIds.FAST_MOVE,
  [Action.addSpeedPer50]: ItemIds.FASTER_MOVE,
};

const WorldDotMenuBtnSkin = skin(
  { width: 92, height: 100 },
  tapGroup('clickBtn', { at: [0, 0, 92, 100] }, image('faceImg', { at: [0, 0, 92, 100] })),
  group('countGp', { at: [58, -2, 46, 26] }, frame('ui/plate'), label('countLb', { ...whole, look: 'c x night' })),
  group(
    'priceGp',
    { at: [0, 99, 92, 28] },
    frame('v1_img_jianyu_biaoti_png'),
    iconLabel('priceLb', { ...whole, iconSize: 22, gap: 2, align: 'center', look: 's night gilt' }),
  ),
);

/** One round action of a menu over the map, with what it costs. */
export class WorldDotMenuBtn extends withSkin(Component, WorldDotMenuBtnSkin) {
  private type: WorldActionType = Action.check;

  getType = (): WorldActionType => this.type;

  setClickedHandler(handler: (action: WorldActionType) => void): void {
    this.make();
    this.clickBtn.on('tap', () => handler(this.type));
  }

  /** Only the scout's button shows `scoutCost`. */
  setBtnData(action: WorldActionType, scoutCost?: Pair): void {
    this.make();
    const item = itemOfAction[action];
    const owned = item ? getItemCount(item) : 0;
    this.type = action;
    this.faceImg.source = faces[action];
    this.countGp.visible = !!item;
    this.countLb.text = formatStock(owned);
    if (item && owned === 0) this.showPrice({ k: ResourceConst.COIN, v: ItemConfig.getItemData(item)?.price ?? 0 });
    else this.showPrice(action === Action.detect ? scoutCost : undefined);
  }

  private showPrice(price: Pair | undefined): void {
    this.priceGp.visible = !!price?.v;
    if (!price?.v) return;
    this.priceLb.icon = ItemConfig.getItemIcon(price.k) ?? '';
    this.priceLb.text = formatStock(price.v);
  }
}
