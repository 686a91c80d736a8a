import type { Finger } from '#framework/ids/GuideConst.ts';
import type { ConditionKind } from '../ConditionKind.ts';
import type { BuildVo } from './BuildVo.ts';

/** What the next level of something asks for, with the fields of its kind. */
export type Condition = (
  | { readonly kind: typeof ConditionKind.BUILDWORKING; readonly buildData: BuildVo }
  | { readonly kind: typeof ConditionKind.BUILDHIRE }
  | { readonly kind: typeof ConditionKind.BUILDLV; readonly buildId: number; readonly lv: number }
  | { readonly kind: typeof ConditionKind.ROLELV; readonly lv: number }
  | { readonly kind: typeof ConditionKind.RESCOST; readonly id: number; readonly num: number }
  | { readonly kind: typeof ConditionKind.RESEARCHING }
  | {
      readonly kind: typeof ConditionKind.FRONTTNOLY;
      readonly frontId: number;
      readonly needLv: number;
      readonly curLv: number;
    }
) & {
  /** Marks of the tutorial: no hints, the one that holds the player up, the finger that points at its button. */
  noItemGuide?: boolean;
  guideBreak?: boolean;
  newguide?: Finger;
};
