import { Control } from '#engine/controls/Control.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { type Finger, GuideConst } from '#framework/ids/GuideConst.ts';

type Wish = Finger | false | undefined;

/** Keeps a part registered with the tutorial for as long as it is on the stage. */
class Fingers {
  private ids: readonly number[] = [];
  private reportsTaps = false;

  constructor(private readonly part: Part) {
    part.on('added', this.register, this).on('removed', () => this.withdraw(this.ids));
    part.on('beforeTap', this.report, this);
  }

  set(ids: readonly number[], reportsTaps: boolean): void {
    // Only those that go: a row that is drawn again keeps the finger that points at it.
    this.withdraw(this.ids.filter((id) => !ids.includes(id)));
    this.ids = ids;
    this.reportsTaps = reportsTaps;
    if (this.part.onStage) this.register();
  }

  private register(): void {
    for (const id of this.ids) App.NewGuideManager?.setNewGuideFinger(this.part, id);
  }

  private withdraw(ids: readonly number[]): void {
    for (const id of ids) App.NewGuideManager?.setNewGuideFingerDel(this.part, id);
  }

  private report(): void {
    if (this.part instanceof Control && !this.part.enabled) App.NewGuideManager?.triedInVain(this.part);
    else if (this.reportsTaps) App.NewGuideManager?.onClickedNewGuideFinger(this.part);
  }
}

const known = new WeakMap<Part, Fingers>();

function set(part: Part, wishes: readonly Wish[], reportsTaps: boolean): void {
  const ids = wishes.flatMap((wish) => (wish ? GuideConst[wish] : []));
  const fingers = known.get(part) ?? (ids.length > 0 ? new Fingers(part) : undefined);
  if (!fingers) return;
  known.set(part, fingers);
  fingers.set(ids, reportsTaps);
}

/**
 * Lets the tutorial point at a part whenever that is on the stage, and tells it of a tap before the part's own handlers
 * run. Each call replaces the part's fingers, so a row says what holds for its item:
 *
 *     fingerAt(this.levelUpBtn, 'heroLv_use_btn');        // in childrenCreated
 *     fingerAt(this, this.index === 0 && 'hero_list_1');  // in dataChanged
 */
export const fingerAt = (part: Part, ...fingers: readonly Wish[]): void => set(part, fingers, true);

/**
 * As `fingerAt`, for a part whose tap may be refused or has to do its work first: the step goes on only with
 * `fingerTapped`.
 */
export const fingerWaitsAt = (part: Part, ...fingers: readonly Wish[]): void => set(part, fingers, false);

export const fingerTapped = (finger: Finger): void =>
  void App.NewGuideManager?.setNewGuideFingerClicked(GuideConst[finger]);
