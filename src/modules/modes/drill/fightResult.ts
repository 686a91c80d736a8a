import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, openUnlessOpen } from '../campaign/results/modes.ts';

addResultModes({ [EmbattleType.PrewarDrill]: { leadBack: () => openUnlessOpen(ViewConst.PrewarDrillView) } });
