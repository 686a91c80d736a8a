/** Where an event stands: in the event hub, in the welfare hub, or among the limited packs that share one icon. */
export const ActivityType = {
  ACTIVITY: 1,
  WELFARE: 2,
  LIMIT: 3,
} as const;

export type ActivityType = (typeof ActivityType)[keyof typeof ActivityType];
