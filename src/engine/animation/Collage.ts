import { markBits } from '../display/marks.ts';
import {
  type Batch,
  type BatchableQuadElement,
  type Batcher,
  ExtensionType,
  type InstructionSet,
  Matrix,
  multiplyColors,
  Point,
  type Renderer,
  type RenderPipe,
  Texture,
  ViewContainer,
} from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';
import type { Pose, Track } from './Track.ts';

/** What one track shows, in the form in which the drawing library takes pictures into a batch. */
export class Piece implements BatchableQuadElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = true;
  readonly attributeSize = 4;
  readonly indexSize = 6;
  readonly blendMode = 'normal';
  readonly bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  /** Within the render group. */
  readonly transform = new Matrix();
  texture = Texture.EMPTY;
  color = 0;
  roundPixels = 0;
  // The drawing library writes and reads these.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  /**
   * The track that the piece shows. Without one it waits, unseen, for an animation with more tracks: coming and going
   * costs more.
   */
  track: Track | undefined;
  readonly pose: Pose = { x: 0, y: 0, scaleX: 0, scaleY: 0, turn: 0, alpha: 0 };
  /** The pose has changed since it was last drawn. */
  hasMoved = true;
  /** Within the collage. */
  private readonly place = new Matrix();
  private textures: readonly Texture[] = [];
  private anchor: readonly [x: number, y: number] = [0, 0];
  private isHidden = true;
  private readAt = 0;
  private restsUntil = 0;

  show(track: Track | undefined): void {
    this.track = track;
    this.restsUntil = 0;
    this.hide();
    if (!track) return;
    const picture = resources.picture(track.picture ?? '');
    this.textures = picture?.textures ?? [Texture.EMPTY];
    const [{ width, height }] = this.textures as [Texture];
    this.anchor = picture?.anchor ?? [width / 2, height / 2];
    this.take(this.textures[0] as Texture);
  }

  private take(texture: Texture): void {
    this.texture = texture;
    const { bounds, anchor } = this;
    const { x, y, width, height } = texture.trim ?? { x: 0, y: 0, width: texture.width, height: texture.height };
    bounds.minX = x - anchor[0];
    bounds.minY = y - anchor[1];
    bounds.maxX = bounds.minX + width;
    bounds.maxY = bounds.minY + height;
  }

  private hide(): void {
    this.pose.alpha = 0;
    this.pose.scaleX = 0;
    this.pose.scaleY = 0;
    this.place.set(0, 0, 0, 0, 0, 0);
    this.isHidden = true;
    this.hasMoved = true;
  }

  /** Takes the pose of that moment, if it has another one then. Gives the time up to which it keeps it. */
  read(time: number): number {
    const { track, pose, textures } = this;
    if (!track) return Number.POSITIVE_INFINITY;
    if (time >= this.readAt && time < this.restsUntil) return this.restsUntil;
    this.readAt = time;
    this.restsUntil = track.restsUntil(time);
    if (!track.covers(time)) {
      if (!this.isHidden) this.hide();
      return this.restsUntil;
    }
    if (this.isHidden || !track.isStill) {
      track.read(time, pose);
      const { x, y, scaleX, scaleY, turn } = pose;
      const cos = turn === 0 ? 1 : Math.cos(turn);
      const sin = turn === 0 ? 0 : Math.sin(turn);
      this.place.set(cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y);
      this.isHidden = false;
    }
    const texture = textures[textures.length > 1 ? track.cellAt(time) : 0] as Texture;
    if (texture !== this.texture) this.take(texture);
    this.hasMoved = true;
    return this.restsUntil;
  }

  /** Takes over place, colour and marks of the collage that holds it. */
  follow({ relativeGroupTransform, groupColor, groupAlpha, _roundPixels: marks }: Collage): void {
    const { track, transform, pose } = this;
    this.hasMoved = false;
    transform.appendFrom(this.place, relativeGroupTransform);
    this.color = multiplyColors(track?.tint ?? 0, groupColor) + ((pose.alpha * groupAlpha * 255) << 24);
    this.roundPixels = track?.add ? marks | markBits.glow : marks;
  }

  covers(x: number, y: number): boolean {
    if (this.pose.alpha <= 0) return false;
    const { minX, minY, maxX, maxY } = this.bounds;
    const point = this.place.applyInverse(new Point(x, y));
    return point.x >= minX && point.x <= maxX && point.y >= minY && point.y <= maxY;
  }
}

/**
 * Draws all pictures of an animation as one node. A sprite for each would have the drawing library work out each one's
 * place, colour and order by itself: on a battlefield that is most of its work.
 */
export class Collage extends ViewContainer {
  override readonly renderPipeId = 'collage';
  readonly batched = true;
  readonly pieces: Piece[] = [];
  /** Pictures have come that the batch may not know. */
  isNew = false;
  /** Where the piece stood and how it looked when it was last drawn. */
  private readonly drawn = { transform: new Matrix(), color: 0, marks: 0 };

  constructor() {
    super({});
    // Children lie above the collage's own pictures.
    this.allowChildren = true;
  }

  show(tracks: readonly Track[]): void {
    while (this.pieces.length < tracks.length) this.pieces.push(new Piece());
    for (const [at, piece] of this.pieces.entries()) piece.show(tracks[at]);
    this.isNew = true;
    this.onViewUpdate();
  }

  /** Lets go of all pictures. */
  clear(): void {
    this.pieces.length = 0;
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
  }

  /** Gives the time up to which it looks the same. */
  read(time: number): number {
    let until = Number.POSITIVE_INFINITY;
    let hasMoved = false;
    for (const piece of this.pieces) {
      until = Math.min(until, piece.read(time));
      hasMoved ||= piece.hasMoved;
    }
    if (hasMoved) this.onViewUpdate();
    return until;
  }

  /** Notes how it is drawn now. True if that is another place or colour than before, so that all its pieces change. */
  settleLook(): boolean {
    const { drawn, relativeGroupTransform: place, groupColorAlpha: color, _roundPixels: marks } = this;
    if (drawn.color === color && drawn.marks === marks && drawn.transform.equals(place)) return false;
    drawn.transform.copyFrom(place);
    drawn.color = color;
    drawn.marks = marks;
    return true;
  }

  protected override updateBounds(): void {
    // The collage takes no touches as a whole: only its pieces know what a point hits.
  }
}

/** How the drawing library draws collages. */
export class CollagePipe implements RenderPipe<Collage> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'collage' };
  private readonly renderer: Renderer;

  constructor(renderer: Renderer) {
    this.renderer = renderer;
  }

  addRenderable(collage: Collage, instructions: InstructionSet): void {
    collage.isNew = false;
    collage.settleLook();
    for (const piece of collage.pieces) {
      piece.follow(collage);
      this.renderer.renderPipes.batch.addToBatch(piece, instructions);
    }
  }

  /** Whether the scene has to be put together anew. */
  validateRenderable(collage: Collage): boolean {
    if (!collage.isNew || collage.globalDisplayStatus < 7) return false;
    collage.isNew = false;
    return collage.pieces.some((piece) => !piece._batcher?.checkAndUpdateTexture(piece, piece.texture));
  }

  updateRenderable(collage: Collage): void {
    const isElsewhere = collage.settleLook();
    for (const piece of collage.pieces) {
      if (!isElsewhere && !piece.hasMoved) continue;
      piece.follow(collage);
      piece._batcher.updateElement(piece);
    }
  }

  destroy(): void {}
}
