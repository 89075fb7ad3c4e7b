import type { HostRoots } from '../host';
import { HostButton } from './HostButton';
import { style } from './style';
import { useWindows } from './windows';
import { WindowFrame } from './WindowFrame';

const titles: Record<string, string> = {
  ThreadListFrameLayout: 'Tin nhắn',
  MessageListFrameLayout: 'Trò chuyện',
  ImagePicker: 'Gửi hình ảnh',
  CameraOpen: 'Máy ảnh',
  MyShareEx: 'Chia sẻ',
};

/** The windows that a phone's host app lays over everything else. */
export function HostWindows({ roots }: { roots: HostRoots }) {
  const windows = useWindows();
  // Drawn in a lasting order: moving a frame within the page would start its screens anew.
  const lasting = [...windows].sort((one, other) => one.key - other.key);
  return (
    <div className="host">
      <style>{style}</style>
      <HostButton />
      {lasting.map((window) => {
        const Root = roots[window.root];
        return (
          <div key={window.key} className={window === windows.at(-1) ? 'front' : undefined} style={{ zIndex: windows.indexOf(window) + 1 }}>
            <WindowFrame title={titles[window.root] ?? window.root} windowKey={window.key} slot={window.slot}>
              {Root && <Root key={window.root} {...window.initialProps} />}
            </WindowFrame>
          </div>
        );
      })}
    </div>
  );
}
