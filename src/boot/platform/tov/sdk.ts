import type { ChannelLogin } from '../../account/accountData.ts';
import type { RoleInfo } from '../../client.ts';

export interface PaymentRecord {
  readonly game_no: unknown;
  readonly product_id?: number | string;
  /** In cents. */
  readonly order_money: number;
  readonly order_name: string | undefined;
  readonly role_name: string | undefined;
  readonly role_level: number | undefined;
  readonly role_id: number | string | undefined;
  readonly server_name: string | undefined;
  readonly server_id: number | string | undefined;
  readonly ext: string;
}

/** "SUCCESS" when it went well. */
export interface Result {
  readonly ret: string;
  readonly msg?: string;
}

/** What a mini-game's channel answers to a report, and to questions about the player. */
export interface RoleAnswer {
  readonly data?: {
    readonly msg?: {
      /** Payment is permitted. */
      readonly sp?: boolean | number;
      /** The player shall be offered to prove his name, and has done so. */
      readonly show_realname?: boolean;
      readonly realname?: boolean;
    };
  };
}

type Listener<Answer> = (answer: Answer) => void;
type ReportRole = (role: RoleInfo, answered?: Listener<RoleAnswer>) => void;
/** One operation for all that belongs to an offer: whether there is one, to show it, how it ended. */
type Offer<Kind, Answer> = (question: { readonly apiType: Kind }, answered: Listener<Answer>) => void;

/** What the account server needs, and the player's id with the Qzone. */
export type TovLogin = ChannelLogin & { readonly openid?: string };

/** The SDK that most channels share. The host page or the mini-game's package brings it; each channel has a part of it. */
export interface TovSdk {
  init(options: Readonly<Record<string, string | number | undefined>>): void;
  login(done: Listener<TovLogin>, failed?: Listener<{ readonly status: number }>): void;
  logout(): void;
  pay(record: PaymentRecord, answered: Listener<Result>): void;
  readonly createRole: ReportRole;
  readonly enterGame: ReportRole;
  readonly roleUpLevel: ReportRole;
  dataPlacement(record: { readonly action: number }): void;

  /** Sets what a shared link carries. */
  readonly share: ((callback: () => void, query: string) => void) & ((query: string) => void);
  /** Opens the channel's panel for sharing. */
  goShare(): void;
  /** 1 means yes. */
  readonly subscribe: Offer<'enabled' | 'isSubscribe' | 'askShow', { readonly cpStatus?: number }> &
    ((answered: Listener<{ readonly subscribe?: number }>) => void);
  readonly shareSdk: Offer<'enabled' | 'setShare', { readonly cpStatus?: number }>;
  setShareCallback(shared: Listener<{ readonly msg: string }>): void;
  readonly bindphone: Offer<'enabled' | 'askShow', Result>;
  readonly realname: Offer<'enabled' | 'setCallback' | 'askShow', Result>;
  checkWord(question: { readonly cnt: string }, answered: Listener<{ readonly ret: number }>): void;

  /** Takes what the runtime gave when the player allowed it to show his profile. */
  unionId(profile: object): void;
  getRealnameInfo(answered: Listener<RoleAnswer>): void;
  goRealname(closed: () => void): void;
  requestSubscribeMessage(templates: readonly (number | string)[], answered: Listener<unknown>): void;

  getVip(answered: Listener<Membership>): void;
  buyVip(closed: () => void): void;
}

/** Of the Qzone: 1 means yes. */
export interface Membership {
  readonly is_yellow: number;
  readonly yellow_level: number;
  readonly is_high_yellow: number;
  readonly is_year_yellow: number;
}

declare global {
  var TovSdk: TovSdk;
}
