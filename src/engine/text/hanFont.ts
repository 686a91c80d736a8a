import { assign } from '../assign.ts';
import { forgetWidths } from './measure.ts';

/**
 * Makes the client's Chinese font known. It lies in a hundred small files, each for some letters: the browser loads those
 * that a text needs when it is first drawn, and `repaint` is called when they have arrived.
 */
export function offerHanFont(styles: string, repaint: () => void): void {
  if (typeof document === 'undefined') return;
  const again = () => {
    forgetWidths();
    repaint();
  };
  const link = assign(document.createElement('link'), { rel: 'stylesheet', href: styles });
  link.addEventListener('load', again);
  document.head.append(link);
  document.fonts.addEventListener('loadingdone', again);
}
