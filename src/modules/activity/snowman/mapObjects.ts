import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addMapObjects } from '#modules/world/world/mapObjects.ts';
import { foe, levelAt } from '#modules/world/world/sprites/foes.ts';
import { SnowmanConfig } from './SnowmanConfig.ts';

const rowOf = SnowmanConfig.getCurrent;

class SnowmanRebel extends foe({ rows: rowOf, name: levelAt(2) }) {}

addMapObjects({
  [ViewDotType.snowman]: {
    attack: EmbattleType.Snowman,
    rowOf,
    sprite: { SnowmanRebel },
    popup: ViewConst.SnowmanRebelView,
  },
});
