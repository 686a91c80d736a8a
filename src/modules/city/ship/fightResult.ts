import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes } from '#modules/modes/campaign/results/modes.ts';

declare module '#modules/modes/campaign/results/FightResult.ts' {
  interface FightResult {
    /** No pirate is left. */
    readonly all?: boolean;
  }
}

addResultModes({
  [EmbattleType.PIRATE]: {
    leadBack({ all }) {
      if (!all) App.ViewManager.show(ViewConst.PirateView);
    },
  },
});
