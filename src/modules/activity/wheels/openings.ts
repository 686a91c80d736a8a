import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { eventState } from '#tests/support/eventState.ts';
import { letPass } from '#tests/support/letPass.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { TURNTABLE, CONSUME_ROTATE, RECHARGE_ROTATE } = ActivityIds;
const prizes: Reward[] = [30016, 30021, 30005, 30002, 2, 30001, 30016, 30021, 30005, 2].map((k, at) => ({
  k,
  v: at + 1,
}));
const [first] = prizes.map((reward) => ({ reward }));

export const openings: Openings = {
  TurnTableView: eventState(TURNTABLE, { t: 0 }),
  'TurnTableView.paid': eventState(TURNTABLE, { t: 1, actState: 1 }),
  'TurnTableView.over': eventState(TURNTABLE, { actState: 2 }),
  TurnTableReward: { args: [10, prizes.map((reward) => ({ reward }))], after: () => letPass(6000) },
  'TurnTableReward.one': [1, first ? [first] : []],
  ConsumeRotate: eventState(CONSUME_ROTATE, { c: 13 }),
  'ConsumeRotate.none': eventState(CONSUME_ROTATE, { c: 0 }),
  ConsumeRotateGetItem: { args: [10, prizes.map((v) => ({ v }))], after: () => letPass(6000) },
  RechargeRotate: eventState(RECHARGE_ROTATE, { c: 9 }),
  RechargeRotateGetItem: [1, prizes.slice(0, 1)],
};
