import { setRunning } from '../animation/running.ts';
import { clock } from '../clock.ts';
import type { Texture } from '../pixi.ts';
import { clothNet, type PictureEntry } from '../resource/config.ts';
import { resources } from '../resource/ResourceManager.ts';
import { isSeen } from './hasChanged.ts';
import { cornersOf, Mesh, Net } from './Net.ts';
import type { Quad } from './Quad.ts';
import { smoothen } from './smoothen.ts';
import { giveBack, newQuad } from './spareNodes.ts';

const { columns, rows } = clothNet;
const wide = columns + 1;
const corners = cornersOf(columns, rows);
const points = wide * (rows + 1);

/** Places in the picture, as shares of its height from above. Down to his shoulders all rises with a breath, at his feet nothing does. */
const eyes = 0.28;
const shoulders = 0.36;
const feet = 0.86;
/** How far he rises with a breath, as a share of the same height. */
const breath = 0.008;
/** How far his head sways. */
const sway = 0.004;
/** How far the freest cloth swings. */
const swing = 0.02;

/** Milliseconds from one blink to the next. */
const blinksEvery = 4100;
/** Milliseconds for which his eyes are closed then. */
const closedFor = 150;
/** Milliseconds until the picture of his closed eyes is asked for: his screen has long opened by then. */
const asksAfter = 1500;
/** Milliseconds until it is asked for again, if it has not come or was freed. */
const asksAgainAfter = 20_000;
/** While nobody sees him he only looks now and then whether somebody does. */
const napTime = 200;

const wave = (time: number, length: number) => Math.sin((time / length) * 2 * Math.PI);
/** How much of a breath moves what lies at that height. */
function rise(height: number): number {
  const share = Math.max(0, Math.min(1, (feet - height) / (feet - shoulders)));
  return share * share * (3 - 2 * share);
}
/** Evenly, so that whatever is straight stays so. */
const lean = (height: number) => Math.max(0, 1 - height / feet);

/**
 * Somebody shown large: he breathes, his cloth waves, and he blinks now and then. Breath and sway move each height as a whole; more
 * moves only where the picture's net has cloth, which ends where a weapon, his body or the ground begins.
 */
export class Living extends Net {
  readonly mesh = new Mesh(this, corners, points);
  /** Milliseconds between two changes: for its sake phones need not draw each frame. */
  readonly interval = 50;
  advancedTo = 0;
  restsUntil = 0;
  private readonly freedom = new Float32Array(points);
  private blink: string | undefined;
  private asksAt = 0;
  private closed: Quad | undefined;

  constructor() {
    super();
    // The closed eyes lie above him.
    this.allowChildren = true;
  }

  show(texture: Texture, { cloth = '', blink }: Pick<PictureEntry, 'cloth' | 'blink'>): void {
    this.texture = texture;
    this.blink = blink;
    this.freedom.fill(0);
    for (const [row, line] of cloth.split(',').entries())
      for (const [at, digit] of [...line].entries()) this.freedom[row * wide + at] = Number(digit) / 9;
    this.open();
    this.onViewUpdate();
  }

  cover(_x: number, _y: number, width: number, height: number): void {
    this.wide = width;
    this.high = height;
    this.closed?.cover(0, 0, width, height);
    this.onViewUpdate();
  }

  set runs(value: boolean) {
    this.asksAt = clock.now() + asksAfter;
    setRunning(this, value);
  }

  /** Gives the milliseconds for which he may rest. */
  advance(): number {
    if (this.alpha === 0 || !isSeen(this)) return napTime;
    this.look();
    const { inhaled, swayed } = this.pose;
    // Not in `place`: what moves while a frame is drawn stands there only in the next one.
    this.closed?.position.set(swayed * lean(eyes), -inhaled * rise(eyes));
    this.onViewUpdate();
    return 0;
  }

  /** Those who stand together don't breathe as one; copies of a picture do. */
  private get time(): number {
    return clock.now() + this.texture.source.uid * 1370;
  }

  /** How far he has risen with his breath, and swayed to the side. */
  private get pose(): { readonly inhaled: number; readonly swayed: number } {
    const { time, high } = this;
    return { inhaled: (0.5 - 0.5 * wave(time, 3700)) * breath * high, swayed: wave(time, 6100) * sway * high };
  }

  private look(): void {
    if (this.blink === undefined) return;
    if (this.time % blinksEvery >= closedFor) this.open();
    else if (!this.closed) this.close(this.blink);
    if (clock.now() < this.asksAt || resources.picture(this.blink)) return;
    this.asksAt = clock.now() + asksAgainAfter;
    const { blink } = this;
    void resources.forLater(() => resources.load(blink));
  }

  private close(blink: string): void {
    const picture = resources.picture(blink);
    if (!picture) return;
    smoothen(picture.texture, this.wide, false);
    this.closed = this.addChild(newQuad(picture.texture));
    this.closed.cover(0, 0, this.wide, this.high);
  }

  private open(): void {
    if (this.closed) giveBack(this.closed);
    this.closed = undefined;
  }

  place(): Mesh {
    const { mesh, texture, wide: width, high: height, freedom, time } = this;
    const { orig, trim, uvs } = texture;
    const seen = trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
    const { inhaled, swayed } = this.pose;
    mesh.texture = texture;
    for (let at = 0; at < points; at++) {
      const [across, down] = [(at % wide) / columns, Math.floor(at / wide) / rows];
      const x = (seen.x + across * seen.width) / orig.width;
      const y = (seen.y + down * seen.height) / orig.height;
      const free = Number(freedom[at]) * swing * height;
      const gust = free === 0 ? 0 : free * (wave(time - y * 1900, 2900) + 0.35 * wave(time - y * 2600, 1300));
      mesh.positions[at * 2] = x * width + swayed * lean(y) + gust;
      mesh.positions[at * 2 + 1] = y * height - inhaled * rise(y) + gust * 0.3;
      mesh.uvs[at * 2] = uvs.x0 + across * (uvs.x2 - uvs.x0);
      mesh.uvs[at * 2 + 1] = uvs.y0 + down * (uvs.y2 - uvs.y0);
    }
    return mesh;
  }

  override destroy(): void {
    this.runs = false;
    this.open();
    super.destroy();
  }
}
