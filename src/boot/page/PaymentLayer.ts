import { assign } from '#engine/assign.ts';
import { element, show } from './elements.ts';

/** A payment page that takes the place of another needs a while until the old one is gone. */
const changeTime = 2000;

/** Shows the publisher's payment page over the game. */
export class PaymentLayer {
  private showing: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly closed: () => void) {}

  open(url: string): void {
    const isNew = !this.exists();
    if (isNew) this.create();
    (element('iframe_sdk_payment') as HTMLIFrameElement).src = url;
    clearTimeout(this.showing);
    if (isNew) show('sdk_payment', true);
    else this.showing = setTimeout(() => show('sdk_payment', true), changeTime);
  }

  hide(): void {
    // Or a page that was closed in its first moments would come up again.
    clearTimeout(this.showing);
    if (this.exists()) show('sdk_payment', false);
  }

  private exists(): boolean {
    return document.getElementById('sdk_payment') !== null;
  }

  private create(): void {
    const layer = assign(document.createElement('div'), { id: 'sdk_payment', hidden: true });
    const close = assign(document.createElement('button'), { id: 'closeIframe', textContent: 'x' });
    close.ariaLabel = 'Close';
    close.onclick = () => {
      this.closed();
      this.hide();
    };
    layer.append(assign(document.createElement('iframe'), { id: 'iframe_sdk_payment' }), close);
    document.body.append(layer);
  }
}
