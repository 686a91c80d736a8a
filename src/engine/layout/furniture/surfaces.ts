import { backdrop, button, column } from '../../controls/nodes.ts';
import type { LayoutNode } from '../node.ts';
import { fill, group, image, label } from '../nodes.ts';
import { frame, preset, whole } from './place.ts';

/**
 * The four surfaces on which screens stand. Take the smallest that holds the task: a page for a place with lists, tabs and
 * more than one task; a window for one thing; a popup for a question, a tip or a menu; a bare one for results and gifts.
 */

const night = '#0f1c24';

/** Between a screen and what lies below. A tap on it is one beside the window. */
const cover = (alpha: number) => fill('cover', { colour: night, alpha, touchEnabled: true, ...whole });

/** The picture of a frame that keeps its touches from the cover. */
const solid = (source: string) => image({ source, touchEnabled: true, ...whole });

const titleBar = (title: string, left: number, top: number) =>
  group(
    { at: [left, top, 340, 72] },
    frame('ui/title'),
    label('titleLabel', { at: [20, 8, 300, 56], look: 'title', text: title }),
  );

const sign = preset(button, { at: [6, 40, 60, 60] });
/** Signs for the upper left corner of a page. */
export const help = sign('helpButton', { face: 'ui/sign-help' });
export const back = sign('backButton', { face: 'ui/sign-back' });

const pageOf = <const Children extends readonly LayoutNode[]>(
  leastHeight: number,
  title: string,
  ...children: Children
) =>
  group(
    { ...whole },
    backdrop({ source: 'scene/city', ...whole }),
    // Also beside the frame nothing below can be touched.
    fill({ colour: night, alpha: 0.72, touchEnabled: true, ...whole }),
    column(
      { leastHeight, centerX: 0, width: 640, top: 0, bottom: 0 },
      image({ source: 'ui/dialog', left: 4, top: 52, width: 632, bottom: 8 }),
      titleBar(title, 150, 24),
      button('closeButton', { face: 'ui/sign-close', at: [574, 40, 60, 60] }),
      ...children,
    ),
  );

/** Fills the stage. Its list takes what height is left: place it with `between`. */
export const page = <const Children extends readonly LayoutNode[]>(title: string, ...children: Children) =>
  pageOf(0, title, ...children);

/** A page without a list. On a low stage it is scaled down as a whole. */
export const stillPage = <const Children extends readonly LayoutNode[]>(title: string, ...children: Children) =>
  pageOf(1138, title, ...children);

/** Silk, as high as its contents, which stand between x 34 and 558 from y 62 on. */
export const window = <const Children extends readonly LayoutNode[]>(
  height: number,
  title: string,
  ...children: Children
) =>
  group(
    { ...whole },
    cover(0.72),
    group(
      'window',
      { centerX: 0, centerY: 10, width: 592, height },
      solid('ui/dialog'),
      titleBar(title, 126, -28),
      button('closeButton', { face: 'ui/sign-close', at: [530, -12, 60, 60] }),
      ...children,
    ),
  );

/** Dark. Its contents stand between x 32 and 488 from y 86 on. */
export const popup = <const Children extends readonly LayoutNode[]>(
  height: number,
  title: string,
  ...children: Children
) =>
  group(
    { ...whole },
    cover(0.72),
    group(
      'window',
      { centerX: 0, centerY: 0, width: 520, height },
      solid('ui/popup'),
      label('titleLabel', { at: [32, 22, 456, 36], look: 'c h gilt', text: title }),
      image({ source: 'ui/rule', at: [60, 60, 400] }),
      ...children,
    ),
  );

/** No frame at all: contents of a given height in the middle of a cover, which is from 0.74 to 0.88 dark. */
export const bare = <const Children extends readonly LayoutNode[]>(
  height: number,
  dark: number,
  ...children: Children
) => group({ ...whole }, cover(dark), group('window', { centerX: 0, centerY: 0, width: 640, height }, ...children));
