import { clock } from '../clock.ts';
import { ImageSource, Rectangle, Texture } from '../pixi.ts';
import { forgetImage } from './absent.ts';
import type { PictureEntry } from './config.ts';
import './inBands.ts';

/** A picture that can be shown. */
export interface Picture extends PictureEntry {
  readonly texture: Texture;
  /** The cells of the picture, row by row; the picture itself if it has none. */
  readonly textures: readonly Texture[];
}

/** An image file and the pictures that are cut from it. These outlive its unloading: whoever shows them shows nothing then. */
export class Sheet {
  private static upload: ((source: ImageSource) => void) | undefined;
  /** Sheets that have arrived before anything could draw them. */
  private static readonly early = new Set<Sheet>();

  readonly source: ImageSource;
  /** When it was last on the stage or asked for. */
  lastUsed = 0;
  /** Pixels for one of the stage's units. */
  private readonly scale: number;
  /** Called when the sheet is to be drawn and the graphics card does not have it. */
  private readonly missed: () => void;
  private image: ImageBitmap | undefined;
  private readonly pictures = new Map<string, Picture>();

  constructor(scale: number, missed: () => void) {
    this.scale = scale;
    this.missed = missed;
    this.source = new ImageSource({ resolution: scale });
    // `Memory` frees sheets: the drawing library would also take those of a city that a page has covered for a minute.
    this.source.autoGarbageCollect = false;
  }

  /** Handing an image to the graphics card takes some milliseconds: on its arrival, not all in the frame that shows them. */
  static uploadWith(upload: (source: ImageSource) => void): void {
    Sheet.upload = upload;
    for (const sheet of Sheet.early) sheet.handOver();
  }

  /** Size of its decoded pixels, with the smaller copies that `smoothen` has made. */
  get bytes(): number {
    const { pixelWidth, pixelHeight, mipLevelCount } = this.source;
    return pixelWidth * pixelHeight * (mipLevelCount > 1 ? 16 / 3 : 4);
  }

  /** Without a browser the image stays out: sizes come from the configuration. */
  async read(response: Response): Promise<this> {
    this.lastUsed = clock.now();
    if (typeof createImageBitmap === 'undefined') return this;
    this.image = await createImageBitmap(await response.blob());
    this.source.resource = this.image;
    this.source.uploadMethodId = 'image';
    this.source.update();
    this.handOver();
    return this;
  }

  /** Gives the picture to the graphics card, which has the only copy from then on. */
  private handOver(): void {
    if (!Sheet.upload) {
      Sheet.early.add(this);
      return;
    }
    Sheet.upload(this.source);
    this.dropImage();
  }

  private dropImage(): void {
    Sheet.early.delete(this);
    forgetImage(this.source, this.missed);
    this.image?.close();
    this.image = undefined;
  }

  /** Frees the pixels, wherever they lie. */
  close(): void {
    this.dropImage();
    this.source.unload();
  }

  /** Without an entry the whole image. */
  picture(name: string, entry?: PictureEntry): Picture {
    this.lastUsed = clock.now();
    const known = this.pictures.get(name);
    if (known) return known;
    const textures = entry ? this.cut(entry) : [new Texture({ source: this.source })];
    const { pixelWidth, pixelHeight } = this.source;
    const whole: PictureEntry = { file: name, at: [0, 0, pixelWidth, pixelHeight] };
    const picture = { ...(entry ?? whole), texture: textures[0] as Texture, textures };
    this.pictures.set(name, picture);
    return picture;
  }

  private cut({ at, trim = [0, 0, at[2], at[3]], frames = [[...at, trim[0], trim[1]]] }: PictureEntry): Texture[] {
    const area = (left: number, top: number, width: number, height: number) =>
      new Rectangle(left / this.scale, top / this.scale, width / this.scale, height / this.scale);
    const orig = area(0, 0, trim[2], trim[3]);
    return frames.map(([left, top, width, height, x, y]) => {
      const isWhole = width === trim[2] && height === trim[3];
      const place = isWhole ? {} : { trim: area(x, y, width, height) };
      return new Texture({ source: this.source, frame: area(left, top, width, height), orig, ...place });
    });
  }
}
