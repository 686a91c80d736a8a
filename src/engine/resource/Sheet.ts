import { ImageSource, Rectangle, Texture } from '../pixi.ts';
import { empty } from './absent.ts';
import type { PictureEntry } from './config.ts';

/** A picture that can be shown. */
export interface Picture extends PictureEntry {
  readonly texture: Texture;
  /** Its cells, row by row; the picture itself if it has none. */
  readonly textures: readonly Texture[];
}

/** An image file and the pictures that are cut from it. These outlive its unloading: whoever shows them shows nothing then. */
export class Sheet {
  /** Hands an image to the graphics card, which takes some milliseconds: on its arrival, not all in the frame that shows them. */
  static upload: ((source: ImageSource) => void) | undefined;

  /** Pixels for one of the stage's units. */
  private readonly scale: number;
  /** Called when an unloaded sheet is to be drawn. */
  private readonly missed: () => void;
  private readonly source: ImageSource;
  private image: ImageBitmap | undefined;
  private readonly pictures = new Map<string, Picture>();

  constructor(scale: number, missed: () => void) {
    this.scale = scale;
    this.missed = missed;
    this.source = new ImageSource({ resolution: scale });
  }

  /** Without a browser the image stays out: sizes come from the configuration. */
  async read(response: Response): Promise<this> {
    if (typeof createImageBitmap === 'undefined') return this;
    this.image = await createImageBitmap(await response.blob());
    this.source.resource = this.image;
    this.source.uploadMethodId = 'image';
    this.source.update();
    Sheet.upload?.(this.source);
    return this;
  }

  /** Frees the image. */
  close(): void {
    empty(this.source, this.missed);
    this.image?.close();
    this.image = undefined;
  }

  /** Without an entry the whole image. */
  picture(name: string, entry?: PictureEntry): Picture {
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
