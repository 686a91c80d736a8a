import type { FireEventType } from './FireEventType.ts';
import type { RecordConst } from './RecordConst.ts';

/** What a role report tells: argument of `UPDATEROLE`. */
export type RoleReport =
  | 'register'
  | 'createRole'
  | 'enterGame'
  | 'levelUp'
  | 'completeTutorial'
  | 'retention_2nd'
  | 'retention_3nd'
  | 'retention_7nd'
  | 'joinGameGuild'
  | 'completeAllTask'
  | 'exitGame'
  | 'enterServer'
  | 'share';

type Callback = [callback: () => void, owner?: unknown];

/** The arguments that follow the type of an event. Types without a line have none. */
interface Arguments {
  newhand_record_point: [point: RecordConst];
  /** Sets `isAttention` of the model to 1 or 0 when the channel answers. */
  getAttentionStatus: [model?: { isAttention: number }];
  /** Calls back once the player follows the game's page. */
  getH5AttetionStatus: [callback: (follows: boolean) => void, owner?: unknown];
  share: [roleId: number | string, ...Callback, unused?: undefined, version?: number | string];
  /** Calls back after the player has allowed the channel to show his profile. */
  createAuthButton: [control: { visible: boolean }, ...Callback];
  /** Answers 1 if the text may be shown, 2 if it holds a forbidden word; anything else: the check failed. */
  checkWord: [text: string];
  setAlarmNotif: [id: number, seconds: number, title: string, content: string];
  delAlarmNotif: [id: number];
  /** Some reports carry a value, such as the new VIP level. */
  updateRole: [report: RoleReport, value?: number | string];
  realname: Callback;
  bindphone: Callback;
  setLoadingProgress: [percent: number];
  /** Nearly always a `CollectConst`. */
  collect: [point: string];
  subscribe: [template: number | string];
}

export type ChannelEvents = { [Type in FireEventType]: Type extends keyof Arguments ? Arguments[Type] : [] };

/** What an adapter does at events; it ignores the others. */
export type EventHandlers = { readonly [Type in FireEventType]?: (...args: ChannelEvents[Type]) => unknown };
