import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';

/** A quest, as far as one line shows it. */
export interface HomeTask {
  readonly id: number;
  readonly desc: string;
  readonly curNum: number;
  readonly targetNum: number;
  readonly state: number;
  /** Leads to where it is done; split at its ":". */
  readonly linked: readonly string[];
}

/** The story: the next goal of the running chapter, or the level that opens the next one. */
export type HomePlot =
  | { readonly lock: true; readonly lvl: number; readonly next: number }
  | {
      readonly lock?: undefined;
      readonly x: number;
      readonly y: number;
      readonly desc: string;
      readonly canTake: boolean;
    };

/** What the bars ask the models of modules that do not exist yet. When one does, import its class and take its line away. */
interface Models {
  Answer: {
    /** 1 before it begins, 2 and 3 while it runs. */
    readonly s?: number;
    readonly qn?: number;
    /** Seconds. */
    getEndTime(): number;
  };
  Artifact: { getArtifactNewNum(): number };
  Battle: { getRedNum(): number };
  Chat: {
    getTheNewMsgContent(): { readonly contentStr: string; readonly source: string } | undefined;
    getHasPrivateNewMsg(): number;
    openChatViewByTheNew(): void;
  };
  Equip: { getEquipNewNum(): number };
  Godsuit: { isGodsuitAllRedDot(): number };
  Hero: { getHeroRedNum(): number };
  League: {
    getLeague(): object | undefined;
    readonly helpData?: { readonly isHasHelp: boolean };
    readonly technologyData?: { getRedNum(): number };
    readonly arenaData?: { getRedNum(): number };
    readonly oneWarRed?: number;
    readonly moreWarRed?: number;
    getManagerRedNum(): number;
    getShopRedNum(): number;
    getIsHaveCanGetRes(): boolean;
    getIsBuildCanDo(): boolean;
    getIsTreasureRed(): boolean;
    getHasWelfare(): boolean;
  };
  Mission: { getHomeTaskData(): HomeTask | undefined; getTaskRed(): number };
  Plot: { getHomeShowPlotTag(): HomePlot | undefined };
  QQKJGift: { readonly actData?: { readonly vipData?: { readonly is_yellow?: number } } };
  Ship: {
    /** 1 while it lies in the harbour. */
    readonly st?: number;
    /** 1 a merchant, else pirates. */
    readonly ty?: number;
    /** Its stay ends with the fight that was just shown. */
    readonly all?: boolean;
    /** Milliseconds until it leaves. */
    getEndTime(): number;
  };
  Social: { getCangetGiftNum(): number };
  World: {
    getEnemyToMeList(): readonly object[];
    getInvadeWarVo(): object | undefined;
    getRsbMsgs(): readonly object[];
    getHelpMsgList(): readonly object[];
    getLeagueDepotMsgs(): readonly object[];
    getCompenstateMsgs(): readonly object[];
    getTaskMsgList(isSorted: boolean): readonly object[];
  };
}

/** Absent while there is no such module. */
export const modelOf = <Name extends keyof Models>(name: Name): Models[Name] | undefined =>
  App.ControllerManager.getControllerModel(ControllerConst[name]);

/** Whether a notice comes from that module. Each login has other models. */
export const isModelOf = (model: BaseModel, module: keyof typeof ControllerConst): boolean =>
  model === App.ControllerManager.getControllerModel(ControllerConst[module]);

/** An event, whatever its kind. */
export interface EventModel extends BaseModel {
  /** `ActivityType` */
  readonly actType: number;
  readonly isExist: boolean;
  readonly openState: boolean;
  getRedNum(): number;
}

export const isEventModel = (model: BaseModel): model is EventModel => 'actType' in model;
