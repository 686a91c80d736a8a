import { Image } from '#engine/display/Image.ts';

/** A picture of the boot's screens, by its name. */
export class BootBitmap extends Image {}
