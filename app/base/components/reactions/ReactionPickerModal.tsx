import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';
import type { Id } from '../../types';
import { ModalWrapper } from '../layers/ModalWrapper';
import type { Point } from './HoldAndSlide';
import { offeredCodes, ReactionPicker } from './ReactionPicker';

/** Fingers cover what they choose, and aim beside it. */
const NEAR = 30;
const EDGE = 8;

export interface PickerHandle {
  /** The code of the face at a place in the window. */
  codeAt: (point: Point) => number | undefined;
}

interface Props {
  parentId: Id;
  header?: Record<string, string> | undefined;
  /** Where it was asked for, and how far above that the faces begin. */
  finger: Point;
  above: number;
  pointed?: number | undefined;
  ref?: Ref<PickerHandle>;
  onHideMenuMess: () => void;
}

/** The faces near the finger that asked for them, inside the window. */
export function ReactionPickerModal({ parentId, header, finger, above, pointed, ref, onHideMenuMess }: Props) {
  const layer = useRef<View>(null);
  const row = useRef<View>(null);
  const frame = useRef<LayoutRectangle>(undefined);
  const [place, setPlace] = useState<{ left: number; top: number }>();

  const put = () =>
    layer.current?.measureInWindow((x, y, width, height) =>
      row.current?.measure((_x, _y, rowWidth, rowHeight) => {
        const within = (wanted: number, room: number) => Math.max(EDGE, Math.min(wanted, room - EDGE));
        const left = within(finger.x - x - rowWidth / 2, width - rowWidth);
        const top = within(finger.y - y - above, height - rowHeight);
        frame.current = { x: x + left, y: y + top, width: rowWidth, height: rowHeight };
        setPlace({ left, top });
      }));
  useImperativeHandle(ref, () => ({
    codeAt({ x, y }) {
      const { current } = frame;
      if (!current || y < current.y - NEAR || y > current.y + current.height + NEAR) return undefined;
      return offeredCodes[Math.floor(((x - current.x) / current.width) * offeredCodes.length)];
    },
  }), []);

  return (
    <ModalWrapper isVisible label="Chọn cảm xúc" backdropOpacity={0} onBackdropPress={onHideMenuMess} onBackButtonPress={onHideMenuMess}>
      <View ref={layer} onLayout={put} style={styles.layer}>
        <ReactionPicker {...{ parentId, header, pointed, onHideMenuMess }} ref={row} style={[styles.row, place ?? styles.unplaced]} />
      </View>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  row: { position: 'absolute', maxWidth: '96%' },
  unplaced: { opacity: 0 },
});
