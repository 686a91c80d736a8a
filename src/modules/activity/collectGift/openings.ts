import { FunctionID } from '#boot/platform/FunctionID.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { channelEvent } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const steps = (body: object) => channelEvent(FunctionID.COLLECTGIFT, ActivityIds.COLLECTGIFT, body);

export const openings: Openings = {
  CollectGift: steps({ r: 0, c: 0, took: [] }),
  'CollectGift.ready': steps({ r: 1, c: 0, took: [] }),
  'CollectGift.second': steps({ r: 1, c: 1, took: [1] }),
  'CollectGift.done': steps({ r: 1, c: 1, took: [1, 2] }),
};
