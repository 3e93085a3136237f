import type { ComponentType } from 'react';

/** Registers the root component under the client's name. In a browser, it also starts the client. */
export type RegisterRoot = (name: string, root: ComponentType) => void;
