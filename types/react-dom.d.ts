/** What is used of the package, which has its types elsewhere. */
declare module 'react-dom' {
  export function createPortal(children: import('react').ReactNode, container: Element): import('react').ReactPortal;
  export function flushSync<Result>(run: () => Result): Result;
}
