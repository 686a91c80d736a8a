import { messages } from './messages.ts';

type Table = Readonly<Record<string, number>>;
type Pushes<T extends Table> = { [K in keyof T & string as `${T[K]}` extends `-${string}` ? K : never]: `${T[K]}` };
type Pairs<T extends Table> = Omit<T, keyof Pushes<T>>;
type Ids<T extends Table> = Readonly<
  Pushes<T> & { [K in keyof Pairs<T> & string as `${K}_REQ`]: T[K] } & {
    [K in keyof Pairs<T> & string as `${K}_RES`]: `-${T[K]}`;
  }
>;
type Digits<N> = N extends number ? (`${N}` extends `-${infer Rest}` ? Rest : `${N}`) : never;
/** The names that bear each number: more than one where a new message has one that is taken. */
type Bearers<T extends Table> = { [K in keyof T & string as Digits<T[K]>]: K };
/** Keeps two messages with one number from compiling: the server would answer the other one. */
type Apart<T extends Table, B = Bearers<T & typeof single>> = {
  [K in keyof T & string]: B[Digits<T[K]> & keyof B] extends K
    ? T[K]
    : `has the number of ${Exclude<B[Digits<T[K]> & keyof B], K> & string}`;
};

function ids<const T extends Table>(table: T): Ids<T> {
  const rows: Record<string, number | string> = {};
  for (const [name, id] of Object.entries(table)) {
    if (id < 0) rows[name] = String(id);
    else {
      rows[`${name}_REQ`] = id;
      rows[`${name}_RES`] = String(-id);
    }
  }
  return rows as Ids<T>;
}

/** Numbers of which no pair of request and response is made. */
const single = {
  /** Has no response. */
  HERO_ORDER_REQ: 511,
  FEATHER_SHARE_REQ: 7407,
  COSSUPREMACY_OPEN: 8020,
} as const;

/**
 * Ids of messages. A request is sent under its number, `ProtoType.CHAT_MSG_REQ` (5301); its response and all pushes are
 * listened for under texts, `ProtoType.CHAT_MSG_RES` ('-5301') and `ProtoType.CHAT_MSG_PUSH` ('-5300').
 */
export const ProtoType = {
  ...ids(messages satisfies Apart<typeof messages>),
  ...single,
  FEATHER_SHARS_RES: '-7407',
} as const;
