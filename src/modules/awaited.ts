import type { Part } from '#engine/display/Part.ts';
import type { Later } from '#framework/later.ts';
import type { HeroData } from './hero/hero/records/HeroData.ts';
import type { FightVo } from './mail/mail/records/FightVo.ts';
import type { ReportMsg } from './mail/mail/records/ReportMsg.ts';

/**
 * What modules call of classes that do not exist yet: `awaited.AnswerConfig?.getInitValue('time')`. Only tests ever put something in.
 * When such a class exists, import it and take its line away; `borders.test.ts` says so when its module is registered.
 */
export interface AwaitedClasses {
  ActivityUtil: Later['ActivityUtil'] & {
    /** The running events of a hub (`ActivityType`), and for how many things each waits. */
    getActivityList(type: number): readonly { readonly actId: number; readonly red: number }[];
    /** The channel does not offer the event. */
    getIsNoShowAct(event: number): boolean;
    /** The events that have a sign on the home screen, in their order. */
    getActivityShowIds(): readonly number[];
    /** Notes which heroes are on offer for a limited time, and later shows the offers if one has been added. */
    openLimitHeroCheck(): void;
    openLimitHeroByNew(): void;
    /** The channel does not offer the event. */
    getIsNoShowAct(event: number): boolean;
  };
  ActivityConfig: {
    readonly base: Readonly<Record<string, { readonly id: number }>>;
    readonly init: Readonly<Record<string, { readonly value: string | number }>>;
    /** One of the signs of an event's version; the first if there is none of that index. */
    getActivityShow(version: number, event: number, index?: number): string | undefined;
    /** 1: its sign shines. */
    getActivityShowEffet(version: number, event: number): number;
    /** `ActivityType` */
    getActivityType(event: number): number;
    /** By version. `cost` is that of one draw and of ten: "2:200;2:1800". */
    getActivitySub(event: number): Readonly<Record<number, { readonly cost: string }>> | undefined;
    getActivityVo(event: number): { readonly otherparam: string | number } | undefined;
    /** What the third recruit event features: each an id, a count and its chance. */
    getTimeLimt3Conf(
      event: number,
      version: number,
    ): Readonly<Record<'hero' | 'artifact', readonly string[]>> | undefined;
  };
  /** The row of one fight of a team war. */
  TeamwarRpDetailItem: new () => Part & {
    data: { rps: ReportMsg; vo: FightVo | undefined; index: number; fromShare: boolean };
  };
  /** `open` is the lord's level that a chapter needs. */
  TeamwarConfig: { getConfVo(chapter: number): { readonly open: number } | undefined };
  ChallengeConfig: { getValue(key: string): string | undefined };
  /** A hero as he fights in the duel. */
  KingBattleUtils: { getBattleHero(id: number): HeroData | undefined };
  CrosslegCofnig: { getInitValue(key: string): string | undefined };
  AnswerConfig: { getInitValue(key: string): string | number | undefined };
  ProductionConfig: {
    readonly base: Readonly<Record<number, { readonly itemid: number }>>;
    /** Milliseconds. */
    getProductItemNeedTime(product: number): number;
    getCostGold(seconds: number): { readonly id: number; readonly c: number };
  };
  /** The ship in the harbour, with the time until it leaves. */
  ShipIconView: new () => Part & {
    /** Name of a picture. */
    bgImg: string;
    setCallback(tapped: () => unknown, owner?: unknown): void;
    updateCd(seconds: number, type?: number): void;
    stopUpdateHandler(): void;
  };
  /** The countdown at the wharf; with `shipTime` seconds left it has the map show the ship that comes. */
  ShipTimeView: new () => Part & { updateCd(seconds: number): void; stopUpdateHandler(): void };
}

export const awaited: Partial<AwaitedClasses> = {};
