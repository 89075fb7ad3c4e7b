import type { Node as Box } from 'yoga-layout';

/** A view as the program's renderer made it. A change makes a copy with the same tag. */
export interface View {
  tag: number;
  name: string;
  root: number;
  props: Record<string, any>;
  /** The program's own name for it. */
  handle: object;
  children: View[];
  parent?: View | undefined;
  box?: Box | undefined;
}

export const textOf = (view: View): string => (view.name === 'RCTRawText' ? view.props.text : view.children.map(textOf).join(''));
export const isText = ({ name }: View) => name === 'RCTText' || name === 'RCTVirtualText';
export const isField = ({ name }: View) => name === 'AndroidTextInput';
export const isModal = ({ name }: View) => name === 'RCTModalHostView' || name === 'ModalHostView';
export const isScroller = ({ name }: View) => name.endsWith('ScrollView');

/** A view, and all around it. */
export function* outwards(view: View): Generator<View> {
  for (let each: View | undefined = view; each; each = each.parent) yield each;
}

export const isWithin = (view: View, outer: View) => [...outwards(view)].some(({ tag }) => tag === outer.tag);

export function* walk(views: View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* walk(view.children);
  }
}
