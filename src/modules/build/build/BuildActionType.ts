/** What can be done with a building: the buttons of its ring. */
export const BuildActionType = {
  INFO: 1,
  CREATE: 2,
  LVUP: 3,
  LVUPSPEED: 4,
  ENTER: 5,
  REFORM: 6,
  REMOVE: 7,
  BuildDecorate: 8,
  WOODCREATE: 9,
  ROCKCREATE: 10,
  IRONCREATE: 11,
  FARMCREATE: 12,
  TRAIN: 13,
  TRAINSPEED: 14,
  HOSPITAL: 15,
  HOSPITALSPEED: 16,
  HEROREVIVAL: 17,
  TNOLYSPEED: 18,
  CITYDEFEND: 19,
  CITYTRAP: 20,
  CITYTRAPSPEED: 21,
  PRODUCTSPEED: 22,
} as const;

export type BuildActionType = (typeof BuildActionType)[keyof typeof BuildActionType];
