import type { Part } from '#engine/display/Part.ts';
import type { ChannelEvents } from './ChannelEvents.ts';
import type { FireEventType } from './FireEventType.ts';
import type { FunctionID } from './FunctionID.ts';

export interface UserProfile {
  readonly nickName: string;
  readonly avatarUrl?: string;
}

/** What the account server answers when it has made an order: its number, or more where the channel needs more. */
export interface OrderReply<Order = unknown> {
  readonly s: number;
  readonly r: Order;
}

/** A purchase for real money. Fields without a value are left out. */
export interface Order {
  /** Id of the channel's user record, if there is one. */
  readonly uid?: number | string;
  readonly uname?: string;
  readonly gameId?: number | string;
  readonly productId: number | string;
  readonly acc?: string;
  readonly aid?: number | string;
  readonly roleName?: string;
  readonly roleLevel?: number;
  readonly money?: number | string;
  readonly scur?: number | string;
  readonly channel?: number | string;
  readonly serid?: number | string;
  readonly serName?: string;
  readonly gold?: number;
  readonly give?: number;
  readonly extendMoney?: number | string;
  readonly desc?: string;
}

/** How the channel started the client. */
export interface LaunchOptions {
  readonly scene?: number;
  readonly query?: Readonly<Partial<Record<'fromAid' | 'sv', string>>>;
}

/** The game's player of effects or of music. */
export interface SoundPlayer {
  play(name: string): void;
  stop(name?: string): void;
}

/** All in which the channels differ. */
export interface Platform {
  getUserInfo(): Promise<UserProfile>;
  showLoading(text: string): void;
  hideLoading(): void;
  /** Called once, before anything else. */
  init(): boolean;
  /** Id of this device. */
  idfaGenerate(): string;
  /** One of the ids that `PlatformAdapter` lists. */
  getName(): string;
  /** Logs in to the channel. Its answer goes to `LoginUtil.loginSDKRes`. */
  loginSdk(): Promise<unknown> | undefined;
  /** `PlatformAdapter.SYS_IOS` or `SYS_ANDROID`. */
  getOs(): number;
  pay(orderReply: OrderReply, order: Order): void;
  fireEvent<Type extends FireEventType>(type: Type, ...args: ChannelEvents[Type]): Promise<unknown>;
  playEffect(name: string, player: SoundPlayer): void;
  playBg(name: string, player: SoundPlayer): void;
  stopBg(name: string, player: SoundPlayer): void;
  enableFunc(id: FunctionID): boolean;
  getInitQuery(): LaunchOptions | undefined;
  /** Deletes what the channel's runtime has downloaded. */
  clearCache(): void;
  /** Keeps a view out of the notch of tall screens; on others gives back its room. */
  adapterFix(view: Part | undefined): void;
  saveLocalData(key: string, value: unknown): void;
  getLocalDataByKey(key: string): string | undefined;
  removeLocalData(key: string): void;
  /** Switches a feature on. */
  spliceArr(id: FunctionID): void;
  copyToClipboard(text: string): void;
}
