import { createContext, type ReactNode } from 'react';

/** A button that all headers of a group of tabs have. */
export const BesideTheBell = createContext<ReactNode>(null);
