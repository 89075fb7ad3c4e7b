import type { CDPSession, Page } from '@playwright/test';

interface Wanted {
  /** What begins it. */
  event: 'click' | 'keydown';
  selector: string;
  text?: string;
}

/** From what a person does to the frame that shows what it was for. */
export async function timeToShow(page: Page, { event, selector, text = '' }: Wanted, act: () => Promise<void>): Promise<number> {
  const watch = await page.evaluateHandle(({ event, selector, text }) => {
    const shown = new Promise<number>((resolve) => addEventListener(event, () => {
      const start = performance.now();
      const look = () => {
        const isShown = [...document.querySelectorAll(selector)].some((found) => found.textContent?.includes(text));
        // The frame that follows begins when this one has been painted.
        requestAnimationFrame(isShown ? (painted) => resolve(painted - start) : look);
      };
      look();
    }, { capture: true, once: true }));
    // Waited for here, it would be over before it began.
    return { shown };
  }, { event, selector, text });
  await act();
  return watch.evaluate(({ shown }) => shown);
}

/** Watches the rows on screen for so long; by how many points has one moved by itself? */
export const movement = (page: Page, marks: string, duration: number) =>
  page.evaluate(async ({ marks, duration }) => {
    const placeOf = (mark: Element) => mark.getBoundingClientRect().top;
    const onScreen = [...document.querySelectorAll(marks)]
      .map((mark) => ({ mark, place: placeOf(mark) }))
      .filter(({ place }) => place > 0 && place < innerHeight);
    let moved = onScreen.length ? 0 : NaN;
    for (const start = performance.now(); performance.now() - start < duration; ) {
      // What is measured has to have been painted: within a frame, the list still corrects itself.
      await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
      moved = Math.max(moved, ...onScreen.map(({ mark, place }) => (mark.isConnected ? Math.abs(placeOf(mark) - place) : Infinity)));
    }
    return moved;
  }, { marks, duration });

/** In megabytes. */
export async function heapOf(session: CDPSession): Promise<number> {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1024 / 1024;
}

interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
  flags: number;
  type: unknown;
  stateNode: unknown;
}

type Observed = typeof globalThis & { drawn?: Element[] };

/** To be called before the page is opened: the widgets' library tells its own tools of everything that it draws. */
export const observeDrawing = (page: Page) =>
  page.addInitScript(() => {
    const observed = globalThis as Observed;
    const PERFORMED_WORK = 1;
    const visit = (parent: Fiber, outer?: Element) => {
      // What hasn't been looked at still has its former parts.
      if (parent.child === parent.alternate?.child) return;
      const element = parent.stateNode instanceof Element ? parent.stateNode : outer;
      for (let fiber = parent.child; fiber; fiber = fiber.sibling) {
        // A widget may draw several elements, but all in the same one.
        if (element && typeof fiber.type !== 'string' && fiber.flags & PERFORMED_WORK) observed.drawn?.push(element);
        visit(fiber, element);
      }
    };
    // It takes time that others measure.
    const onCommitFiberRoot = (_renderer: number, { current }: { current: Fiber }) => void (observed.drawn && visit(current));
    Object.assign(globalThis, {
      __REACT_DEVTOOLS_GLOBAL_HOOK__: { supportsFiber: true, inject: () => 1, onCommitFiberRoot, onCommitFiberUnmount() {} },
    });
  });

/** How many of the marked rows have been drawn, wholly or in part, since this was last asked; the first answer only begins it. */
export const countDrawn = (page: Page, marks: string) =>
  page.evaluate((marks) => {
    const observed = globalThis as Observed;
    const { drawn = [] } = observed;
    observed.drawn = [];
    const rows = [...document.querySelectorAll(marks)].map((row) => {
      while (row.parentElement && row.parentElement.querySelectorAll(marks).length === 1) row = row.parentElement;
      return row;
    });
    return rows.filter((row) => drawn.some((element) => row.contains(element))).length;
  }, marks);
