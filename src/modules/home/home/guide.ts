import type { Part } from '#engine/display/Part.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';

/** Which finger of the tutorial points at a building or at its sign, it knows by the record. */
type Hook<Target extends Part> = (part: Target, building: BuildVo, flag: boolean, tapped?: () => unknown) => void;

declare module '#framework/Services.ts' {
  interface NewGuideManager {
    /** With true the building is withdrawn. */
    registeredBuildSelfEnter: Hook<Part>;
    /** With false the sign is withdrawn. */
    registeredBubbleUi: Hook<Part & { getType(): number | undefined }>;
  }
}
