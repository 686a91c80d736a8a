/**
 * The resource configuration: written by the build (`tools/build/`), read by the resource manager. The start of the
 * client has one of its own ("start.res.json"), the game another ("default.res.json"); both have this form. Where both
 * know a name, the game's entry counts once it is loaded.
 */
export interface ResourceConfig {
  /** Names of groups, each with the keys of its files. A key may also be that of a picture: then its file is meant. */
  readonly groups: Readonly<Record<string, readonly string[]>>;
  /** What is loaded as a whole, by key: the file's name with its dot replaced, such as `Button_mp3`. */
  readonly files: Readonly<Record<string, FileEntry>>;
  /** Pictures by the names that screens ask for, such as `ui/panel-light` or `v1_btn_gongji_png`. */
  readonly pictures: Readonly<Record<string, PictureEntry>>;
  /** Animations by name, such as `jiemian_dianji`: the key of the JSON file (`AnimationFile`) in which each lies. */
  readonly animations?: Readonly<Record<string, string>>;
}

/** The picture that stands in for any name without one. */
export const missingPicture = 'missing';

export type FileKind = 'image' | 'json' | 'text' | 'binary' | 'sound' | 'font';

export interface FileEntry {
  readonly kind: FileKind;
  /** Relative to the resource folder. */
  readonly url: string;
  /** Pixels of an image file for one of the stage's units; 1 if absent. */
  readonly scale?: number;
  /**
   * Only music: the seconds that ring on after its last bar, while it begins again. It is decoded while it plays, and its
   * file lets those pass that are needed to draw.
   */
  readonly ringOut?: number;
  /** Only music: the seconds to the end of its last bar, for players that do not tell how far they are. */
  readonly seam?: number;
  /** Only fonts: the name and the weight under which texts ask for it. */
  readonly family?: string;
  readonly weight?: string;
}

export interface PictureEntry {
  /** Key of the image file in which the picture lies. */
  readonly file: string;
  /** Left, top, width and height in the file's pixels. */
  readonly at: readonly [number, number, number, number];
  /** Where cut-off transparent edges belong: left, top, full width, full height, in the file's pixels. */
  readonly trim?: readonly [number, number, number, number];
  /** Insets of the left and right, and of the top and bottom sides of a frame that may be stretched, in units. */
  readonly slice?: readonly [number, number];
  /** The point that stands on the ground, in units; the middle if absent. */
  readonly anchor?: readonly [number, number];
  /**
   * Only somebody who is shown large: how freely the cloth at each point of a net (`clothNet`) swings, from 0 to 9. Rows have commas
   * between them, and lack the zeros at their ends.
   */
  readonly cloth?: string;
  /** The picture that lies over this one while its eyes are closed. */
  readonly blink?: string;
  /** Columns and rows of cells, for pictures that hold the moments of a movement. Size and anchor are those of a cell. */
  readonly cells?: readonly [number, number];
  /**
   * Where each cell lies, row by row, for pictures with cells: left, top, width and height in the file's pixels, then
   * left and top of its place in the cell, whose full size `trim` tells. `at` and `trim` are those of the first one.
   */
  readonly frames?: readonly (readonly [number, number, number, number, number, number])[];
}

/** Cells of the net that lies over all that is seen of somebody shown large. */
export const clothNet = { columns: 16, rows: 20 } as const;

/** A file of animations, by the names that the client asks for. */
export type AnimationFile = Readonly<Record<string, AnimationEntry>>;

export interface AnimationEntry {
  /** Names of all pictures that its parts show, to load before it plays. */
  readonly pictures: readonly string[];
  /**
   * The animations by the names that the client plays, such as `bf`. A text means the same as the animation of that
   * name.
   */
  readonly animations: Readonly<Record<string, Motion | string>>;
}

export interface Motion {
  /** Length in milliseconds. */
  readonly time: number;
  /** Plays without end if no count is given, else once. */
  readonly loop?: boolean;
  /** Moments that may be waited for, in milliseconds. */
  readonly labels?: Readonly<Record<string, number>>;
  /** From below to above. */
  readonly parts: readonly MotionPart[];
}

export interface MotionPart {
  /** Name of a picture, which lies with its anchor on the part's point. */
  readonly picture?: string;
  /** In place of a picture: the client hangs something of its own here, its middle on the part's point. */
  readonly slot?: string;
  /** Multiplied with the picture, as `#rrggbb`. */
  readonly tint?: string;
  /** Added to what is below, as light. */
  readonly add?: boolean;
  /** How the values run between two keys: evenly if absent, from fast to slow, from slow to fast, or both. */
  readonly ease?: 'out' | 'in' | 'both';
  /** Cells of the picture that are shown one after the other, and how many in a second. */
  readonly cells?: readonly number[];
  readonly rate?: number;
  /** Time, x, y, scale x, scale y, turn in degrees, alpha. A part is there from its first key to its last. */
  readonly keys: readonly (readonly [number, number, number, number, number, number, number])[];
}
