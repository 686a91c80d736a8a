import type { MessageBody } from '#framework/net/Messages.ts';
import type { RequestName, Requests } from './GameModule.ts';

declare const areCompared: unique symbol;
/** Only `handlers` makes them, so that no module's replies go unread. */
export type Handlers = Requests & { readonly [areCompared]: true };

/** Unknown where the request's name is only known as the module runs. */
type ReplyTo<Name> = Name extends `${infer Base}_REQ` ? MessageBody<`${Base}_RES`> : unknown;

/** The keys of a body; of a union, those of all its bodies. */
type KeyOf<Body> = Body extends object ? keyof Body : never;
type At<Body, Key> = Body extends object ? (Key extends keyof Body ? NonNullable<Body[Key]> : never) : never;

/** The keys that a body has and its message lacks, also within its records and lists. */
type Strange<Body, Message> = unknown extends Message
  ? never
  : Body extends readonly (infer Each)[]
    ? Strange<Each, Message extends readonly (infer Known)[] ? Known : never>
    : Body extends object
      ? string extends keyof Body | KeyOf<Message>
        ? never
        : {
            [Key in keyof Body]-?: Key extends KeyOf<Message> ? Strange<NonNullable<Body[Key]>, At<Message, Key>> : Key;
          }[keyof Body]
      : never;

/** Refuses a body with such keys: the compiler names them. */
type Known<Body, Message> = [Strange<Body, Message>] extends [never]
  ? unknown
  : { keysThatTheMessageLacks: Strange<Body, Message> };

/** The body of a push. The news of an event have keys of its own. */
export type PushBody<Name, Body> = Body & Known<Body, Name extends `ACTIVITY_${string}` ? unknown : MessageBody<Name>>;

type Faults<Given> = {
  [Name in keyof Given]: Name extends RequestName
    ? Given[Name] extends (...given: never[]) => infer Body
      ? Known<Body, ReplyTo<Name>>
      : unknown
    : string extends Name
      ? unknown
      : never;
};

/** Handlers of requests. The compiler names the keys of their replies that `messages.ts` doesn't have. */
export const handlers = <Given extends Requests>(requests: Given & Faults<Given>): Handlers =>
  requests as Requests as Handlers;
