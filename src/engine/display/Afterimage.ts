import { clock } from '../clock.ts';
import { Container, Sprite, Texture, TextureSource, type WebGLRenderer } from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';

/** Milliseconds in which what was seen before fades away. */
const fadeTime = 150;
/** How much of it is left in the first frame: that already shows what has come. */
const first = 0.7;
/** Milliseconds after a touch in which a screen may still come as its answer. */
const answering = 3000;
/** Milliseconds between two pictures after a touch: what moves by itself meanwhile is not missed in one that fades. */
const pause = 300;
/** Bytes. A finer screen has no fades: their picture would drive out those of the next screens. */
const most = 40 * 2 ** 20;

const calm = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

/**
 * Where a touch has led to another screen, window or scene, what was seen before fades away over it. The graphics card keeps a
 * picture of the last frame for that, after each touch: nothing is drawn twice.
 */
class Afterimage {
  private readonly source = new TextureSource({ width: 1, height: 1 });
  private readonly picture = new Sprite(new Texture({ source: this.source }));
  private readonly layer = new Container({ isRenderGroup: true, children: [this.picture] });
  /** Size of the picture in pixels. */
  private size = [0, 0];
  private touchedAt = Number.NEGATIVE_INFINITY;
  private keptAt = Number.NEGATIVE_INFINITY;
  /** When the last frame was drawn. */
  private drawnAt = 0;
  /** When the first frame of what has come was drawn; 0 until then, absent while nothing fades. */
  private startedAt: number | undefined;
  /** How much of what fades the picture holds: each frame that it lies over is kept with it. */
  private left = 1;
  /** A frame has to be drawn, whatever has changed: to be kept, or for what fades. */
  needsFrame = false;

  constructor() {
    this.source.autoGarbageCollect = false;
  }

  /** The player touches something, or waits for what that leads to. */
  expect(): void {
    if (calm?.matches) return;
    this.touchedAt = clock.now();
    this.needsFrame ||= this.keptAt < this.drawnAt;
  }

  /** Another screen comes, or one goes. If something fades already, what is seen by now fades. */
  begin(): void {
    if (!this.isKept || this.startedAt === 0) return;
    this.startedAt = 0;
    this.left = 1;
    this.touchedAt = clock.now();
    this.needsFrame = true;
  }

  /** The picture is lost, or no longer fits the canvas. */
  forget(): void {
    this.size = [0, 0];
    this.keptAt = Number.NEGATIVE_INFINITY;
    this.startedAt = undefined;
  }

  /** To be called when a frame has been drawn. */
  follow(renderer: WebGLRenderer, isDragged: boolean): void {
    const now = clock.now();
    const isDue = this.needsFrame || (now - this.touchedAt < answering && now - this.keptAt >= pause);
    this.drawnAt = now;
    this.needsFrame = false;
    if (this.startedAt === undefined) {
      if (isDue && !isDragged) this.keep(renderer);
      return;
    }
    this.startedAt ||= now;
    const left = first * (1 - (now - this.startedAt) / fadeTime);
    if (left > 0) {
      this.draw(renderer, left / this.left);
      this.left = left;
      this.needsFrame = true;
    } else this.startedAt = undefined;
    this.keep(renderer);
  }

  /** Whether the picture shows what the player sees. */
  private get isKept(): boolean {
    return this.drawnAt - this.keptAt < pause;
  }

  private keep({ gl, texture }: WebGLRenderer): void {
    const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
    const bytes = width * height * 4;
    if (bytes > most) return;
    texture.initSource(this.source);
    // Binds it where the next call looks for it.
    this.source.style.update();
    if (width === this.size[0] && height === this.size[1]) {
      gl.copyTexSubImage2D(gl.TEXTURE_2D, 0, 0, 0, 0, 0, width, height);
    } else {
      // Without transparency, as the canvas.
      gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGB, 0, 0, width, height, 0);
      this.size = [width, height];
      resources.besides = bytes;
    }
    this.keptAt = this.drawnAt;
  }

  private draw(renderer: WebGLRenderer, alpha: number): void {
    const { width, height } = renderer.screen;
    // The graphics card counts rows from below.
    this.picture.position.y = height;
    this.picture.scale.set(width, -height);
    this.picture.alpha = alpha;
    renderer.render({ container: this.layer, clear: false });
  }
}

export const afterimage = new Afterimage();
