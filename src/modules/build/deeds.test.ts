import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { ProductionConfig } from '#modules/city/production/ProductionConfig.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { build } from '#server/modules/build/build.ts';
import { type Building, city } from '#server/modules/build/city.ts';
import { hospital } from '#server/modules/build/hospital.ts';
import type { Client } from '#tests/support/client.ts';
import { at, reload, shown, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';
import { BuildActionType } from './build/BuildActionType.ts';
import type { BuildVo } from './build/records/BuildVo.ts';
import { modelOfCity } from './build/records/modelOfCity.ts';
import { runAction } from './build/ring/runAction.ts';
import { SpeedType } from './build/SpeedType.ts';

const { coin, wood, stone, iron, grain } = Resources;
/** With less he trains and heals fewer. */
const asMany = { asks: '', isUnchecked: true };

const beds = at(hospital, {}, view(ViewConst.HospitalView));

const tooLittleWood = {
  when: 'with too little wood',
  has: { [wood]: 55_999, [iron]: 56_000, [grain]: 112_000 },
  leads: ViewConst.GetResource,
};
const tearDown = () => {
  const plot = Object.values(modelOfCity().allSuburbBuilds).find(({ canRemove, level }) => canRemove && level);
  if (plot) runAction(BuildActionType.REMOVE, plot);
};
const atWork = (isShortened: boolean) => async (client: Client) => {
  const { lord } = client.server;
  lord.of(build).works = [1, 5].map((place, at) => ({
    building: lord.of(city).buildings.get(place) as Building,
    builder: at + 1,
    until: lord.now + 3600,
    isShortened,
  }));
  await reload(client);
  shown('BuildUpgrade.values')();
};

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  [
    beds,
    'btnHeal',
    { [wood]: 8100, [iron]: 7200, [grain]: 17_100 },
    'BUILD_HEAL_REQ',
    { hos: '8:300;9:300;10:300;11:300;', costType: 1 },
    asMany,
  ],
  [
    beds,
    'btnSel content/0/plusBtn btnHeal',
    { [wood]: 6, [iron]: 6, [grain]: 12 },
    'BUILD_HEAL_REQ',
    { hos: '8:1;', costType: 1 },
    asMany,
  ],
  [
    beds,
    'btnFinish',
    { [coin]: 4, [wood]: 8100, [iron]: 7200, [grain]: 17_100 },
    'BUILD_HEAL_REQ',
    { hos: '8:300;9:300;10:300;11:300;', costType: 2 },
    asMany,
  ],
  [
    'CampNew',
    'trainBtn',
    { [wood]: 56_000, [iron]: 56_000, [grain]: 112_000 },
    'BUILD_TRAINING_REQ',
    { loc: 4, num: 2800, costType: 1 },
    asMany,
  ],
  [
    'CampNew',
    'finishBtn',
    { [coin]: 31, [wood]: 56_000, [iron]: 56_000, [grain]: 112_000 },
    'BUILD_TRAINING_REQ',
    { loc: 4, num: 2800, costType: 2 },
    asMany,
  ],
  [beds, 'btnHeal', {}, 'BUILD_HEAL_REQ', null, { when: 'with too little wood', has: { [wood]: 8099 } }],
  [
    beds,
    'btnFinish',
    {},
    'BUILD_HEAL_REQ',
    null,
    { when: 'with too few coins', has: { [coin]: 3 }, leads: ViewConst.CurrencyConversion },
  ],
  ['CampNew', 'trainBtn', {}, 'BUILD_TRAINING_REQ', null, tooLittleWood],
  ['CampNew', 'finishBtn', {}, 'BUILD_TRAINING_REQ', null, tooLittleWood],
  [
    'BuildDecorateView',
    'decorateList/1 openBtn',
    {},
    'BUILD_ACT_USE_DEC_REQ',
    null,
    { when: 'with too few coins', has: { [coin]: 199 } },
  ],
  [
    'BuildDecorateView',
    'decorateList/1 openBtn',
    { [coin]: 200 },
    'BUILD_ACT_USE_DEC_REQ',
    { did: 101, time: 7 },
    asMany,
  ],
  ['BuildUpgrade.create', 'createBtn', {}, 'BUILD_BUILDBEGIN_REQ', { tid: 4, loc: 4, t: 1 }],
  ['BuildUpgrade.create', 'finishBtn', {}, 'BUILD_BUILDBEGIN_REQ', { tid: 4, loc: 4, t: 2 }],
  [
    'BuildUpgrade',
    'finishBtn',
    { [coin]: 450, [wood]: 280_000, [stone]: 280_000, [iron]: 280_000 },
    'BUILD_UPGRADEBEGIN_REQ',
    { loc: 1, t: 2 },
  ],
  [tearDown, 'okBtn', {}, 'BUILD_UNBUILD_REQ', { loc: 1016 }],
  [
    'BuildDecorateView',
    'decorateList/2 timeGrp btnDataGrp/1 openBtn',
    { [coin]: 600 },
    'BUILD_ACT_USE_DEC_REQ',
    { did: 102, time: 30 },
    asMany,
  ],
  ['BuildReformView', 'okBtn', {}, 'BUILD_REFORM_REQ', { loc: 4 }],
  ['SpeedUp', 'useBtn', {}, 'BUILD_ACCELERATE_REQ', { queueId: 1, t: 3, itemId: 30213, num: 5 }],
  [
    'SpeedUp',
    'useBtn',
    {},
    'BUILD_ACCELERATE_REQ',
    { queueId: 1, t: 3, itemId: 30213, num: 6 },
    { when: 'with more than he needs', has: { 30213: 200 } },
  ],
  ['SpeedUp', 'finishBtn', {}, 'BUILD_ACCELERATE_REQ', { queueId: 1, t: 2 }, { asks: 'Finish now for 90 coins' }],
  [atWork(false), 'conditionList/0/clickBtn', {}, 'BUILD_ACCELERATE_REQ', { queueId: 1, t: 1 }],
  [atWork(true), 'upgradeBtn', {}, 'BUILD_UPGRADEBEGIN_REQ', null, { when: 'while both builders work' }],
]);

