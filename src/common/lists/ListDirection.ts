/** Which way a list, a tab bar or a row of stars runs. */
export const ListDirection = { horizontal: 1, vertical: 2 } as const;
export type ListDirection = (typeof ListDirection)[keyof typeof ListDirection];
