import type { ChannelLogin } from '../../account/accountData.ts';
import type { ChargeConfig } from '../charge.ts';

/** 0 when it went well. */
export interface Answer<Data = unknown> {
  readonly code: number;
  readonly data?: Data;
}

/** The publisher's SDK, which the host page brings. Its editions have different parts of it. */
export interface KQsdk {
  init(options: Readonly<Record<string, unknown>>): void;
  loginAsync(): Promise<ChannelLogin>;
  login(): Promise<Answer<ChannelLogin>>;
  logout(): Promise<Answer>;
  /** The charge is the account server's, or on the instant game a record made of it. */
  purchaseAsync(charge: ChargeConfig, signature: string | undefined): Promise<Answer>;
  purchase(order: object): Promise<unknown>;
  updateRole(report: object): Promise<Answer>;
  /** Counts a point that the publisher analyses. */
  collect(point: string, parameters?: object): void;
  fbPage(link: string): void;
  openInAppGooglePlayReviews?(): void;
  ogShare(options: object): Promise<Answer>;
  showCustomerServiceView(player: object): void;
  startGameAsync(): void;
  inviteAsync(picture: string | undefined, text: string): Promise<unknown>;
}

declare global {
  var KQsdk: KQsdk;
}
