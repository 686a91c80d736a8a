import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { GiftBox, MoonCakeActViewType } from './MoonCakeActConst.ts';

const { make, give, buy } = MoonCakeActViewType;
const { jadeCake: itemId } = Festival;

export const openings: Openings = {
  MoonCakeActView: [],
  'MoonCakeActView.make': [make],
  'MoonCakeActView.give': [give],
  'MoonCakeActView.buy': [buy],
  'MoonCakeActView.over': eventState(ActivityIds.MOONCAKEACT, { actState: 2 }),
  MoonCakeActBoxView: () => {
    eventState(ActivityIds.MOONCAKEACT, { actState: 1, pc: { [itemId]: 4 } })();
    return [{ type: GiftBox.give, itemId }];
  },
  'MoonCakeActBoxView.sent': [{ type: GiftBox.sent, itemId, itemNum: 3 }],
  'MoonCakeActBoxView.taken': [{ type: GiftBox.sent, itemId, itemNum: 3, state_CD: 1 }],
  'MoonCakeActBoxView.received': [{ type: GiftBox.received, itemId, itemNum: 2, friendId: 900_004 }],
};
