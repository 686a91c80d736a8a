import { assign } from '#engine/assign.ts';
import { TextInput } from '#engine/input/TextInput.ts';
import { letPass } from '#tests/support/letPass.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const nothing = () => undefined;
const long =
  'The builders will work through the night and finish before dawn. They ask for bread, for tea, and for somebody who holds the lamp. Will you send them all of it, and a singer?';
const ten = [2, 30016, 30506, 31009, 30201, 40001, 36005, 30002, 110001, 7].map((id, at) => ({
  item: { id, c: at + 1 },
}));
const cells = ten.map((cell) => ({ ...cell, showNum: true, showName: true, color: true }));

export const openings: Openings = {
  CommonAlert: [{ content: 'Finish now for 120 gold?' }],
  'CommonAlert.box': [{ content: long, isShowCheckBox: true, btnStr: 'Finish', cost: 120 }],
  'CommonAlert.twoWays': [{ content: long, qianghua: nothing, btnLeft: 'Strengthen', btnStr: 'March' }],
  CommonTipView: [{ title: 'A New Season', contentLb: 'Its first day begins at dawn.', viewLayout: 1 }],
  'CommonTipView.box': [
    {
      topLb: 'The gate is open',
      contentLb: long,
      checkBoxData: { checkBoxCallback: nothing, checkBoxLb: 'Don’t ask again today' },
    },
  ],
  SubmitAlertView: [{ content: long, btnStr: 'Load Again', title: 'A New Version' }],
  EmojiView: () => {
    const field = assign(new TextInput(), { x: 60, y: 900, width: 300, height: 50 });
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
        31501: { compound: '31001:5', cost: '2:100' },
        31502: { compound: '30999:5', cost: '2:100', tips: 'Each stone opens one point.' },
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
  CommGetRewardView: {
    args: [{ awardItems: ten, tokenData: { costID: 30001, costNum: 10 }, buyTipLb: 'Three more rounds bring a hero' }],
    after: () => letPass(6000),
  },
  'CommGetRewardView.one': [{ awardItems: ten.slice(3, 4), viewLayout: 1 }],
  RewardShowView: [{ topLab: 'In this box is one of these things.', botLab: 'Opened at once', renderData: cells }],
  'RewardShowView.few': [{ renderData: cells.slice(0, 2), btnData: { label: 'Claim' } }],
  RewardDetailView: [{ list: cells.slice(0, 5), title: 'The Ship', handler: nothing }],
  BloodWarFinishReward: [
    { list: cells.slice(0, 6), title: 'Run Complete', tips: 'Well fought. All of this is yours.' },
  ],
  CommGetRecordView: [
    {
      itemDataList: Array.from({ length: 20 }, (_, at) => ({
        itemList: ten.map(({ item }) => item).slice(0, 1 + (at % 7)),
        leftTip: `Rank ${at + 1}`,
        rightTip: '28 Dec, 07:27',
      })),
    },
  ],
};
