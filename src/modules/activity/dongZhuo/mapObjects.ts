import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addMapObjects } from '#modules/world/world/mapObjects.ts';
import { aboveBoss, foe, nameAt } from '#modules/world/world/sprites/foes.ts';
import { DongZhuoConfig } from './DongZhuoConfig.ts';

const { getBoss, getNpc } = DongZhuoConfig;

class DotDongZhuo extends foe({ rows: getBoss, name: nameAt(2), bar: aboveBoss, swords: 100 }) {}
class DotDZRebel extends foe({ rows: getNpc, name: nameAt(1) }) {}

addMapObjects({
  [ViewDotType.dongzhou]: {
    attack: 'rally',
    rowOf: getBoss,
    sprite: { DotDongZhuo },
    popup: ViewConst.DongZhuoView,
    kills: () => ({
      count: modelOf(ControllerConst.DongZhuo)?.actData?.kbn ?? 0,
      limit: Math.trunc(Number(DongZhuoConfig.getInitValue('killLimit'))),
      line: 20201,
    }),
  },
  [ViewDotType.dz_rebel]: {
    attack: EmbattleType.DZREBEL,
    rowOf: getNpc,
    sprite: { DotDZRebel },
    popup: ViewConst.DZRebelView,
  },
});
