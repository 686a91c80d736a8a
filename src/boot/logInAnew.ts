import { client } from './client.ts';
import { LoginUtil } from './LoginUtil.ts';

/** Leads out of the game, if there is one, and to the login. */
export function logInAnew(): void {
  // A newcomer would be sent for ever to a server that does not let him in.
  if (LoginUtil.GameMain) LoginUtil.isReset = true;
  client.leaveRole?.();
  LoginUtil.loginSDKReq();
}
