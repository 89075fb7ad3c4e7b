import { useDispatch } from 'react-redux';
import type { Id } from '../../../../base/types';
import { uiAppActions } from '../../../actions';
import { ThreadColorPicker, type ThreadColorPickerProps } from './ThreadColorPicker';

interface Props extends Omit<ThreadColorPickerProps, 'text' | 'chooseColor'> {
  threadId: Id;
}

/** Chooses the colour of one conversation. */
export function ThreadColorPickerContainer({ threadId, ...props }: Props) {
  const dispatch = useDispatch();
  return (
    <ThreadColorPicker
      {...props}
      text="Chọn màu cuộc trò chuyện"
      chooseColor={(color) => dispatch(uiAppActions.ui.updateColorThread(threadId, color))}
    />
  );
}
