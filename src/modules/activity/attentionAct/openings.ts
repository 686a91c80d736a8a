import { FunctionID } from '#boot/platform/FunctionID.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { channelEvent } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const follow = (att: number, take: number) =>
  channelEvent(FunctionID.ATTENTION_ACT, ActivityIds.ATTENTION_ACT, { att, take });

export const openings: Openings = {
  AttentionAct: follow(1, 0),
  'AttentionAct.taken': follow(1, 1),
};
