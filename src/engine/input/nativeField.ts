import { assign } from '../assign.ts';
import { type Cancel, clock } from '../clock.ts';
import type { Part } from '../display/Part.ts';
import type { Stage } from '../display/Stage.ts';
import { cssColour } from '../text/colour.ts';
import { cssFont } from '../text/fonts.ts';
import type { TextStyle } from '../text/looks.ts';
import { isForInputMethod } from './keys.ts';
import { toStage } from './touch.ts';

interface FieldSettings {
  readonly text: string;
  readonly style: TextStyle;
  readonly password: boolean;
  readonly digits: boolean;
  /** The first letter replaces the text. */
  readonly selected: boolean;
  readonly most: number;
  /** The player typed: gives back what the field may hold. */
  typed(text: string): string;
  /** What an input method had put together was too long. */
  cut(): void;
  submitted(): void;
  closed(): void;
}

export interface NativeField {
  text: string;
  close(): void;
}

/** Phones take a moment to put their keyboard away; only then has the window its size again. */
const keyboardCloses = 400;
let giveSizeBack: Cancel | undefined;

/** Milliseconds between the end of the letters that a key has confirmed and the key itself. */
const keyEnds = 100;

/** Pixels. iPhones enlarge the page for a field with smaller letters, and leave it so. */
const leastSize = 16;

function elementFor({ text, style, password, digits }: FieldSettings): HTMLInputElement | HTMLTextAreaElement {
  const field = document.createElement(style.lines ? 'textarea' : 'input');
  if (field instanceof HTMLInputElement) field.type = password ? 'password' : 'text';
  if (digits) field.inputMode = 'numeric';
  field.autocomplete = 'off';
  field.value = text;
  field.style.cssText = `position:absolute; box-sizing:border-box; margin:0; padding:0; border:0; outline:0; resize:none;
    user-select:text; transform-origin:0 0; color:${cssColour(style.colour)}; text-align:${style.align}`;
  return field;
}

/**
 * Some browsers darken a page whatever its `color-scheme` says: that makes dark letters light, but not the ground that the game
 * draws below them.
 */
function keepColour(field: HTMLElement): void {
  field.style.background = 'canvas';
  const isDarkened = getComputedStyle(field).backgroundColor === 'rgb(18, 18, 18)';
  assign(field.style, { background: 'none', filter: isDarkened ? 'invert(1) hue-rotate(180deg)' : '' });
}

/** Gives back what lays an element exactly over a part. It writes only what has changed, since it is called in each frame. */
function placer(
  { style: css }: HTMLElement,
  part: Part,
  stage: Stage,
  canvas: HTMLElement,
  style: TextStyle,
): () => void {
  let placed = '';
  return () => {
    const scale = canvas.clientWidth / stage.width;
    const from = toStage(part);
    const to = toStage(part, part.width, part.height);
    const box = [
      canvas.offsetLeft + from.x * scale,
      canvas.offsetTop + from.y * scale,
      (to.x - from.x) * scale,
      (to.y - from.y) * scale,
    ];
    const size = (style.size * (to.x - from.x) * scale) / part.width;
    if (placed === `${box} ${size}`) return;
    placed = `${box} ${size}`;
    const [left, top, width = 0, height = 0] = box;
    // The field is laid out that much larger, and shown smaller.
    const zoom = Math.max(1, leastSize / size);
    // Where the keyboard makes the window lower, the canvas goes up until the field is in the middle of what is left.
    const middle = ((from.y + to.y) / 2) * scale;
    canvas.style.top = `clamp(100% - ${canvas.clientHeight}px, 50% - ${middle}px, 0px)`;
    assign(css, {
      left: `${left}px`,
      top: `${top}px`,
      width: `${width * zoom}px`,
      height: `${height * zoom}px`,
      transform: `scale(${1 / zoom})`,
      font: cssFont(style, size * zoom),
      lineHeight: `${zoom * (style.lines ? size * style.lineHeight : height)}px`,
    });
  };
}

/** Lays the browser's own field exactly over a part. Its keyboard, clipboard and input methods are those the player knows. */
export function openField(part: Part, stage: Stage, settings: FieldSettings): NativeField | undefined {
  const canvas = stage.element;
  if (!canvas) return undefined;
  const { style } = settings;
  const field = elementFor(settings);
  const lay = placer(field, part, stage, canvas, style);
  const place = () => (part.isSeen ? lay() : close());

  let open = true;
  /** As long as an input method puts letters together, the field shows more than it may hold. */
  let isTooLong = false;
  let cutAt = Number.NEGATIVE_INFINITY;
  const tellCut = () => {
    if (!isTooLong) return;
    isTooLong = false;
    cutAt = clock.now();
    settings.cut();
  };
  const read = (event: Event) => {
    // A browser may end an open word only after its field has closed, when the text has been sent.
    if (!open) return;
    const { value, selectionStart: caret } = field;
    const kept = settings.typed(value);
    const { isComposing = false } = event as InputEvent;
    const isOfMethod = isComposing || event.type === 'compositionend';
    isTooLong = isOfMethod && kept.length < value.length && value.length > settings.most;
    // A change would end what an input method is putting together.
    if (kept === value || isComposing) return;
    tellCut();
    field.value = kept;
    // A letter was replaced, and the player writes on behind it.
    if (kept.length === value.length) field.setSelectionRange(caret, caret);
  };
  const stopFrames = clock.onFrame(place);
  // Not before the finger is lifted: with the keyboard the page moves.
  const leave = () => {
    field.blur();
    tellCut();
  };
  function close(): void {
    if (!open) return;
    open = false;
    stopFrames();
    stage.off('fingerUp', leave);
    field.remove();
    globalThis.scrollTo(0, 0);
    giveSizeBack = clock.after(keyboardCloses, () => {
      stage.sizeKept = false;
      if (canvas) canvas.style.top = '';
    });
    settings.closed();
  }

  field.addEventListener('input', read);
  field.addEventListener('compositionend', read);
  field.addEventListener('keydown', (event) => {
    const { key } = event as KeyboardEvent;
    if (isForInputMethod(event as KeyboardEvent)) return;
    if (key === 'Escape') {
      event.preventDefault();
      field.blur();
    }
    if (key !== 'Enter' || style.lines) return;
    // The key may have ended the letters. The player has not yet seen what is left of them.
    if (isTooLong || clock.now() - cutAt < keyEnds) leave();
    else settings.submitted();
  });
  field.addEventListener('blur', close);
  stage.on('fingerUp', leave);

  giveSizeBack?.();
  stage.sizeKept = true;
  canvas.after(field);
  keepColour(field);
  place();
  field.focus();
  if (settings.selected) field.select();
  return {
    get text() {
      return field.value;
    },
    set text(text) {
      field.value = text;
    },
    close,
  };
}
