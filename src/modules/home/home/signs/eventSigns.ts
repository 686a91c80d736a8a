import { isWide } from '#common/bars/isWide.ts';
import type { SignInfo } from '#common/bars/RoundSign.ts';
import { parseMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { attempt } from '#framework/kit/attempt.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { ActivityConfig } from '#modules/activity/activity/ActivityConfig.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { firstToEnd } from '#modules/activity/activity/limitedPacks.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';

/** What some events' records tell of their signs. */
interface EventRecord {
  readonly parVer: number;
  /** Which gift is next, 1 to 3. */
  readonly giftIndex?: number;
  getHomeData?(): { readonly idx?: number; readonly cd?: number; readonly lab?: string };
  getActivityLeftCD?(): number;
}

const hubs: Readonly<Record<number, ViewId>> = {
  [ActivityType.ACTIVITY]: ViewConst.ActivityMain,
  [ActivityType.WELFARE]: ViewConst.WelfareMain,
};

const recordOf = (event: number) => ActivityUtil.getActivityModelById(event)?.actData as EventRecord | undefined;

/** The colours of markup are for silk, and can't be read over the city. */
const plainText = (markup = '') =>
  parseMarkup(markup)
    .map(({ text }) => text)
    .join('');

/** Most signs only have a name. These say how long something lasts, or that it waits. */
function detailsOf(event: number, record = recordOf(event)): { index?: number | undefined; time?: SignInfo['time'] } {
  if (event === ActivityIds.LIMIT_GIFT) return { time: firstToEnd() };
  if (event === ActivityIds.WISH) return { time: record?.getActivityLeftCD?.() };
  if (event === ActivityIds.FIRST_CHARGE) return { index: (record?.giftIndex ?? 1) - 1 };
  if (event !== ActivityIds.LOGIN_ACT) return {};
  const { idx, cd, lab } = record?.getHomeData?.() ?? {};
  return { index: idx, time: lab ? plainText(lab) : cd };
}

function openEvent(event: number): void {
  const hub = hubs[ActivityConfig.getActivityType(event)];
  if (event === ActivityIds.LIMIT_GIFT) App.ViewManager.open(ViewConst.LimitActivityView);
  else if (event === ActivityIds.WISH) App.ViewManager.open(ViewConst.WishView);
  else if (hub) App.ViewManager.open(hub, event);
}

function signOf(event: number, over: () => void): SignInfo {
  const version = event === ActivityIds.LIMIT_GIFT ? 1 : (recordOf(event)?.parVer ?? 1);
  const { index = 0, time } = detailsOf(event);
  return {
    name: `event${event}`,
    icon: ActivityConfig.getActivityShow(version, event, index) ?? '',
    text: ActivityConfig.getActivityBase(event, version)?.name ?? '',
    shines: Boolean(ActivityConfig.getActivityShowEffet(version, event)),
    time,
    over,
    open: () => openEvent(event),
  };
}

/** First what can be claimed, then what ends soonest. */
function urgency(event: number): number {
  const model = ActivityUtil.getActivityModelById(event);
  if ((model?.getRedNum() ?? 0) > 0) return 0;
  const left = event === ActivityIds.LIMIT_GIFT ? firstToEnd() : recordOf(event)?.getActivityLeftCD?.();
  return left || Number.POSITIVE_INFINITY;
}

/**
 * The signs of running events. A wide window has room for nearly all: there each keeps its place, elsewhere the most urgent
 * come first. `over` is called when a time runs out before the eyes of the player.
 */
export function eventSigns(over: () => void): SignInfo[] {
  if (!AvatarUtil.getIsSysOpen(SystemId.eventIcons, false)) return [];
  const describe = (event: number) => ({ sign: signOf(event, over), at: isWide() ? 0 : urgency(event) });
  const events = ActivityUtil.getActivityShowIds().flatMap(
    (event) => attempt(`The sign of event ${event}`, () => describe(event)) ?? [],
  );
  return events.toSorted((a, b) => (a.at === b.at ? 0 : a.at - b.at)).map(({ sign }) => sign);
}
