import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';

declare module '#framework/Services.ts' {
  interface NewGuideManager {
    /** `hidden`: the finger does not show at once, though its step may be running. */
    setNewGuideFinger(part: Part, finger: number, hidden?: boolean, tapped?: () => unknown): void;
    setNewGuideFingerDel(part: Part, finger: number): void;
    /** The player has tapped what the finger points at. */
    setNewGuideFingerClicked(finger: number): void;
  }
}

/** Lets a finger of the tutorial (`GuideConst`) point at a part, or takes it away. */
export function pointFinger(part: Part, finger: number, add = true, tapped?: () => unknown): void {
  if (add) App.NewGuideManager?.setNewGuideFinger(part, finger, undefined, tapped);
  else App.NewGuideManager?.setNewGuideFingerDel(part, finger);
}
