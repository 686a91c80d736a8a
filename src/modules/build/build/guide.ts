import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import type { BuildVo } from './records/BuildVo.ts';

/** Registers or withdraws a button of a building: the tutorial knows which finger may point at it. */
type ButtonHook = (part: Part, building: BuildVo, add: boolean, tapped?: () => unknown) => void;

declare module '#framework/Services.ts' {
  interface NewGuideManager {
    /** Without a step the tutorial points at nothing. */
    setCurrStepId(step?: number): void;
    /** Whether the player has come so far that the running step leads to another one. */
    checkSwitchStep(show: boolean, kind: number): boolean;
    onClickedNewGuideFinger(part: Part): void;
    /** A finger for a hint; it goes with the next touch if it `vanishes`. */
    setFingerInUi(part: Part, vanishes?: boolean): void;
    hideGudieFinger(): void;
    readonly guideFinger?: { getFingerUi(): Part | undefined } | undefined;
    registeredCreateUi: ButtonHook;
    registeredBuildLvUi: ButtonHook;
    registeredSpeedLvUi: ButtonHook;
    registeredTrainLvUi: ButtonHook;
    registeredEnterUi: ButtonHook;
    registeredCitytrapLvUi: ButtonHook;
  }
}

/** The player has tapped what this finger points at. */
export const fingerTapped = (finger: keyof typeof GuideConst): void =>
  App.NewGuideManager?.setNewGuideFingerClicked(GuideConst[finger]);
