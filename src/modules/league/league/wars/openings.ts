import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LWarCategory } from '#framework/ids/LWarCategory.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { WarRecord } from '#modules/world/world/records/wire.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { sampleLeague } from '../samples.ts';
import { ownArmyInWar, sampleArmy, sampleAttack, sampleRally } from './samples.ts';

const show = (wars: readonly WarRecord[]) => {
  const model = loadedModel(ControllerConst.League);
  model.cityWarsRefresh(wars);
  model.notify(ProtoType.LEAGUE_LOAD_WARS_RES);
};

/** The server has answered by then, and is overruled. */
const hall = (tab: LWarCategory, wars: () => readonly WarRecord[]) => ({
  args: (): [LWarCategory] => {
    showAsMember(sampleLeague);
    return [tab];
  },
  after: () => clock.after(300, () => show(wars())),
});

/** Closes by itself when the server answers that there is no war: only then it opens for good. */
const detail = (war: () => WarRecord) => ({
  args: (): [number] => {
    showAsMember(sampleLeague);
    show([war()]);
    return [1];
  },
  after: () =>
    clock.after(200, () => {
      show([war()]);
      App.ViewManager.open(ViewConst.leagueWarMore, 1);
    }),
});

const many = (count: number) => Array.from({ length: count }, (_, at) => sampleArmy(901 + at));
const me = () => lordRecord().id;

export const openings: Openings = {
  leagueWar: hall(LWarCategory.one, () => [
    sampleAttack(1, true),
    sampleAttack(2, false),
    sampleAttack(3, false, { snpc: 1, sC: '' }),
  ]),
  'leagueWar.none': hall(LWarCategory.one, () => []),
  'leagueWar.rallies': hall(LWarCategory.more, () => [
    sampleRally(1, true),
    sampleRally(2, false, { dwms: many(3), did: 902 }),
    sampleRally(3, false),
  ]),
  'leagueWar.full': hall(LWarCategory.more, () => [
    sampleRally(1, true, { ws: 0, swms: many(12), sgn: 12, et: 0, dwms: many(2), did: 902 }),
    sampleRally(2, false, { swms: many(6), dwms: many(10), dgn: 10, did: 902 }),
  ]),
  leagueWarMore: detail(() => sampleRally(1, true)),
  'leagueWarMore.onTheWay': detail(() => sampleRally(1, true, { ws: 0 })),
  'leagueWarMore.leader': detail(() =>
    sampleRally(1, true, {
      sid: me(),
      swms: [ownArmyInWar(), sampleArmy(904), sampleArmy(905, { state: TaskState.go, cd: 40 })],
    }),
  ),
  'leagueWarMore.defence': detail(() => sampleRally(1, false, { dwms: many(2), did: 902 })),
  'leagueWarMore.ownCity': detail(() =>
    sampleRally(1, false, { did: me(), dwms: [ownArmyInWar(), sampleArmy(904, { state: TaskState.go, cd: 40 })] }),
  ),
};
