import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, leadBackTo } from '#modules/modes/campaign/results/modes.ts';

declare module '#modules/modes/campaign/results/FightResult.ts' {
  interface FightResult {
    /** No pirate is left. */
    readonly all?: boolean;
  }
}

addResultModes({
  [EmbattleType.PIRATE]: {
    leadBack({ all }) {
      if (!all) leadBackTo(ViewConst.PirateView);
    },
  },
});
