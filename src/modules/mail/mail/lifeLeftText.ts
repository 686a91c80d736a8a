import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';

const day = 86_400_000;

/** Markup for how long a mail or report is still kept: whole days, then the time of the last one. Saved reports stay. */
export function lifeLeftText(shown: { getEndTime(): number; isCollect?: boolean }): string {
  if (shown.isCollect) return '';
  const left = shown.getEndTime();
  return App.tr(
    7493,
    left > day ? App.tr(7410, Math.floor(left / day)) : App.tr(7411, DateUtils.formatByType(left, 5)),
  );
}
