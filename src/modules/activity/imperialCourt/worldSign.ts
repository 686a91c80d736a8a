import { addWorldSigns, refreshWorldSigns } from '#common/bars/worldSigns.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** Seconds before the hunt begins from which on its sign shows. */
const announced = 60;
const appear = () => refreshWorldSigns();

/** The bounties: a minute before their start, and until their end. */
addWorldSigns(() => {
  const model = modelOf(ControllerConst.ImperialCourt);
  const hunt = model?.imperialcourtVo;
  if (!hunt || hunt.d) return [];
  const [start, end] = [hunt.getStartTime(), hunt.getEndTime()];
  if (start > announced) App.TimerManager.doTimer(1000 * (start - announced), 1, appear, undefined);
  if (start > announced || (start === 0 && end === 0)) return [];
  const isComing = start > 0;
  return [
    {
      name: 'imperialGp',
      icon: 'icon/bandit',
      medal: 'violet',
      text: App.tr(21360),
      time: isComing ? start : end,
      timeText: isComing ? (left: number) => App.tr(1643, DateUtils.formatByType(1000 * left, 3)) : undefined,
      over: refreshWorldSigns,
      dot: !isComing && !!model?.getRedDot(),
      open: () => App.ViewManager.open(ViewConst.ImperialCourtMainView),
    },
  ];
});