/** Works of 90 minutes, each opened where it is made faster. */
const hurry = (of: object, kind: SpeedType) => controllerOf(ControllerConst.Build)?.openSpeedUpView(of, kind);
const training = () => {
  const barracks = modelOfCity().getBuildDataById(BuildId.INFANTRY) as BuildVo;
  barracks.refreshDatasByService({ tqs: [{ uuid: 1, loc: 4, n: 100, ft: 5400, st: 1 }] });
  hurry(barracks, SpeedType.RECRUIT_SOLDIER);
};
const healing = () => {
  const infirmary = modelOfCity().getBuildDataById(BuildId.HOSPITAL) as BuildVo;
  infirmary.refreshDatasByService({ hh: 1, ht: 5400, hft: 5400, hos: '8:100;' });
  hurry(infirmary, SpeedType.HOSPITAL_SPEED);
};
const making = () => {
  ProductionConfig.getWorkshop()?.updateProductQueues([{ id: 2, tid: 59, num: 1, cd: 5400 }]);
  hurry({ name: '', icon: '', quality: 1, id: 2, totalTime: 5400 }, SpeedType.PRODUCT_SPEED);
};
const traps = () => {
  const wall = modelOfCity().getBuildDataById(BuildId.CITYWALL) as BuildVo;
  CityWallUtil.getCwvo()?.refreshDatasByService({ q: [{ uid: 1, ty: 1, n: 10, st: 1, cd: 5_400_000 }] });
  runAction(BuildActionType.CITYTRAPSPEED, wall);
};
const finishing = { asks: 'Finish now for 90 coins' };
const none = Object.fromEntries(Array.from({ length: 200 }, (_, at) => [30_201 + at, 0]));
const using = { when: 'with a speed-up', has: { ...none, 30201: 10 } };
const buying = { when: 'with none', has: none };
const bought = { itemId: 30201, num: 1 };
const used = { itemId: 30201, num: 10 };

testDeeds('mid', [
  ['SpeedUp', 'buyBtn', {}, 'BUILD_ACCELERATE_REQ', { queueId: 1, t: 4, ...bought }, buying],
  [training, 'finishBtn', {}, 'BUILD_TRAININGSPEED_REQ', { loc: 4, t: 1 }, finishing],
  [training, 'useBtn', {}, 'BUILD_TRAININGSPEED_REQ', { loc: 4, t: 2, ...used }, using],
  [training, 'buyBtn', {}, 'BUILD_TRAININGSPEED_REQ', { loc: 4, t: 3, ...bought }, buying],
  [healing, 'finishBtn', {}, 'BUILD_HEALSPEED_REQ', { t: 1 }, finishing],
  [healing, 'useBtn', {}, 'BUILD_HEALSPEED_REQ', { t: 2, ...used }, using],
  [healing, 'buyBtn', {}, 'BUILD_HEALSPEED_REQ', { t: 3, ...bought }, buying],
  [making, 'finishBtn', {}, 'PRODUCTION_SPEED_REQ', { uuid: 2, type: 1 }, finishing],
  [making, 'useBtn', {}, 'PRODUCTION_SPEED_REQ', { uuid: 2, type: 2, ...used }, using],
  [making, 'buyBtn', {}, 'PRODUCTION_SPEED_REQ', { uuid: 2, type: 3, ...bought }, buying],
  [traps, 'finishBtn', {}, 'BUILD_TRAP_PROD_ACC_REQ', { t: 1 }, finishing],
  [traps, 'useBtn', {}, 'BUILD_TRAP_PROD_ACC_REQ', { t: 2, it: 30201, n: 10 }, using],
  [traps, 'buyBtn', {}, 'BUILD_TRAP_PROD_ACC_REQ', { t: 3, it: 30201, n: 1 }, buying],
]);
