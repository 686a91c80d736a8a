import { DateUtils } from '#common/time/DateUtils.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPlay, open, withValue } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';

addPlay(WarPlayConst.KingBattle, {
  enter: open(ViewConst.KingBattleMain),
  dot: () => modelOf(ControllerConst.KingBattle)?.getLeftFightNum(),
  line: withValue(() => {
    const end = modelOf(ControllerConst.KingBattle)?.getEndTime();
    return end && DateUtils.getFormatBySecond11(end, '.');
  }),
  winner: 'kf',
  finger: 'embattle_enter_btn',
});
