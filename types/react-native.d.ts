import 'react-native';

declare module 'react-native' {
  /** Exported by the package, left out of its types. */
  export const Networking: { clearCookies(done: (cleared: boolean) => void): void };
}
