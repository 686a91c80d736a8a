import type { Button } from '#engine/controls/Button.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { BaseUiView } from '#framework/view/BaseUiView.ts';

/** The last one, also that of a window which has closed. */
let purchase: ServerRequest | undefined;

export function notePurchase(bought: ServerRequest | undefined): void {
  purchase = bought;
}

/**
 * For windows that sell things of which each costs more than the one before, or name what is used up: the button waits until
 * what was bought has come, and the window tells the next price. Called with each purchase, and whenever the window shows a price.
 */
export function awaitPurchase(view: BaseUiView, button: Button, bought = purchase, sells = () => true): void {
  notePurchase(bought);
  if (!purchase?.waiting || !view.isShow()) return;
  button.enabled = false;
  void purchase.done().then(() => {
    if (!view.isShow()) return;
    button.enabled = sells();
    button.turn();
  });
}
