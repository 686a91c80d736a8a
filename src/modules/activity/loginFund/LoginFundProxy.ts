import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { LoginFundController } from './LoginFundController.ts';

export class LoginFundProxy extends ActivityBaseProxy<LoginFundController> {
  buy = () => this.act('REGISTER_BUY_REQ', {});
  claim = (day: number) => this.act('REGISTER_RECEIVE_AWARD_REQ', { d: day });
}
