import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { dotNear, ownArmy } from '#modules/world/menus/samples.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { LeagueBuildType } from '../LeagueEnums.ts';
import { LeagueTowerInfoVo } from '../records/LeagueTowerInfoVo.ts';
import type { LeagueRecord } from '../records/wire.ts';
import { sampleLeague } from '../samples.ts';
import { sampleArmies, sampleBuildings, sampleShares } from './samples.ts';

const model = () => loadedModel(ControllerConst.League);
const { level4: leader, level1: member } = LeagueJobId;
const { fort, bartizan, leagueMine, depot } = ViewDotType;

/** The server has answered by then, and is overruled. */
const told =
  (notice: keyof typeof ProtoType, ...details: (() => unknown)[]) =>
  () =>
    clock.after(300, () =>
      model().notifyView(
        model(),
        ProtoType[notice] as typeof ProtoType.LEAGUE_LOAD_BUILD_RES,
        ...details.map((make) => make()),
      ),
    );

const building =
  (t: ViewDotType, tid: number, more: Partial<DotRecord> = {}, of: LeagueJobId = leader) =>
  (): [ViewDotMsg] => {
    showAsMember({ ...sampleLeague, of });
    return [
      dotNear({ t, tid, lbid: 1, cpl: 1, pg: 18_000, sp: 0, lid: sampleLeague.id ?? 0, ln: 'Jade River', ...more }),
    ];
  };

const list = (kind: LeagueBuildType, more: LeagueRecord = {}) => ({
  args: (): [] => {
    showAsMember(sampleLeague);
    return [];
  },
  after: () =>
    clock.after(300, () => {
      const { league } = model();
      league?.refreshDatasByService({ builds: sampleBuildings(), ...more });
      App.ViewManager.getOpenView(ViewConst.LeagueBuild)?.changeTab(kind);
      model().notify(ProtoType.LEAGUE_LOAD_BUILD_RES);
    }),
});

const victim = (name: string, harm: number) =>
  new LeagueTowerInfoVo({
    aid: harm,
    name,
    lv: 31,
    ic: 3,
    wid: 1,
    vipLv: 2,
    totalHarm: harm,
    htrps: [{ k: 20005, v: 1200 }],
    is: [{ pos: 1, hid: 20005, star: 3, quality: 3, harm }],
  });

const cargo = { t: WorldTaskType.leagueDepotSave, ob: [4, 5, 6].map((k) => ({ k, v: k * 1234 })) };

export const openings: Openings = {
  LeagueBuild: list(LeagueBuildType.fort),
  'LeagueBuild.towers': list(LeagueBuildType.bartizan),
  'LeagueBuild.mines': list(LeagueBuildType.mine),
  'LeagueBuild.depot': list(LeagueBuildType.depot),
  'LeagueBuild.noFort': list(LeagueBuildType.mine, { builds: [] }),
  LeagueBuildCreate: {
    args: building(fort, 101, { cpl: 0, pg: 9000, sp: 30 }),
    after: told('LEAGUE_BUILD_LOOK_TROOP_RES', () => sampleArmies().slice(0, 3)),
  },
  'LeagueBuildCreate.nobody': building(bartizan, 201, { cpl: 0, pg: 0, delCd: 300 }, member),
  LeagueFortGrassion: {
    args: building(fort, 101, { pg: 36_000 }),
    after: told('LEAGUE_BUILD_LOOK_TROOP_RES', sampleArmies),
  },
  LeagueFortGain: [],
  LeagueMine: {
    args: building(leagueMine, 302, { extCd: 70_000 }),
    after: told('LEAGUE_MINE_COLLECT_RES', () => sampleArmies().slice(0, 3)),
  },
  LeagueBartizan: {
    args: building(bartizan, 201),
    after: told(
      'LEAGUE_TOWER_HARM_RES',
      () => 15_400,
      () => [victim('Iron Claw', 900), victim('Black Sail', 640)],
    ),
  },
  LeagueDepot: { args: building(depot, 401), after: told('LEAGUE_DEPOT_LOOK_RES', sampleShares) },
  'LeagueDepot.other': building(depot, 401, { lid: 78 }),
  LeagueDepotSave: {
    args: building(depot, 401),
    after: told(
      'LEAGUE_DEPOT_LOOK_RES',
      sampleShares,
      () => 120_000,
      () => 900_000,
    ),
  },
  LeagueDepotGet: { args: building(depot, 401), after: told('LEAGUE_DEPOT_LOOK_RES', sampleShares) },
  LeagueDepotResView: () => [ownArmy(1, cargo)],
};
