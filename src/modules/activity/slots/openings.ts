import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import { letPass } from '#tests/support/letPass.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { SlotPrize } from './messages.ts';
import { SlotKind } from './SlotConst.ts';
import { SlotView } from './SlotView.ts';

const { SUPERSLOT_ACT, RICHSLOT_ACT, CONSUMESLOT_ACT } = ActivityIds;
const prizes: SlotPrize[] = [30016, 30021, 30005, 30002, 2, 30001, 30016, 30021, 30005, 2].map((k, at) => ({
  reward: { k, v: at + 1 },
  suit: 22,
}));

/** In the middle of a run. */
function run(): void {
  const page = App.ViewManager.getOpenView(ViewConst.SuperSlotView);
  if (page instanceof SlotView) page.playAnimation();
}

export const openings: Openings = {
  SuperSlotView: eventState(SUPERSLOT_ACT, { drawCount: 0 }),
  'SuperSlotView.paid': eventState(SUPERSLOT_ACT, { drawCount: 1, actState: 1 }),
  'SuperSlotView.run': { args: eventState(SUPERSLOT_ACT, { drawCount: 1, actState: 1 }), after: run },
  'SuperSlotView.over': eventState(SUPERSLOT_ACT, { actState: 2 }),
  SuperSlotGetItemView: { args: [10, prizes], after: () => letPass(6000) },
  'SuperSlotGetItemView.one': [1, prizes.slice(0, 1)],
  SuperSlotRewardView: [SlotKind.paid],
  RichSlotView: eventState(RICHSLOT_ACT, { canDrawCount: 9 }),
  'RichSlotView.over': eventState(RICHSLOT_ACT, { canDrawCount: 9, actState: 2 }),
  RichSlotGetItemView: [1, prizes.slice(0, 1)],
  ConsumeSlotView: eventState(CONSUMESLOT_ACT, { canDrawCount: 0 }),
  ConsumeSlotGetItemView: { args: [10, prizes], after: () => letPass(6000) },
};
