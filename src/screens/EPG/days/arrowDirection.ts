export const ArrowDirection = { LEFT: 'left', RIGHT: 'right' } as const;
export type ArrowDirection = (typeof ArrowDirection)[keyof typeof ArrowDirection];
