/**
 * Looks elements up by id; the cast hides a missing one's null.
 */
export const element = (id: string): HTMLElement => document.getElementById(id) as HTMLElement;

export const show = (id: string, isShown: boolean): void => {
  element(id).hidden = !isShown;
};
