import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addMapObjects } from '#modules/world/world/mapObjects.ts';
import { foe, levelAt, nameAt } from '#modules/world/world/sprites/foes.ts';
import { CampConfig } from './CampConfig.ts';

const { getBossDataById, getNpc } = CampConfig;

class ThreeCountry extends foe({ rows: getNpc, badge: levelAt(1), flag: [-46, 0] }) {}
class ThreeCountryBoss extends foe({ rows: getBossDataById, name: nameAt(2), flag: [-110, -10] }) {}

addMapObjects({
  [ViewDotType.threeCamp]: {
    attack: EmbattleType.threeCamp,
    rowOf: getNpc,
    sprite: { ThreeCountry },
    popup: ViewConst.ThreeCountryView,
  },
  [ViewDotType.threeBoss]: {
    attack: 'rally',
    rowOf: getBossDataById,
    sprite: { ThreeCountryBoss },
    popup: ViewConst.ThreeCountryBossView,
    kills: () => ({
      count: modelOf(ControllerConst.CampBattle)?.actData?.kbn ?? 0,
      limit: Math.trunc(Number(CampConfig.getInitValue('killLimit'))),
      line: 1418,
    }),
  },
});
