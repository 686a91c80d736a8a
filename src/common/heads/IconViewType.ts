/** What a head is shown as: a player, or a portrait or a frame to choose. */
export const IconViewType = { ROLE: 1, ICON: 2, BOX: 3 } as const;
export type IconViewType = (typeof IconViewType)[keyof typeof IconViewType];
