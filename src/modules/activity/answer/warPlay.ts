import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, noEvent, open } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';

addPlay(WarPlayConst.DAILY_ANSWER, {
  enter: open(ViewConst.AnswerMain),
  dot: () => modelOf(ControllerConst.Answer)?.getRedNum2(),
  exists: () => modelOf(ControllerConst.Answer)?.s !== noEvent,
  winner: 'xb',
  notice: 19,
});
