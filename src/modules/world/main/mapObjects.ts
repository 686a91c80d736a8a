import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addMapObjects } from '../world/mapObjects.ts';
import { DotCity, DotSysCity } from '../world/sprites/cities.ts';
import { DotCamp, DotRebel, DotRebelBoss } from '../world/sprites/foes.ts';
import { DotMine, DotMineShow } from '../world/sprites/mines.ts';
import { WorldConfig } from '../world/WorldConfig.ts';

/** What always stands on the map. */
addMapObjects({
  [ViewDotType.playerCity]: { attack: EmbattleType.CITY, sprite: { DotCity } },
  [ViewDotType.systemCity]: { rowOf: WorldConfig.getCity, sprite: { DotSysCity } },
  [ViewDotType.mine]: { attack: EmbattleType.MINE, rowOf: WorldConfig.getMine, sprite: { DotMine, DotMineShow } },
  [ViewDotType.rebel]: {
    attack: EmbattleType.REBEL,
    rowOf: WorldConfig.getRebel,
    sprite: { DotRebel },
    popup: ViewConst.RebelView,
  },
  [ViewDotType.rebelBoss]: {
    attack: 'rally',
    rowOf: WorldConfig.getHead,
    sprite: { DotRebelBoss },
    popup: ViewConst.RebelBossView,
  },
  [ViewDotType.camp]: { attack: 'rally', rowOf: WorldConfig.getCamp, sprite: { DotCamp }, popup: ViewConst.CampView },
});
