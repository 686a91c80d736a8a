import { beforeEach, expect, test } from 'vitest';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { gatheredExp } from '#modules/equip/strengthen/levelRules.ts';
import { gearWhetstone, heroId, relicCore, relics } from '#resource/tables/src/ids/index.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import type { RequestName } from '../../core/GameModule.ts';
import { Reason } from '../../core/refuse.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { heroOf, recordOf, sheetOf } from '../hero/heroes.ts';
import { attributesAt } from '../hero/sheet.ts';
import { armyOf } from '../pvp/bloodWar/bloodWar.ts';
import { artifacts } from './artifacts.ts';
import { charts } from './charts.ts';
import { equipment } from './equipment.ts';
import { bonusesOf, ladderOfPiece } from './equipmentPieces.ts';
import { refit } from './wearing.ts';

const [guanYu, wangYi] = [heroId('guanYu'), heroId('wangYi')];
const stone = gearWhetstone(1, 1);
let player: Player;
beforeEach(async () => {
  player = await Player.enter(server, 'mid');
});

const pieces = () => server.lord.of(equipment).stock.all;
const uidOf = (id: number, w = 0) =>
  [...pieces(), ...server.lord.of(artifacts).all].find((each) => each.i === id && each.w === w)?.u ?? '';
const chartOf = (id: number, pos = 0) =>
  server.lord.of(charts).stock.all.find((each) => each.i === id && each.pos === pos)?.u ?? '';
const feeding = (itemParam: string, equipParam = '') => ({ eid: uidOf(40_031), itemParam, equipParam });

test.each<[string, RequestName, () => object, number]>([
  ['nothing', 'EQUIP_INTENSIFY_REQ', () => feeding(''), Reason.unknown],
  ['a worn material', 'EQUIP_INTENSIFY_REQ', () => feeding('', uidOf(40_021, guanYu)), Reason.unknown],
  [
    'a locked material',
    'EQUIP_INTENSIFY_REQ',
    () => {
      player.ask('EQUIP_LOCK_REQ', { eid: uidOf(40_001), type: 1 });
      return feeding('', uidOf(40_001));
    },
    Reason.unknown,
  ],
  ['a material that is gone', 'EQUIP_INTENSIFY_REQ', () => feeding('', 'e999;'), Reason.unknown],
  ['the piece itself', 'EQUIP_INTENSIFY_REQ', () => feeding('', uidOf(40_031)), Reason.unknown],
  ['one material twice', 'EQUIP_INTENSIFY_REQ', () => feeding('', `${uidOf(40_001)};`.repeat(2)), Reason.unknown],
  ['an item for another kind', 'EQUIP_INTENSIFY_REQ', () => feeding(`${gearWhetstone(2, 1)}:1;`), Reason.unknown],
  ['a count below 1', 'EQUIP_INTENSIFY_REQ', () => feeding(`${stone}:-1;${stone}:3;`), Reason.unknown],
  ['six materials', 'EQUIP_INTENSIFY_REQ', () => feeding(`${stone}:6;`), Reason.unknown],
  [
    'too little silver',
    'EQUIP_INTENSIFY_REQ',
    () => {
      Object.assign(server.lord.record, { sil: 0, psil: 0 });
      return feeding(`${stone}:1;`, uidOf(40_001));
    },
    Reason.resources,
  ],
  ['a slot that is shut', 'EQUIP_PUT_ON_REQ', () => ({ euids: uidOf(40_006), hid: wangYi }), Reason.notOpen],
  [
    'a relic of other troops',
    'ARTIFACT_PUT_ON_REQ',
    () => ({ uid: uidOf(relics.thumbRing), hid: guanYu }),
    Reason.unknown,
  ],
  [
    'a breakthrough at the top grade',
    'ARTIFACT_INTENSIFY_REQ',
    () => {
      const { u } = Object.assign(server.lord.of(artifacts).get(uidOf(relics.campBell)), { qua: 6 });
      return { uid: u, iparam: `${relicCore}:1`, aparam: '' };
    },
    Reason.unknown,
  ],
  [
    'a worn chart as material',
    'ARMOR_INTENSIFY_REQ',
    () => ({ uid: chartOf(80_011), iparam: '', aparam: chartOf(80_031, 1) }),
    Reason.unknown,
  ],
  ['a chart in the wrong slot', 'ARMOR_PUT_ON_REQ', () => ({ pos: 1, loc: 2, uid: chartOf(80_011) }), Reason.unknown],
  ['a chart in a shut slot', 'ARMOR_PUT_ON_REQ', () => ({ pos: 1, loc: 6, uid: chartOf(80_016) }), Reason.lordLevel],
  ['a seventh position', 'ARMOR_MOVE_REQ', () => ({ pos1: 1, pos2: 7 }), Reason.unknown],
])('%s is refused, and nothing is lost', (_what, name, bodyOf, state) => {
  const body = bodyOf();
  const { lord } = server;
  const owned = () => JSON.stringify([pieces(), lord.of(artifacts).all, lord.of(charts).stock.all, [...lord.items]]);
  const before = owned();
  expect([player.ask(name, body as never).state, owned()]).toEqual([state, before]);
});

