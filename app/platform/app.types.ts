export type AppState = 'active' | 'background' | 'inactive';

export interface NetworkState {
  isConnected: boolean;
}

export interface WindowSize {
  width: number;
  height: number;
}

export interface KeyboardShown {
  height: number;
  /** The keyboard's place on the screen once it stands. */
  endCoordinates: { screenX: number; screenY: number; width: number; height: number };
}
