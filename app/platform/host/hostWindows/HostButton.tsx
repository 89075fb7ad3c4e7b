import type { SharedContent } from '../hostEvents';
import { useWaiting } from '../waitingMark.web';
import { useDrag } from './useDrag';
import { openWindow, shareWith } from './windows';

/** Opens the conversations. What is dropped or pasted on it counts as shared by another app. */
export function HostButton() {
  const { place, handlers, wasDragged } = useDrag((button) => button);
  const isWaiting = useWaiting();
  return (
    <button
      type="button"
      className="host-button"
      aria-label={isWaiting ? 'Mở tin nhắn, có tin chưa đọc' : 'Mở tin nhắn'}
      title="Tin nhắn. Thả hoặc dán chữ, hình ảnh vào đây để gửi cho người khác."
      style={{ transform: `translate(${place.x}px, ${place.y}px)` }}
      {...handlers}
      onClick={() => {
        if (!wasDragged()) openWindow('ThreadListFrameLayout');
      }}
      onDragOver={(event) => event.preventDefault()}
      onDrop={(event) => {
        event.preventDefault();
        share(event.dataTransfer);
      }}
      onPaste={(event) => share(event.clipboardData)}
    >
      <svg viewBox="0 0 24 24" width="28" height="28" aria-hidden="true">
        <path fill="#fff" d="M12 3C6.5 3 2 6.8 2 11.5c0 2.5 1.3 4.8 3.4 6.3L5 21.5l4-2c1 .3 2 .4 3 .4 5.5 0 10-3.8 10-8.4S17.5 3 12 3z" />
        <path fill="#3f51b5" d="M7 10.3h10v1.6H7zM7 13.4h6.5V15H7z" />
      </svg>
      {isWaiting && <i />}
    </button>
  );
}

function share(data: DataTransfer) {
  const content = contentOf(data);
  if (content.value) shareWith(content);
}

function contentOf(data: DataTransfer): SharedContent {
  const file = data.files[0];
  if (file) return { type: file.type, value: URL.createObjectURL(file), name: file.name };
  return { type: 'text/plain', value: data.getData('text/plain') };
}
