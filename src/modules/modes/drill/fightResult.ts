import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, leadBackTo } from '../campaign/results/modes.ts';

addResultModes({ [EmbattleType.PrewarDrill]: { leadBack: () => leadBackTo(ViewConst.PrewarDrillView) } });
