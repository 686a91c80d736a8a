/*
 * Checks the world's records against a started client, moving time by hand with `clock.advance` so
 * that estimates have exact results. Several tests build an object from a small record and then
 * pass a second one to `update`, to see what is cleared, what is kept and what is worked out anew.
 * The tables of owners and marches compare each input together with its result, so a failure shows
 * which case broke.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { PushUtils } from '#common/notifications/PushUtils.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import { standIn } from '#tests/support/standIn.ts';
import { CityWarType } from '../WorldConst.ts';
import { LineType, OwnerType, TaskMovePushMt, TaskState } from '../WorldEnums.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { CityBattleGround } from './CityBattleGround.ts';
import { CityNpcPush } from './CityNpcPush.ts';
import { CityWarMsg } from './CityWarMsg.ts';
import { TaskMovePush } from './TaskMovePush.ts';
import { TaskMsg } from './TaskMsg.ts';
import { ViewDotMsg } from './ViewDotMsg.ts';
import type { DotRecord, MarchRecord } from './wire.ts';

// `void` drops the result of `startClient`, because vitest would take a returned function for a
// cleanup.
beforeEach(async () => void (await startClient({ account: 'mid' })));

/**
 * The key 0 marks an object that is only shown and not filed in the model.
 */
const dot = (record: Omit<DotRecord, 'x' | 'y'>, x = 10, y = 20) => new ViewDotMsg({ x, y, ...record }, 0);
/**
 * Eight tiles along y in 100 seconds, so a quarter of the time is worth two tiles.
 */
const way: MarchRecord = { id: 1, i: 7, s: TaskState.go, sx: 10, sy: 10, ex: 10, ey: 18, cd: 100, tcd: 100 };

test('an object moves to its start tile, but the places of a site keep their own', () => {
  const city = dot({ t: ViewDotType.playerCity, pi: 4 });
  expect([city.x, city.y, city.pi]).toEqual([11, 21, 1]);
  // The city covers x 10 to 11 and y 20 to 21; the last two keys lie one tile outside, one on each
  // axis.
  expect([11_021, 10_020, 9020, 11_022].map((key) => city.getIsDotPosIn(key))).toEqual([true, true, false, false]);

  const [first, last] = [
    dot({ t: ViewDotType.mine, tid: 301, pi: 1 }, 11, 21),
    dot({ t: ViewDotType.mine, tid: 301, pi: 4 }),
  ];
  expect([last.x, last.y, last.getDotName()]).toEqual([10, 20, 'Silver Vein (north)']);
  // Places 1 and 4 are told with different tiles, yet both lead to the start tile 11, 21. The
  // site's middle is that of the city above, which has the same start and size.
  expect([last.mineShowDotKey, last.mineShowPos]).toEqual([first.mineShowDotKey, city.getMapPos()]);
});

test('a key that a newer copy lacks is cleared, and prosperity comes back more slowly in a fire', () => {
  const city = dot({ t: ViewDotType.playerCity, delCd: 5, pt: 60, sign: 'Hail', pro: 0, pl: 100_000 });
  clock.advance(121_000);
  // Two full minutes have passed but only one minute's worth has come back, since a city with
  // prosperity 0 burns.
  expect(city.getCdProsperity()).toBe(Math.trunc(Number(BuildConfig.getInitValue('reProTime'))));
  // Without `delCd`, `pt`, `pro` and `pl` in the record, the flag, the protection and the
  // prosperity all fall back.
  city.update({ t: ViewDotType.playerCity, x: 10, y: 20 });
  expect([city.sign, city.getIsDel(), city.getProtectCd(), city.getCdProsperity()]).toEqual([undefined, false, 0, 0]);
});

test('a motto can be written from the first VIP level on', () => {
  const { id } = Object.assign(lordRecord(), { sign: '' });
  // The level is written to the lord's record before each question, and `qq` makes the city his
  // own.
  const wordsAt = (v: number) => {
    Object.assign(lordRecord(), { v });
    return WorldUtils.showSignName(dot({ t: ViewDotType.playerCity, qq: id }));
  };
  expect([0, 1].map(wordsAt)).toEqual([App.tr(20227, 1), App.tr(20232)]);
});

