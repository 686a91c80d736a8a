import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { addMapObjects } from '../world/mapObjects.ts';
import { DotCity, DotSysCity } from '../world/sprites/cities.ts';
import { DotCamp, DotRebel, DotRebelBoss } from '../world/sprites/foes.ts';
import { DotMine, DotMineShow } from '../world/sprites/mines.ts';
import { WorldConfig } from '../world/WorldConfig.ts';

/** What always stands on the map. */
addMapObjects({
  [ViewDotType.playerCity]: { sprite: { DotCity } },
  [ViewDotType.systemCity]: { rowOf: WorldConfig.getCity, sprite: { DotSysCity } },
  [ViewDotType.mine]: { rowOf: WorldConfig.getMine, sprite: { DotMine, DotMineShow } },
  [ViewDotType.rebel]: { rowOf: WorldConfig.getRebel, sprite: { DotRebel }, popup: ViewConst.RebelView },
  [ViewDotType.rebelBoss]: { rowOf: WorldConfig.getHead, sprite: { DotRebelBoss }, popup: ViewConst.RebelBossView },
  [ViewDotType.camp]: { rowOf: WorldConfig.getCamp, sprite: { DotCamp }, popup: ViewConst.CampView },
});
