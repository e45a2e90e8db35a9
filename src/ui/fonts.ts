/** True as soon as texts can be drawn. A phone's build holds the theme's faces: there is nothing to wait for. */
export const useFontsReady = (): boolean => true;
