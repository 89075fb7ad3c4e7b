import { isMap } from 'immutable';
import { Component, createContext, use, useEffect, useState, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { log } from '../../platform/log';
import type { Id, RootState } from '../types';
import { NotLoaded } from './loading/NotLoaded';

interface Props {
  children: ReactNode;
  /** Given for a row: a place that stays empty until this record changes says enough. */
  recordId?: Id | undefined;
  /** How much room the list has reckoned for the row. */
  place?: ViewStyle | undefined;
  /** Leaves the screen, sheet or window that this is. */
  onBack?: (() => void) | undefined;
}

/** Leads away from the innermost screen, sheet or window that can be left. */
const WayBack = createContext<(() => void) | undefined>(undefined);

/** Keeps what can't be drawn from taking all around it along: others' records can hold anything. */
export class Contained extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError(error: unknown) {
    forgetTexts(error);
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    log.error('Something could not be drawn', { recordId: this.props.recordId, error: error instanceof Error ? error.name : typeof error });
  }

  tryAgain = () => this.setState({ hasFailed: false });

  override render() {
    const { children, recordId, place, onBack } = this.props;
    const shown = !this.state.hasFailed ? children
      : recordId !== undefined ? <EmptyPlace recordId={recordId} style={place} onChange={this.tryAgain} />
      : <NotDrawn onRetry={this.tryAgain} />;
    return onBack ? <WayBack value={onBack}>{shown}</WayBack> : shown;
  }
}

/** React logs what is caught, and an error's message may quote the record. */
function forgetTexts(error: unknown) {
  if (!(error instanceof Error)) return;
  const { message, stack = '' } = error;
  Reflect.defineProperty(error, 'message', { value: '' });
  Reflect.defineProperty(error, 'stack', { value: stack.replace(message, () => '') });
}

/** All that state holds under an id: the record, and the lists that belong to it. */
const heldUnder = (state: RootState, id: Id) => [...state.values()].map((part) => (isMap(part) ? part.get(id) : undefined));

function EmptyPlace({ recordId, style, onChange }: { recordId: Id; style: ViewStyle | undefined; onChange: () => void }) {
  const held = useSelector((state: RootState) => heldUnder(state, recordId), shallowEqual);
  const [failed] = useState(held);
  useEffect(() => {
    if (held !== failed) onChange();
  }, [failed, held, onChange]);
  return <View style={style} />;
}

const NotDrawn = ({ onRetry }: { onRetry: () => void }) =>
  <NotLoaded isScreen text="Không hiển thị được nội dung này." onRetry={onRetry} onBack={use(WayBack)} />;
