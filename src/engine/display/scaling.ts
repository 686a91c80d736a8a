import type { Size } from './Part.ts';

/**
 * How the contents fit the window. `fixedWidth`, `fixedHeight`: that side keeps its size, the other follows the window.
 * `showAll`: both keep theirs, bars fill the rest. `noBorder`: both keep theirs, what is beyond is cut off. `exactFit`:
 * stretched. `noScale`: one unit is one pixel.
 */
export type ScaleMode = 'fixedWidth' | 'fixedHeight' | 'showAll' | 'noBorder' | 'exactFit' | 'noScale';

interface Fitted {
  /** The stage in its own units. */
  readonly stage: Size;
  /** The picture of it in the window's pixels. */
  readonly shown: Size;
}

export function fitted(mode: ScaleMode, content: Size, window: Size): Fitted {
  const [x, y] = [window.width / content.width, window.height / content.height];
  if (mode === 'fixedWidth')
    return { stage: { width: content.width, height: Math.round(window.height / x) }, shown: window };
  if (mode === 'fixedHeight')
    return { stage: { width: Math.round(window.width / y), height: content.height }, shown: window };
  if (mode === 'noScale') return { stage: window, shown: window };
  if (mode === 'exactFit') return { stage: content, shown: window };
  const scale = mode === 'showAll' ? Math.min(x, y) : Math.max(x, y);
  return {
    stage: content,
    shown: { width: Math.round(content.width * scale), height: Math.round(content.height * scale) },
  };
}
