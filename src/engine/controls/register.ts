/** Makes the controls known to layouts. Imported once, before the first layout is shown. */
import { registerClasses } from '../classes.ts';
import { Backdrop } from './Backdrop.ts';
import { BitmapLabel } from './BitmapLabel.ts';
import { Button } from './Button.ts';
import { Column } from './Column.ts';
import { Condition } from './Condition.ts';
import { Cost } from './Cost.ts';
import { Gain } from './Gain.ts';
import { HeroCard } from './HeroCard.ts';
import { IconLabel } from './IconLabel.ts';
import { PictureLabel } from './PictureLabel.ts';
import { ProgressBar } from './ProgressBar.ts';
import { Purse } from './Purse.ts';
import { RedDot } from './RedDot.ts';
import { Shape } from './Shape.ts';
import { Slider } from './Slider.ts';
import { Slot } from './Slot.ts';
import { CheckBox, Switch, ToggleButton } from './Toggle.ts';

// Runs as a side effect of the import. The shorthand keys become the names, and the makers in
// `nodes.ts` use the same words as strings: renaming a class here without its string there breaks
// the link. Keys also survive a minifier, which may shorten class names.
registerClasses({
  Backdrop,
  BitmapLabel,
  Button,
  CheckBox,
  Column,
  Condition,
  Cost,
  Gain,
  HeroCard,
  IconLabel,
  PictureLabel,
  ProgressBar,
  Purse,
});
// Adds to the names above, so both calls are needed.
registerClasses({ RedDot, Shape, Slider, Slot, Switch, ToggleButton });
