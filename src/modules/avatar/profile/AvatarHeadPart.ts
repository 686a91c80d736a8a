/** What a lord's head is made of. */
export const AvatarHeadPart = { ICON: 1, BOX: 2, TITLE: 3 } as const;
export type AvatarHeadPart = (typeof AvatarHeadPart)[keyof typeof AvatarHeadPart];

/** Not owned, owned for ever, for some time, or no more. */
export const AvatarHeadStatus = { LOCKED: 0, FOREVER: 1, INCD: 2, OVERDUE: 3 } as const;
export type AvatarHeadStatus = (typeof AvatarHeadStatus)[keyof typeof AvatarHeadStatus];
