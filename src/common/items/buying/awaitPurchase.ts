import type { Button } from '#engine/controls/Button.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { BaseUiView } from '#framework/view/BaseUiView.ts';

/** The last one, also that of a window which has closed. */
let purchase: ServerRequest | undefined;

/**
 * For windows that sell things of which each costs more than the one before: the button waits until what was bought has come,
 * and the window names the next price. Called with each purchase, and whenever the window shows a price.
 */
export function awaitPurchase(view: BaseUiView, button: Button, bought = purchase): void {
  purchase = bought;
  if (!purchase?.waiting || !view.isShow()) return;
  button.enabled = false;
  void purchase.done().then(() => {
    if (!view.isShow()) return;
    button.enabled = true;
    button.turn();
  });
}
