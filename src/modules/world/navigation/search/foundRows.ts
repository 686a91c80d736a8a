import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import type { SearchKind } from '#framework/ids/SearchKind.ts';
import type { FoundDot } from '../../world/messages.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';

/** Something that the search has found, with the seconds of the way there. */
export interface SearchDotVo extends FoundDot {
  readonly tab: SearchKind;
  readonly seconds: number;
}

/** The nearest first. */
export const foundRows = (found: readonly FoundDot[], tab: SearchKind): SearchDotVo[] =>
  found
    .map((dot) => ({ ...dot, tab, seconds: WorldUtils.getMoveTime(dot.x, dot.y, [EffectTypeIds.MoveSpeed]) }))
    .sort((a, b) => a.seconds - b.seconds);
