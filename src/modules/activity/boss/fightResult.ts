import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, leadBackTo } from '#modules/modes/campaign/results/modes.ts';

addResultModes({
  [EmbattleType.BOSS]: {
    leadBack: () => leadBackTo(ViewConst.BossMain),
    // Hardly any army outlives him: what counts is the blow.
    word: () => App.tr(5937),
  },
});