test('every fifth strengthening is critical and counts twice, at the same price', () => {
  const { lord } = server;
  const piece = lord.of(equipment).stock.get(uidOf(40_031));
  const [silver, value] = [lord.count(3), piece.bav.value];
  const replies = [1, 2, 3, 4, 5].map(() => player.ask('EQUIP_INTENSIFY_REQ', feeding(`${stone}:1;`)).body);
  expect(replies).toMatchObject([0, 0, 0, 0, 1].map((str) => ({ str })));
  expect([gatheredExp(piece.sl, piece.exp, ladderOfPiece(lord, piece).need), silver - lord.count(3)]).toEqual([
    6000, 10_000,
  ]);
  expect(piece.bav.value).toBeGreaterThan(value);
});

test('a suit counts only while enough of its pieces are worn', () => {
  const worn = pieces().filter(({ w }) => w === guanYu);
  const ofSuit = (count: number) =>
    bonusesOf(server.lord, worn.slice(0, count)).filter(({ value }) => value === 0.12).length;
  expect([ofSuit(3), ofSuit(4)]).toEqual([0, 2]);
});

test.each<[set: number, attribute: number, whole: (own: number) => number]>([
  [503, AttrIds.VIOLENT, () => 0.15],
  [504, AttrIds.SUNDER, () => 0.12],
  [505, AttrIds.VIOLENTTRA, (own) => own + 0.2],
  [506, AttrIds.DUCK, () => 0.08],
  [508, AttrIds.TENACITY, () => 0.12],
  [509, AttrIds.IGNORATK, (own) => own + 0.08],
])('the set %i brings what it says, also to who has nothing of it', (suit, attribute, whole) => {
  const { lord } = server;
  const worn = pieces().filter(({ w }) => w === guanYu);
  const wearing = (set: number) => {
    for (const piece of worn) piece.suit = set;
    refit(lord, guanYu);
    const [unit] = lordArmy(lord, `1:${guanYu}`).units;
    const told = recordOf(lord, heroOf(lord, guanYu)).attrAttach?.atbs?.find(({ k }) => k === attribute)?.v ?? 0;
    return { value: unit?.lifts?.[attribute] || unit?.attributes[attribute] || 0, told };
  };
  const [without, within] = [wearing(0), wearing(suit)];
  expect(within.value).toBeCloseTo(whole(without.value));
  expect(within.told).toBeGreaterThan(without.told);
});

test('the skill of a relic is as strong in a battle as its page says', () => {
  const { lord } = server;
  const relic = lord.of(artifacts).all.find(({ w }) => w === guanYu);
  Object.assign(relic ?? {}, { sl: 25 });
  refit(lord, guanYu);
  const id = lord.tables.number('artifact_base', relic?.i ?? 0, 'skill');
  expect(lordArmy(lord, `1:${guanYu}`).units[0]?.charms).toEqual([{ id, level: 3 }]);
});

test('a bonus of the Blood War on critical damage is added to it', () => {
  const { units } = armyOf(server.lord, { adda: new Map([[AttrIds.VIOLENTTRA, 0.5]]) }, `1:${guanYu}`);
  expect(units[0]?.attributes[AttrIds.VIOLENTTRA]).toBe(1);
});

test('a chart of speed raises it by less than a point', () => {
  const { lord } = server;
  const sheet = sheetOf(lord, heroOf(lord, guanYu));
  const speed = () => attributesAt(lord, sheet, 6).get(AttrIds.ATKSPEED) ?? 0;
  const before = speed();
  const chart = lord.tables.rows('armor_base').find(({ attr }) => attr === AttrIds.ATKSPEED);
  lord.gain([[Number(chart?.id), 1]]);
  Object.assign(lord.of(charts).stock.all.at(-1) ?? {}, { pos: 6 });
  expect(speed() - before).toBeCloseTo(Number(sheet.own.get(AttrIds.ATKSPEED)) * Number(chart?.value));
  expect(speed()).toBeGreaterThan(before);
});
