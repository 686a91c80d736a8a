import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addMapObjects } from '#modules/world/world/mapObjects.ts';
import { foe, levelAt } from '#modules/world/world/sprites/foes.ts';
import { ImperialCourtConfig } from './ImperialCourtConfig.ts';

const rowOf = ImperialCourtConfig.getNpc;

class ImperialCourtRebel extends foe({ rows: rowOf, name: levelAt(1) }) {}

addMapObjects({
  [ViewDotType.imperialCourt]: {
    attack: EmbattleType.imperialCourt,
    rowOf,
    sprite: { ImperialCourtRebel },
    popup: ViewConst.ImperialCourtRebelView,
  },
});
