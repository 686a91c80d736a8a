import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';

/** What the city asks the models of other modules. */
interface Models {
  Answer: { readonly open?: number };
  Arena: { readonly c?: number };
  Armor: {
    getSlotDatas(position: number): unknown;
    getHeroPosRed(slots: unknown): boolean;
    getMainIsStrengthen(): boolean;
  };
  Devices: { isRecruitRedDot(): boolean; isDevicesViewRedDot(): boolean };
  Feather: { isCanCallFeather(): boolean };
  Hero: {
    readonly recruitVo?: { canFreeRecruit(): boolean };
    /** 0 if nobody has fallen. */
    getBubbleHeroId(): number;
  };
  League: { getLeague(): object | undefined };
  Official: { isInterior(): boolean; isMilitary(): boolean };
  Prison: { getCustodyNum(): number; getCapturedNum(): number };
  Tnoly: {
    /** Row of the level that is being studied. */
    readonly ns: number;
    readonly reqHelp?: number;
    isResearching(): boolean;
    isTnolyFinished(): boolean;
    isHaveFreeSpeed(): boolean;
  };
  WarHall: { getIsWarHallRed(): boolean };
}

/** Absent while there is no such module. */
export const modelOf = <Name extends keyof Models>(name: Name): Models[Name] | undefined =>
  App.ControllerManager.getControllerModel(ControllerConst[name]);

export const isInLeague = (): boolean => !!modelOf('League')?.getLeague();
