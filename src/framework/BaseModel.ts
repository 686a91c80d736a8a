import { Log } from '#engine/Log.ts';
import { App } from './App.ts';
import type { BaseController } from './BaseController.ts';
import { typeName } from './kit/typeName.ts';
import type { Notice, NoticeId, WireNotice } from './Notice.ts';
import type { ViewId } from './view/Screens.ts';

/** Changes while data was being loaded. */
let missed: (() => void)[] = [];

let notices = 0;

/** How many notices all models have given. What is worked out of their data holds until this grows. */
export const noticeCount = (): number => notices;

/** At the end of a load: tells views that stayed open what they have missed, or forgets it. */
export function tellMissed(isTold: boolean): void {
  const changes = missed;
  missed = [];
  if (isTold) for (const tell of changes) tell();
}

/**
 * Base of the models: a module's data, and who wants to hear of its changes. Models are made anew at every login, from
 * their controller alone. A subclass lists its views in its constructor and tells them with `notify`.
 */
export class BaseModel {
  private readonly _viewListeners: ViewId[] = [];

  constructor(readonly controller?: BaseController) {}

  init(): void {}

  /** Called when another model takes this one's place. */
  clear(): void {}

  /** After a lost connection: takes over what the lord has seen and chosen, which the server does not tell. */
  takeOver(_before: this): void {}

  addListenerView(...views: readonly ViewId[]): void {
    for (const view of views) if (!this._viewListeners.includes(view)) this._viewListeners.push(view);
  }

  removeListenerView(view: ViewId): void {
    const at = this._viewListeners.indexOf(view);
    if (at >= 0) this._viewListeners.splice(at, 1);
  }

  /** Tells the views that this model has changed, and by what, if that matters to any of them. */
  notify<Details extends unknown[]>(notice?: WireNotice | NoticeId<Details>, ...details: NoInfer<Details>): void {
    this.notifyView(this, notice, ...details);
  }

  /** Tells the open ones of the listed views, the last listed first. While data is being loaded it tells nobody. */
  notifyView(model: BaseModel, notice?: Notice, ...details: unknown[]): void {
    notices++;
    if (!App.readyNotify) {
      missed.push(() => this.notifyView(model, notice, ...details));
      return;
    }
    for (const id of this._viewListeners.toReversed()) {
      try {
        App.ViewManager.getOpenView(id)?.updateByModel(model, notice, ...details);
      } catch (error) {
        Log.error(`View ${id} could not show the change of ${typeName(model)}:`, notice, error);
      }
    }
  }
}
