import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';

const day = 86_400_000;

/** Markup for how long a mail or report is still kept: whole days, and in red the time of the last one. */
export const lifeLeftText = (milliseconds: number): string =>
  milliseconds > day
    ? App.tr(7410, Math.floor(milliseconds / day))
    : App.tr(7493, App.tr(7411, DateUtils.formatByType(milliseconds, 5)));
