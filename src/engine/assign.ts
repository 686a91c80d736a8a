import type { Length, Part } from './display/Part.ts';

/** What these setters take besides what their getters give. */
interface Wider {
  width: Length | undefined;
  height: Length | undefined;
  text: number;
  label: number;
  source: undefined;
}

type Settings<Kind> = {
  [Key in keyof Kind]?: Kind[Key] | (Kind extends Part ? (Key extends keyof Wider ? Wider[Key] : never) : never);
};

/** Sets several properties of a part or a record at once. One that it lacks does not compile. */
// oxlint-disable no-restricted-properties
export const assign: <Kind extends object>(
  target: Kind,
  ...values: readonly (NoInfer<Settings<Kind>> | undefined)[]
) => Kind = Object.assign;

/** Gives an object properties that its type lacks. */
export const extend: <Kind extends object, More extends object>(target: Kind, more: More) => Kind & More =
  Object.assign;
