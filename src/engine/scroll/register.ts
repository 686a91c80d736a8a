/** Makes scrollers and lists known to layouts. Imported once, before the first layout is shown. */
import { registerClasses } from '../classes.ts';
import { List } from './List.ts';
import { RowGroup } from './RowGroup.ts';
import { Scroller } from './Scroller.ts';

registerClasses({ List, RowGroup, Scroller });
