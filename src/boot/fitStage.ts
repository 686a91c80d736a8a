import type { Size } from '#engine/display/Part.ts';
import type { ScaleMode } from '#engine/display/scaling.ts';

interface StageFit extends Size {
  readonly scaleMode: ScaleMode;
}

/**
 * How screens of the design's size fit a window. A wide window gets a wider stage of the same height, a narrow one a
 * higher stage; only a phone that lies on its side shows the design between two bars.
 */
export function fitStage(design: Size, window: Size, isDesktop: boolean): StageFit {
  if (!isDesktop && window.width > 0.8 * window.height) return { scaleMode: 'showAll', ...design };
  const wider = Math.max(1, window.width / window.height / (design.width / design.height));
  return {
    scaleMode: 'fixedWidth',
    width: Math.floor(design.width * wider),
    height: Math.floor(design.height * wider),
  };
}
