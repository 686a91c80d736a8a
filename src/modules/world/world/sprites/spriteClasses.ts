/*
 * Ties names to sprite classes in two steps: `spriteOfKind` leads from a kind of object to a
 * `WorldUI` name, and the registered table leads from that name to a class. Registration happens
 * on import, so this module must load before a class is looked up by name.
 */
import { registerClasses } from '#engine/classes.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldUI } from '../WorldEnums.ts';
import { DotCity, DotSysCity } from './cities.ts';
import type { DotBase } from './DotBase.ts';
import * as foes from './foes.ts';
import * as buildings from './leagueBuildings.ts';
import { DotMine, DotMineShow } from './mines.ts';

/**
 * The type demands a class for each `WorldUI` name, `DotMineShow` included, though no kind below
 * leads to it. The spreads pick up what their modules export, so `DotLeagueBuilding`, which is not
 * exported, stays out.
 */
const classes: Record<WorldUI, new () => DotBase> = {
  DotCity,
  DotSysCity,
  DotMine,
  DotMineShow,
  ...buildings,
  ...foes,
};
registerClasses(classes);

/** The sprite of each kind of object, by the name of its pool. */
export const spriteOfKind: Readonly<Partial<Record<ViewDotType, WorldUI>>> = {
  [ViewDotType.playerCity]: WorldUI.DotCity,
  [ViewDotType.systemCity]: WorldUI.DotSysCity,
  [ViewDotType.mine]: WorldUI.DotMine,
  [ViewDotType.rebel]: WorldUI.DotRebel,
  [ViewDotType.rebelBoss]: WorldUI.DotRebelBoss,
  [ViewDotType.fort]: WorldUI.DotFort,
  [ViewDotType.leagueMine]: WorldUI.DotLeagueMine,
  [ViewDotType.bartizan]: WorldUI.DotBartizan,
  [ViewDotType.depot]: WorldUI.DotDepot,
  [ViewDotType.nanman]: WorldUI.DotNanman,
  [ViewDotType.nm_rebel]: WorldUI.DotNMRebel,
  [ViewDotType.dongzhou]: WorldUI.DotDongZhuo,
  [ViewDotType.dz_rebel]: WorldUI.DotDZRebel,
  [ViewDotType.zhangjiao]: WorldUI.DotZhangJiao,
  [ViewDotType.zj_rebel]: WorldUI.DotZJRebel,
  [ViewDotType.camp]: WorldUI.DotCamp,
  [ViewDotType.threeCamp]: WorldUI.ThreeCountry,
  [ViewDotType.threeBoss]: WorldUI.ThreeCountryBoss,
  [ViewDotType.imperialCourt]: WorldUI.ImperialCourtRebel,
  [ViewDotType.snowman]: WorldUI.SnowmanRebel,
};
