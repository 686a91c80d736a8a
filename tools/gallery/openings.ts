import { FunctionID } from '#boot/platform/FunctionID.ts';
import { Image } from '#engine/display/Image.ts';
import { TextInput } from '#engine/input/TextInput.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { SpeedType } from '#modules/build/build/SpeedType.ts';
import { modelOfResearch } from '#modules/home/research/modelOfResearch.ts';
import { ScienceConfig } from '#modules/home/research/ScienceConfig.ts';
import { TnolyKind } from '#modules/home/research/TnolyKind.ts';
import { ShopConfig } from '#modules/items/shop/ShopConfig.ts';
import { ShopQuickBuy } from '#modules/items/shop/ShopConst.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';

type ViewName = keyof typeof ViewConst;
type Arguments = readonly unknown[];

const nothing = () => undefined;
const long =
  'The builders will work through the night and finish before dawn. They ask for bread, for tea, and for somebody who holds the lamp. Will you send them all of it, and a singer?';
const player = () => lordRecord();
const study = ScienceConfig.getScienceById;
const palace = () => modelOfCity().getBuildByCell(BuildId.PALACE);
const barracks = () => modelOfCity().getBuildByCell(BuildId.INFANTRY);

const ten = [2, 30016, 30506, 31009, 30201, 40001, 36005, 30002, 110001, 7].map((id, at) => ({
  item: { id, c: at + 1 },
}));
const cells = ten.map((cell) => ({ ...cell, showNum: true, showName: true, color: true }));

/**
 * What views are opened with that need it, by their names in `ViewConst`: the gallery shows them so, and so the test opens
 * them that tries all views. One may be there several times, with a word behind its name: `CommonAlert.long`. A function
 * is asked when the lord stands in his city.
 */
export const openings: Readonly<Partial<Record<ViewName | `${ViewName}.${string}`, Arguments | (() => Arguments)>>> = {
  // common
  CommonAlert: [{ content: 'Finish now for 120 gold?' }],
  'CommonAlert.box': [{ content: long, isShowCheckBox: true, btnStr: 'Finish', cost: 120 }],
  'CommonAlert.twoWays': [{ content: long, qianghua: nothing, btnLeft: 'Strengthen', btnStr: 'March' }],
  CommonTipView: [{ contentLb: 'A new season begins.', viewLayout: 1 }],
  'CommonTipView.box': [
    {
      topLb: 'The gate is open',
      contentLb: long,
      checkBoxData: { checkBoxCallback: nothing, checkBoxLb: 'Don’t ask again today' },
    },
  ],
  SubmitAlertView: [{ content: long, btnStr: 'Load Again', title: 'A New Version' }],
  EmojiView: () => {
    const field = Object.assign(new TextInput(), { x: 60, y: 900, width: 300, height: 50 });
    return [field, field];
  },
  HelpDetailView: ['Help', 'Choose how long to wait for your allies.'],
  'HelpDetailView.long': ['Help', Array.from({ length: 30 }, (_, line) => `${line + 1}. ${long}`).join('\n\n')],
  ResLoadingBarView: [['home_build']],
  ScoreFly: [98_765, 1_234_567],
  GetResource: [4],
  ItemComposeView: [
    {
      keyObj: {
        31501: { compound: '31001:5', cost: '2:100', tips: 'Three seals make a stone.' },
        31502: { compound: '30999:5', cost: '2:100' },
        31503: { jump: 36, tips: 'It can’t be made. Look for it in the shop.' },
      },
      callback: nothing,
    },
  ],
  ItemDetailView: [31009],
  'ItemDetailView.bag': [30001, true],
  'ItemDetailView.buff': [50001],
  ItemListUse: [[30401, 30402, 30403], nothing],
  SelectItem: [{ itemId: 30001, itemName: 'Recruit Token', itemCount: 1, costId: 2, price: 100 }],
  SelectItemDetail: [{ id: 30002, pos: 1, state: true }],
  CommGetRewardView: [
    { awardItems: ten, tokenData: { costID: 30001, costNum: 10 }, tipLb: 'Three more rounds bring a hero' },
  ],
  'CommGetRewardView.one': [{ awardItems: ten.slice(3, 4), viewLayout: 1 }],
  RewardShowView: [{ topLab: 'In this box is one of these things.', botLab: 'Opened at once', renderData: cells }],
  'RewardShowView.few': [{ renderData: cells.slice(0, 2), btnData: { label: 'Claim' } }],
  RewardDetailView: [{ list: cells.slice(0, 5), title: 'The Ship', handler: nothing }],
  CommGetRecordView: [
    {
      itemDataList: Array.from({ length: 20 }, (_, at) => ({
        itemList: ten.map(({ item }) => item).slice(0, 1 + (at % 7)),
        leftTip: `Rank ${at + 1}`,
        rightTip: '2 d 04 h',
      })),
    },
  ],
  // avatar
  SelectedResView: [() => true],
  SelectedPieceView: [() => true, { heroId: 20001 }],
  TalentDetailView: [{ talentid: 1001, pagIdx: 1 }],
  TalentSearchView: [undefined, FunctionID.REPORT],
  ResExchangeView: [2031, { 3: 2, 4: 1, 5: 1, 6: 1, 7: 1 }],
  CongratulateLvUpView: () => [player(), player().lv + 1, [{ k: 2, v: 100 }]],
  AvatarUnlockView: [[{ kind: 1, name: 'Arena', open: 'Lord level 20', icon: 'icon/sword' }]],
  VipUpgrade: [12],
  OfflineEarn() {
    const [res, rob] = [7, 4].map((last) => [3, 4, 5, 6, 7].filter((k) => k <= last).map((k) => ({ k, v: 2345 * k })));
    loadedModel(ControllerConst.Avatar).setOfflineEarnData({
      t: 29_700,
      ae: 20,
      as: 10,
      res,
      rob,
    });
    return [];
  },
  // build
  BuildDetail: () => [palace()],
  'BuildDetail.values': () => [barracks()],
  BuildMoreInfo: () => [barracks()],
  BuildReformView: () => [barracks()],
  BuildUpgrade: () => [palace(), 'levelup'],
  SpeedUp() {
    const { PALACE } = BuildId;
    modelOfCity().refreshBuildUpdingLists([{ tid: PALACE, loc: PALACE, ft: 5400, isF: 1, rh: 0, qid: 1, t: 2 }]);
    return [palace(), SpeedType.BUILD_LEVELUP];
  },
  CampNew: [BuildId.INFANTRY],
  // home
  TnolyTreeView: [TnolyKind.CITY],
  'TnolyTreeView.war': [TnolyKind.ARMY],
  TnolyResearchView: () => [study(3001)],
  'TnolyResearchView.locked': () => [study(3114)],
  TnolySpeedView() {
    modelOfResearch().refreshData({ ns: 300107, cd: 900, free: 0, rh: 0 });
    return [study(3001)];
  },
  // items
  PackEquipFilter: () => [
    { view: new Image(), names: ['Quality', 'Level'], arrowStates: [1, 0], clickCallBack: nothing, selectIdx: 0 },
  ],
  BuyShopGood: () => [{ shopType: 0, good: Object.values(ShopConfig.base)[0] }],
  BatchBuy: [{ id: 30001, costId: 2, price: 100 }],
  ShopQuickBuy: [{ shopType: ShopQuickBuy.NORMAL_HERO_CALL }],
  ItemUseView: [30105],
  TreasureBoxDetail: [30508],
  UseTreasureBoxView: [30508],
};
