import { expect, test, vi } from 'vitest';
import type { StatePlate } from '#common/bars/StatePlate.ts';
import { App } from '#framework/App.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import { startClient } from '#tests/support/client.ts';
import { standIn } from '#tests/support/standIn.ts';

const army = () => ({ getCd: () => 62_000, getCdPercent: () => 0.5 });
const { EMENY, ALLIANCE, MINE } = WorldQueueTabType;

test.each([
  [{}, []],
  [{ own: 2 }, [['2 marches', MINE]]],
  [
    { enemies: 1, friends: 3, own: 1 },
    [
      ['1 march', MINE],
      ['3 guests', ALLIANCE],
      ['1 enemy', EMENY],
    ],
  ],
])('armies on their way: %j', async (count: { enemies?: number; friends?: number; own?: number }, shown) => {
  const client = await startClient({ account: 'mid' });
  const many = (length = 0) => Array.from({ length }, army);
  const none = () => [];
  const world = Object.assign(new BaseModel(), {
    getEnemyToMeList: none,
    getInvadeWarVo: () => undefined,
    getRsbMsgs: () => many(count.enemies),
    getHelpMsgList: none,
    getLeagueDepotMsgs: () => many(count.friends),
    getCompenstateMsgs: none,
    getTaskMsgList: () => many(count.own),
  });
  world.addListenerView(ViewConst.HomeHead, ViewConst.HomeUi);
  standIn(ControllerConst.World, world);
  world.notifyView(world, ProtoType.REMOVETASK_PUSH);
  await client.wait(50);
  const open = vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  const plates: StatePlate[] = ['ownArmies', 'guests', 'enemyBtn'].flatMap((name) => client.find(name) ?? []);
  for (const plate of plates) await client.tap(plate);
  expect(plates.map(({ nameLb }, at) => [nameLb.text, open.mock.calls[at]?.[1]])).toEqual(shown);
  expect(plates.every(({ moreLb }) => moreLb.text === '1m02s')).toBe(true);
});

test('plates over the line of quests share its width', async () => {
  const client = await startClient({ account: 'mid' });
  await client.wait(50);
  const { children, width } = client.find('plateGrp');
  const last: StatePlate = children.at(-1);
  expect(children.length).toBeGreaterThan(1);
  expect(Math.abs(last.x - last.width / 2 + last.width - width)).toBeLessThan(children.length + 1);
});
