import { LoginUtil } from '../LoginUtil.ts';
import { LoginViewIds } from './LoginViewIds.ts';

/** Tells the player why something did not happen; his tap only closes the tip. One that leads him on keeps its place. */
export function inform(text: string): void {
  if (!LoginUtil.isViewOpen(LoginViewIds.LoginTip)) LoginUtil.openView(LoginViewIds.LoginTip, text, true, true);
}
