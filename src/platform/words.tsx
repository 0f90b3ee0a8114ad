import type { ReactNode } from 'react';

export const replaceable = (children: ReactNode) => children;
