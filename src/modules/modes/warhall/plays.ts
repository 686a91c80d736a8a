import { filled } from '#common/text/templates.ts';
import type { Countdown } from '#common/time/Countdown.ts';
import { App } from '#framework/App.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { Winners } from './messages.ts';
import type { WarPlayConst } from './WarHallConst.ts';

/** What the war hall knows of a play. */
interface Play {
  /** Called when the player goes there. */
  enter(): void;
  /** Whether something waits in the play. */
  dot?(): unknown;
  /** `dot` for the play's tab and for the city, where that differs. */
  tabDot?(): unknown;
  /** The play's time line by the template of its row, where it has something to fill in. */
  line?(template: string): string;
  /** Countdown until there are new tries. */
  rest?(): Countdown | undefined;
  /** False while there is no such event. */
  exists?(): boolean;
  /** The last winner, whom its description names. */
  readonly winner?: keyof Winners;
  readonly finger?: Finger;
  /** Notice of the channel to which players can subscribe. */
  readonly notice?: number;
}

/** The state in which the server tells of an event that does not exist. */
export const noEvent = -1;

/** Opens a screen. */
export const open = (view: ViewId) => () => void App.ViewManager.open(view);
/** The tap tells what the system needs if it is still closed. */
export const openIf = (system: number, view: ViewId) => () => {
  if (AvatarUtil.getIsSysOpen(system)) App.ViewManager.open(view);
};

/** Nothing while the module has nothing to tell. */
export const withValue = (value: () => number | string | undefined) => (template: string) =>
  value() === undefined ? '' : filled(template, [value()]);

const plays = new Map<number, Play>();

/** A mode that the hall lists brings this in its `warPlay.ts`. */
export const addPlay = (id: WarPlayConst, play: Play): void => void plays.set(id, play);

/** A play that nobody has brought has no dot, and nothing opens. */
export const playOf = (id: number): Play | undefined => plays.get(id) ?? reportMissing(`play ${id} of the war hall`);
