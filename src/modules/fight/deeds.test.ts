import { expect } from 'vitest';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarMsg } from '#modules/world/world/records/CityWarMsg.ts';
import { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { nanman } from '#server/modules/activity/hunts/nanman.ts';
import type { Client } from '#tests/support/client.ts';
import { at, shown } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';
import { formations } from '#tests/support/formations.ts';
import { loadedModel } from '#tests/support/models.ts';

const { grain } = Resources;
const attackBoost = 30423;
/** Without one he is offered to buy it. */
const buysMore = { isUnchecked: true };
const target = { x: 212, y: 187 };

/** A march on rebels so many levels above the strongest that he has beaten. */
const rebels =
  (above: number, rebelAskTime = 1) =>
  (client: Client) => {
    const tid = loadedModel(ControllerConst.World).getKilledRebelLv() + above;
    const viewDotMsg = new ViewDotMsg({ t: ViewDotType.rebel, tid, ...target }, 212_187);
    formations(() => client).open('REBEL', { viewDotMsg, rebelAskTime });
  };

/** A rally that sets out in so many seconds. */
const rally = (cd: number) => (client: Client) => {
  const way = { sx: 200, sy: 190, tx: 212, ty: 187 };
  const cityWar = new CityWarMsg({ wid: 77, t: CityWarType.Combin, tt: WorldTaskType.rebelboss, ...way, cd });
  formations(() => client).open('TEAM_CITY_JOIN', { cityWar });
};

/** A city whose peace shield lasts for so many seconds. */
const city = (pt: number) => (client: Client) =>
  formations(() => client).open('CITY', {
    viewDotMsg: new ViewDotMsg({ t: ViewDotType.playerCity, tid: 1, ...target, pt }, 212_187),
  });

type Kind = Parameters<ReturnType<typeof formations>['open']>[0];
const march = (kind: Kind) => (client: Client) => formations(() => client).open(kind);
const sends = (task: keyof typeof WorldTaskType) => expect.objectContaining({ type: WorldTaskType[task] });

const named = (name: string) => (client: Client) => {
  shown('EmbattleNameView')();
  client.find('nameInput').text = name;
};

const attacks = (kn: number) => expect.objectContaining({ ...target, kn });
const joins = expect.objectContaining({ warId: 77 });
const withGrain = (amount: number) => ({ when: `with ${amount} grain`, has: { [grain]: amount } });
/** His bag of gear has room for so many more pieces. */
const roomForGear = (left: number) => ({
  when: `with room for ${left}`,
  state() {
    const gear = loadedModel(ControllerConst.Equip);
    gear.cap = gear.getUsedRoom() + left;
  },
});

/** A march on a chief of an event; the lord has beaten `bosses` of these chiefs before. */
const chief = (bosses: number) => at(nanman, { bosses }, (client: Client) => formations(() => client).open('NANMAN'));

testDeeds('mid', [
  [chief(9), 'sendBtn', {}, 'CITY_CREATETASK_REQ', expect.objectContaining({ acker: 1 }), { when: 'after 9 chiefs' }],
  [chief(10), 'sendBtn', {}, 'CITY_CREATETASK_REQ', null, { when: 'after 10 chiefs', says: 'no more in this event' }],
  [rebels(1), 'sendBtn', {}, 'CITY_CREATETASK_REQ', null, { ...roomForGear(0), asks: 10628 }],
  [rebels(1), 'sendBtn', {}, 'CITY_CREATETASK_REQ', attacks(1), roomForGear(1)],
  [rebels(1, 5), 'sendBtn', {}, 'CITY_CREATETASK_REQ', attacks(5), withGrain(18_255)],
  [rebels(1, 5), 'sendBtn', {}, 'CITY_CREATETASK_REQ', null, { ...withGrain(18_254), leads: ViewConst.GetResource }],
  [rebels(2), 'sendBtn', {}, 'CITY_CREATETASK_REQ', null, { says: 'Defeat rebels of level' }],
  [rally(3600), 'sendBtn', {}, 'CITY_CREATETASK_REQ', joins],
  [rally(60), 'sendBtn', {}, 'CITY_CREATETASK_REQ', joins, { asks: 3278 }],
  [march('MINE'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('mine'), withGrain(0)],
  [march('REBEL_BOSS'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('rebelboss'), withGrain(3651)],
  [march('REBEL_BOSS'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', null, withGrain(3650)],
  [march('CAMP'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('camp')],
  [march('GARRISON'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('garrison')],
  [march('SYS_CITY'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('theworld')],
  [march('LEAGUE_MINE'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('leagueMineCollect')],
  [march('LEAGUE_BUILD_CREATE'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('leagueBuildCreate')],
  [march('LEAGUE_BUILD_GRASSION'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('leagueBuildGrassion')],
  [march('LEAGUE_BUILD_ATTACK'), 'sendBtn', {}, 'CITY_CREATETASK_REQ', sends('leagueBuildAttack')],
  [city(0), 'detectBtn sureBtn', {}, 'WORLD_SCOUT_REQ', target],
  [city(60), 'detectBtn', {}, 'WORLD_SCOUT_REQ', null, { says: 'peace shield' }],
  [
    'GainView',
    'list/0 list/0/useBtn',
    { [attackBoost]: 1 },
    'ITEM_BACKPACK_USE_REQ',
    { useItem: `${attackBoost}:1;`, type: 1 },
    buysMore,
  ],
  [named('a'), 'submitBtn', {}, 'HERO_SAVE_BATTLE_ARRAY_REQ', null, { says: '2–18' }],
  [named('ab'), 'submitBtn', {}, 'HERO_SAVE_BATTLE_ARRAY_REQ', { id: 1, name: 'ab', hids: '' }],
]);
