import type { ServerRequest } from '../kit/ServerRequest.ts';
import { later } from '../later.ts';
import type { BaseUiView } from './BaseUiView.ts';

interface Load {
  /** Opens the view as it was opened last. */
  readonly open: () => void;
  readonly requests: readonly ServerRequest[];
  /** Something was refused or has got lost, and the player was told. */
  isMissing: boolean;
}

/** What is asked of the server while a view loads. */
let asked: ServerRequest[] | undefined;

export const noteRequest = (request: ServerRequest): void => void asked?.push(request);

function requestsOf(load: () => void): readonly ServerRequest[] {
  const outer = asked;
  const own: ServerRequest[] = [];
  asked = own;
  try {
    load();
  } finally {
    asked = outer;
  }
  return own;
}

/** Views ask for what they show as they open. What they do not get, they ask for again at a tap on a tab. */
export class PageLoads {
  private readonly latest = new WeakMap<BaseUiView, Load>();

  watch(view: BaseUiView, open: () => void, load = open): void {
    later.LoadNote?.hide(view);
    const own: Load = { open, requests: requestsOf(load), isMissing: false };
    this.latest.set(view, own);
    void Promise.all(own.requests.map((request) => request.done())).then(() => {
      if (
        own.requests.every(({ isAccepted, silent }) => isAccepted || silent) ||
        this.latest.get(view) !== own ||
        !view.isShow()
      )
        return;
      own.isMissing = !!later.LoadNote?.show(view);
    });
  }

  isMissing = (view: BaseUiView): boolean => !!this.latest.get(view)?.isMissing;

  /** A view that has loaded something, and does not say how to do that again, is opened once more. */
  repeat(view: BaseUiView): void {
    const before = this.latest.get(view);
    if (!before) {
      view.dataReloaded();
      return;
    }
    this.watch(view, before.open, () => view.dataReloaded());
    const hasAsked = !!this.latest.get(view)?.requests.length;
    if (before.requests.length > 0 && !hasAsked) this.watch(view, before.open);
  }
}
