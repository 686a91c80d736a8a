import { ProtoType } from '#framework/ids/ProtoType.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { attackOnCity, gathering, near, ownArmy } from '../menus/samples.ts';
import { worldModel } from '../world/neighbours.ts';
import { HelpMsg } from '../world/records/arrivals.ts';
import type { HelpRecord } from '../world/records/wire.ts';
import { WorldConfig } from '../world/WorldConfig.ts';
import { TaskState } from '../world/WorldEnums.ts';

const { MINE, ALLIANCE, EMENY } = WorldQueueTabType;

const times = { cd: 140, tcd: 300 };

const helper = (tid: number, st: TaskState): HelpRecord => ({
  tid,
  st,
  n: 'Wenzhao',
  lv: 42,
  p: near(),
  ...times,
  htrps: '20001:900;20008:700',
  hv: {
    hs: [
      { pos: 1, hid: 20001, tr: 900 },
      { pos: 5, hid: 20008, tr: 420 },
    ],
  },
});

function fillAllTabs(): void {
  const convoy = { tid: 5, mid: 5, point: near(), ...times };
  const { x: tx, y: ty } = worldModel();
  ownArmy(1);
  ownArmy(2, gathering);
  worldModel().garrisonRefreshPush([helper(3, TaskState.garrison), helper(4, TaskState.go)]);
  worldModel().compensateMsgsRefresh([convoy]);
  worldModel().worldRebelsribesPush([{ ...convoy, npcId: WorldConfig.getRebel(8)?.group ?? 0 }]);
  attackOnCity();
  worldModel().invadeWarPush({ npc: 1, tx, ty, wcd: 100, tt: 180 });
  worldModel().notify(ProtoType.CITY_LOAD_RES);
}

const full = (tab: WorldQueueTabType) => (): [WorldQueueTabType] => {
  fillAllTabs();
  return [tab];
};

export const openings: Openings = {
  WorldQueue: [MINE],
  'WorldQueue.noFriends': [ALLIANCE],
  'WorldQueue.noEnemies': [EMENY],
  'WorldQueue.armies': full(MINE),
  'WorldQueue.friends': full(ALLIANCE),
  'WorldQueue.enemies': full(EMENY),
  ArmyDetail: () => [new HelpMsg(helper(3, TaskState.garrison))],
  'ArmyDetail.marching': () => [ownArmy(1)],
  'ArmyDetail.gathering': () => [ownArmy(2, gathering)],
  ArmyAddSpeed: () => [ownArmy(1)],
  ArmyRetreat: [() => {}],
};