test('owners and the colours of marches', () => {
  standIn(ControllerConst.League, { getLeague: () => ({ id: 5 }) });
  // The World model's tile serves as the end of the marches that concern the player himself.
  const [me, { x: ex, y: ey }] = [lordRecord().id, loadedModel(ControllerConst.World)];
  const { playerCity, mine, systemCity, fort, rebel } = ViewDotType;
  const { Me, Alliance, OtherAlliance, Npc } = OwnerType;
  // The player's own id wins over the alliance. Without an alliance, a lord's city and a fort
  // count as foreign, while a system city and a mine with `oid` 0 belong to nobody.
  const owners: [Omit<DotRecord, 'x' | 'y'>, OwnerType | undefined][] = [
    [{ t: playerCity, qq: me, lid: 5 }, Me],
    [{ t: playerCity, qq: 7 }, OtherAlliance],
    [{ t: mine, oid: 7, lid: 5 }, Alliance],
    [{ t: mine, oid: 0 }, Npc],
    [{ t: systemCity, s: 1 }, Npc],
    [{ t: fort }, OtherAlliance],
    [{ t: rebel }, undefined],
  ];
  expect(owners.map(([record]) => [record, WorldUtils.getDotOwnerType(dot(record))])).toEqual(owners);

  // The sender 7 comes from `way` unless a row replaces it. The player's own march is green even
  // when it heads for his alliance, and the kind `compensta` turns an otherwise red march blue.
  const lines: [Partial<MarchRecord>, LineType][] = [
    [{ i: me, tlid: 5 }, LineType.Green],
    [{ lid: 5, ex, ey }, LineType.BLUE],
    [{ ex, ey, mt: TaskMovePushMt.compensta }, LineType.BLUE],
    [{ ex, ey }, LineType.RED],
    [{ tlid: 5 }, LineType.RED],
    [{ lid: 6, tlid: 7 }, LineType.GRAY],
  ];
  expect(lines.map(([march]) => [march, new TaskMovePush({ ...way, ...march }).getLineType()])).toEqual(lines);
});

test('a march that is loaded again goes on from where it is, unless it has turned round', () => {
  const march = new TaskMovePush(way);
  clock.advance(25_000);
  // By its `cd` of 90 the army would be a tenth of the way along, but it stays at the quarter it
  // has reached: 10 plus 2 is 12.
  march.update({ ...way, s: TaskState.assault, cd: 90 }, true);
  expect(march.getMovePos()).toEqual(WorldUtils.getMapPosByDotPos(10, 12));
  // Having turned round, it takes the new time: a quarter of the way home from 18 is 16.
  march.update({ ...way, s: TaskState.back, cd: 75 }, true);
  expect(march.getMovePos()).toEqual(WorldUtils.getMapPosByDotPos(10, 16));
  march.update({ ...way, cd: 10 }, true);
  expect(march.getCd()).toBe(10_000);
});

test('an army gathers by the hour, keeps its rate, and has the device tell of its return', () => {
  const alarm = vi.spyOn(PushUtils, 'setBackTeamAlarmNotif');
  const record = {
    u: 3,
    t: WorldTaskType.mine,
    s: TaskState.collection,
    ct: 0,
    tx: 1,
    ty: 1,
    tt: ViewDotType.mine,
    tid: 301,
  };
  const task = new TaskMsg({ ...record, mob: 10, mc: 3600 });
  clock.advance(5500);
  task.updateCarry();
  // This record has neither `mob` nor `mc`, so the load of 10 plus 5 and the rate of 1 must
  // survive it.
  task.update({ ...record, s: TaskState.back, cd: 40 });
  expect([task.getCarry(), task.mc, task.carryRes]).toEqual([15, 1, 3]);
  // One call only: the first record was not on its way back and had no `cd`.
  expect(alarm.mock.calls).toEqual([[3, 40]]);
});

test('a war of monsters bears their name, and keeps its armies until it is told others', () => {
  const record = {
    wid: 1,
    t: CityWarType.Single,
    tt: WorldTaskType.city,
    sx: 1,
    sy: 1,
    tx: 2,
    ty: 2,
    sid: 7,
    sn: 'Ada',
  };
  const war = new CityWarMsg({ ...record, swms: [{ aid: 7, name: 'Ada', lv: 1, taskId: 9 }] });
  // Without `swms` the armies stay, so the attacker 7 still leads with task 9; an empty list, as
  // below, removes them and gives -1.
  war.update({ ...record, snpc: 100_001 });
  expect([war.sn, war.getAckLeaderTaskId()]).toEqual([NpcConfig.getGroup(100_001)?.name, 9]);
  war.update({ ...record, swms: [] });
  expect([war.sn, war.getAckLeaderTaskId()]).toEqual(['Ada', -1]);
});

test('a battleground lists the own armies first, and a wave that is told late begins further on', () => {
  const army = (name: string, aid = lordRecord().id) => ({ aid, name, ic: 1, taskUUID: 1, atrps: 1 });
  const ground = new CityBattleGround({ cid: 1, ztrps: 3, armys: [army('C', 7), army('A'), army('B')] });
  ground.update({ cid: 1 });
  // The missing `armys` keeps the list, whereas the missing `ztrps` brings the total down to 0.
  expect([ground.getArmys().map(({ name }) => name), ground.getTotalTroops()]).toEqual([['B', 'A', 'C'], 0]);
  expect([24, 400].map((cd) => new CityNpcPush({ cid: 1, cd }).getMovePer())).toEqual([0.4, 1]);
});
