import type { BaseModel } from '#framework/BaseModel.ts';
import type { Screens, ViewClass } from '#framework/view/Screens.ts';

/** A tab that an event adds to the privileges while it runs. */
interface PrivilegeTab<Id extends keyof Screens = keyof Screens> {
  readonly id: Id;
  readonly page: ViewClass<Id>;
  /** Text id of the tab's name. */
  readonly name: number;
  /** Whether this channel has the event at all. */
  isOffered(): boolean;
  /** The event's own, whose news change the dots but not the tabs. */
  model(): (BaseModel & { readonly isExist: boolean }) | undefined;
  /** For how many things it waits. */
  getRed(): number;
}

const tabs: PrivilegeTab[] = [];

export const addPrivilegeTab = <Id extends keyof Screens>(tab: PrivilegeTab<Id>): void => void tabs.push(tab);

/** The tabs of this channel. */
export const eventTabs = (): readonly PrivilegeTab[] => tabs.filter((tab) => tab.isOffered());
