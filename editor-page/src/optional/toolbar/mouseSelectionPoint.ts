/** Where the mouse was released last, unless the selection has been moved by keys since. */
export const mouseSelectionPoint = { isMouseSelection: false, top: 0, left: 0 };

export function followMouse() {
  const note = ({ target, clientX, clientY }: MouseEvent) => {
    if (!(target as Element).closest('[role=toolbar]')) Object.assign(mouseSelectionPoint, { isMouseSelection: true, top: clientY, left: clientX });
  };
  // Before the editor hears of it and draws the toolbar.
  addEventListener('mouseup', note, true);
}

export const forgetMouse = () => void (mouseSelectionPoint.isMouseSelection = false);
