import { useCallback, useRef, useState } from 'react';
import { DOUBLE_PRESS } from '../../../platform/app';
import { showAlert } from '../../../platform/layers/alert';
import { choosePhotos, hasPhotoLibrary, queryPhotos, type PhotoEntry } from '../../../platform/media/photos';
import { requestPermission } from '../../../platform/permissions';
import { logFailure } from '../../logFailure';

export const addressOf = (photo: PhotoEntry) => photo.image.uri;

/** A full phone has no room for the copy that is to be sent, say. */
export function tellUnopened(error: unknown) {
  logFailure('choosing photos', error);
  showAlert('Không mở được ảnh', 'Vui lòng thử lại.');
}

interface Choice {
  films?: boolean;
  /** Gets what the user found elsewhere, where only one is wanted. */
  onSingle?: ((photo: PhotoEntry) => void) | undefined;
}

/** The phone's latest photos, and which of them are chosen, in the order of choosing. */
export function usePhotoChoice({ films = false, onSingle }: Choice = {}) {
  const [photos, setPhotos] = useState<PhotoEntry[]>([]);
  /** Says why there are none. */
  const [note, setNote] = useState('');
  const [chosen, setChosen] = useState<string[]>([]);

  const load = useCallback(async () => {
    try {
      if (!(await requestPermission('readPhotos'))) return setNote('Hãy cho phép ứng dụng xem ảnh trong phần cài đặt của máy.');
      setPhotos(await queryPhotos({ first: 100, assetType: 'Photos' }));
      setNote(hasPhotoLibrary ? 'Máy chưa có ảnh nào.' : 'Hãy chọn ảnh từ máy của bạn.');
    } catch (error) {
      logFailure('reading the photos', error);
      setNote('Không đọc được ảnh của máy.');
    }
  }, []);

  const clearedAt = useRef(0);
  const clear = () => {
    clearedAt.current = Date.now();
    setChosen([]);
  };
  /** Whoever presses again to send means the button, and not what lay below it. */
  const isPressedAgain = () => Date.now() - clearedAt.current < DOUBLE_PRESS;
  const toggle = useCallback((uri: string) => {
    if (isPressedAgain()) return;
    setChosen((uris) => (uris.includes(uri) ? uris.filter((one) => one !== uri) : [...uris, uri]));
  }, []);

  /** Lets the user look for other photos, which are chosen at once. */
  const chooseOthers = async () => {
    if (isPressedAgain()) return;
    try {
      const others = await choosePhotos({ multiple: !onSingle, films });
      if (onSingle) return others[0] && onSingle(others[0]);
      setPhotos((held) => [...others, ...held]);
      setChosen((uris) => [...uris, ...others.map(addressOf)]);
    } catch (error) {
      tellUnopened(error);
    }
  };

  return {
    photos,
    note,
    load,
    toggle,
    chooseOthers,
    /** Which one of the chosen photos it is, from 1; 0 while it isn't chosen. */
    placeOf: (photo: PhotoEntry) => chosen.indexOf(addressOf(photo)) + 1,
    chosen: chosen.flatMap((uri) => photos.find((photo) => addressOf(photo) === uri) ?? []),
    clear,
  };
}
