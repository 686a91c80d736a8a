import { FunctionID } from '#boot/platform/FunctionID.ts';
import { App } from '#framework/App.ts';
import { ActivityIds as Ids } from '#framework/ids/ActivityIds.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { attempt } from '#framework/kit/attempt.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Screens, ViewClass, ViewId } from '#framework/view/Screens.ts';
import type { ActivityBaseModel } from './ActivityBaseModel.ts';
import { ActivityConfig } from './ActivityConfig.ts';
import { PoppingModel } from './PoppingModel.ts';
import { eventPage } from './pages.ts';
import { registry } from './registry.ts';

/** A tab of a hub. */
export interface ActivityTab {
  readonly actId: number;
  /** The page of the event. */
  readonly view: ViewId;
  /** For how many things the event waits. */
  red: number;
  readonly model: ActivityBaseModel;
  readonly order: number;
  isSelect: boolean;
}

/** Hidden where nobody can pay. */
const paid: readonly number[] = [
  Ids.GROW_FUND,
  Ids.RED_PACKET,
  Ids.MONTHLY_CARD,
  Ids.TURNTABLE,
  Ids.SPECIAL_SALE,
  Ids.DAILY_GIFT,
  Ids.RECHARGE_REBATE,
  Ids.TOTAL_RECHARGE,
  Ids.FIRST_CHARGE,
  Ids.FIRSTGIFT_ACT,
  Ids.PAYSTORE,
];
const ofChannel: Readonly<Record<number, FunctionID>> = {
  [Ids.SHARE_ACT]: FunctionID.SHARE,
  [Ids.ATTENTION_ACT]: FunctionID.ATTENTION_ACT,
  [Ids.COLLECTGIFT]: FunctionID.COLLECTGIFT,
  [Ids.AUTHORIZATION]: FunctionID.AUTHORIZATION,
};

const byOrder = (a: number, b: number) =>
  (ActivityConfig.getActivityOrder(a) ?? 0) - (ActivityConfig.getActivityOrder(b) ?? 0);

/** What each event has for a list. One that fails is left out, and takes no others along. */
const ofEach = <Entry>(events: readonly number[], entryOf: (event: number) => Entry | []): Entry[] =>
  events.flatMap((event) => attempt(`What is listed of event ${event}`, () => entryOf(event)) ?? []);

/** Knows every event: who keeps it, and where it shows. */
export const ActivityUtil = {
  /** The model of an event; nothing if this channel does not have its module. */
  getActivityModelById(event: number): ActivityBaseModel | undefined {
    const [module] = registry[event] ?? [];
    return module && modelOf(module);
  },

  /** The page that shows an event in its hub. */
  getActivityView(event: number): { readonly viewId: ViewId; readonly view: ViewClass<keyof Screens> } | undefined {
    const viewId = registry[event]?.[1];
    const view = viewId && eventPage(viewId);
    return view && { viewId, view };
  },

  /** Events with a sign on the home screen, in their order. All limited packs share one. */
  getActivityShowIds(): number[] {
    const { ACTIVITY, WELFARE, LIMIT } = ActivityType;
    const events = [ACTIVITY, WELFARE, LIMIT].flatMap((type) => ActivityConfig.getActivitysByType(type));
    const signs = ofEach(events.toSorted(byOrder), (event) => {
      const model = ActivityUtil.getActivityModelById(event);
      if (!model?.isExist || !model.openState || !model.actData?.showIcon) return [];
      if (ActivityUtil.getIsNoShowAct(event) || model.hidesSign()) return [];
      if (model instanceof PoppingModel) return model.getOfferTime() > 0 ? Ids.LIMIT_GIFT : [];
      return event;
    });
    return [...new Set(signs)];
  },

  /** The tabs of a hub: events that run, or that are over and have not left yet. */
  getActivityList(type: number): ActivityTab[] {
    const tabs = ofEach(ActivityConfig.getActivitysByType(type), (event) => {
      const model = ActivityUtil.getActivityModelById(event);
      const page = model?.isExist && ActivityUtil.getActivityView(event);
      if (!page || ActivityUtil.getIsNoShowAct(event) || model.isFinished()) return [];
      const order = ActivityConfig.getActivityOrder(event) ?? 0;
      return { actId: event, view: page.viewId, red: model.getRedNum(), model, order, isSelect: false };
    });
    return tabs.sort((a, b) => a.order - b.order);
  },

  /** The channel does not offer the event, or does so elsewhere. */
  getIsNoShowAct(event: number): boolean {
    const needed = paid.includes(event) ? FunctionID.RECHARGE : ofChannel[event];
    return event === Ids.PHONEGIFT || (needed !== undefined && !platform.enableFunc(needed));
  },

  /** Notes which hero packs are on offer. */
  openLimitHeroCheck(): void {
    modelOf(ControllerConst.HeroLimitBuyAct)?.openCheckHeroNew();
  },

  /** Shows the hero packs if one has been added since. */
  openLimitHeroByNew(): void {
    if (modelOf(ControllerConst.HeroLimitBuyAct)?.getHasHeroNew()) App.ViewManager.open(ViewConst.HeroLimitBuyAct);
  },
};
