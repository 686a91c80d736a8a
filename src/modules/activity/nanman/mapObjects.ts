import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addMapObjects } from '#modules/world/world/mapObjects.ts';
import { aboveBoss, foe, nameAt } from '#modules/world/world/sprites/foes.ts';
import { NanmanConfig } from './NanmanConfig.ts';

const { getBoss, getNpc } = NanmanConfig;

class DotNanman extends foe({ rows: getBoss, name: nameAt(2), bar: aboveBoss }) {}
class DotNMRebel extends foe({ rows: getNpc, name: nameAt(1) }) {}

addMapObjects({
  [ViewDotType.nanman]: {
    attack: 'rally',
    rowOf: getBoss,
    sprite: { DotNanman },
    popup: ViewConst.NanmanBossView,
    kills: () => ({
      count: modelOf(ControllerConst.Nanman)?.actData?.kbs ?? 0,
      limit: Math.trunc(Number(NanmanConfig.getInitValue('killLimit'))),
      line: 1491,
    }),
  },
  [ViewDotType.nm_rebel]: { attack: 'rally', rowOf: getNpc, sprite: { DotNMRebel }, popup: ViewConst.NMRebelView },
});
