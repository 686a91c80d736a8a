import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addMapObjects } from '#modules/world/world/mapObjects.ts';
import { aboveBoss, foe, nameAt } from '#modules/world/world/sprites/foes.ts';
import { ZhangJiaoConfig } from './ZhangJiaoConfig.ts';

const { getBoss, getNpc } = ZhangJiaoConfig;

class DotZhangJiao extends foe({ rows: getBoss, name: nameAt(2), bar: aboveBoss }) {}
class DotZJRebel extends foe({ rows: getNpc, name: nameAt(1) }) {}

addMapObjects({
  [ViewDotType.zhangjiao]: {
    attack: EmbattleType.ZHANGJIAO,
    rowOf: getBoss,
    sprite: { DotZhangJiao },
    popup: ViewConst.ZhangJiaoView,
  },
  [ViewDotType.zj_rebel]: {
    attack: EmbattleType.ZJREBEL,
    rowOf: getNpc,
    sprite: { DotZJRebel },
    popup: ViewConst.ZJRebelView,
  },
});
