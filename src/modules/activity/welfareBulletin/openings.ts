import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  WelfareBulletinTips: [
    {
      id: 1,
      title: 'A New Season',
      isRead: 0,
      context:
        'The snow has melted and the roads are open.\n<font color="0x2f8f45">Rebels</font> gather near the fords: whoever beats them first earns double merit until the end of the week.',
    },
  ],
};
