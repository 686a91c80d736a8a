/** Makes the plain parts known to layouts. Imported once, before the first layout is shown. */
import { registerClasses } from '../classes.ts';
import { Fill } from '../display/Fill.ts';
import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import { LatePicture } from '../display/LatePicture.ts';

registerClasses({ Fill, Group, Image, Label, LatePicture });
