export const dayStatusColors = {
  NOT_STARTED: '#969897',
  COMPLETED: '#039B03',
  LEADER_SIGNED: '#FF6200',
  LEADER_APPROVED: '#067EEB',
  APPROVED: '#067EEB',
  COUNSELOR_APPROVED: '#003F87',
  AWARDED: '#AD9D7B',
  STARTED: '#FF6200',
  checked: '#CE1126',
  DISABLED: '#969897',
  EARNED: '#039B03',
  IN_PROGRESS: '#FF6200',
  waiting: '#FF6200',
} as const;

/** On a dark background, only statuses without any progress need a different colour. */
export const nightStatusColors = { ...dayStatusColors, NOT_STARTED: '#FFFFFF', DISABLED: '#FFFFFF' } as const;
