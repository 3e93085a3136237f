import type { ComponentType } from 'react';

/** Registers the root component under the client's name, and starts it where the page is the client. */
export type RegisterRoot = (name: string, root: ComponentType) => void;
