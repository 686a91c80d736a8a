/** Names of the boot's screens: each is that of its class. */
export const LoginViewIds = {
  LoginView: 'LoginView',
  LoginServer: 'LoginServerView',
  LoginNotice: 'LoginNoticeView',
  LoginTip: 'LoginTipView',
} as const;
