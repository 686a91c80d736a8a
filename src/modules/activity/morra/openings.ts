import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { MorraResult, MorraType } from './MorraConst.ts';
import { getMorraImg } from './morraPictures.ts';

const morra = (body: object, ...tab: [tab?: number]) => eventState(ActivityIds.MORRA_ACT, body, ...tab);
const duel = { pc: getMorraImg(MorraType.scissor), me: getMorraImg(MorraType.stone), win: MorraResult.won };

export const openings: Openings = {
  MorraActMain: [],
  'MorraActMain.empty': morra({ g: 0, d: 1 }),
  'MorraActMain.goals': morra({ p: 60, t: [20] }, ViewConst.MorraScoreAward),
  'MorraActMain.over': morra({ actState: 2 }),
  MorraAnimation: [duel],
  'MorraAnimation.draw': [{ ...duel, pc: duel.me, win: MorraResult.draw }],
};
