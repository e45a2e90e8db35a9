import { useId } from 'react';

/** Gradients and patterns are found by name in the whole page, so two drawings must not share one. */
export const useDrawingName = (): string => `drawing${useId().replace(/[^a-z0-9]/gi, '')}`;
