import { tellUnopened } from '../../base/components/photos/usePhotoChoice';
import { showAlert } from '../../platform/layers/alert';
import { choosePhotos, type ChosenPhoto, type PhotoChoice } from '../../platform/media/photos';
import { requestPermission } from '../../platform/permissions';
import { groupIdGopY } from '../../settings/editions';
import type { AppNavigation } from '../../shell/navigation/types';

interface Answer {
  onPhoto: (photo: ChosenPhoto) => void;
  onCancel?: () => void;
}

async function choose(choice: PhotoChoice, { onPhoto, onCancel }: Answer) {
  try {
    if (choice.camera && !(await requestPermission('camera'))) return;
    const [photo] = await choosePhotos(choice);
    if (photo) onPhoto(photo);
    else onCancel?.();
  } catch (error) {
    tellUnopened(error);
  }
}

/** Opens the phone's camera, once it may be used. */
export const takePhoto = (answer: Answer, choice?: PhotoChoice) => void choose({ ...choice, camera: true }, answer);

/** Lets the user take a photo or choose one that is there. */
export const takeOrChoosePhoto = (answer: Answer, choice?: PhotoChoice) =>
  showAlert('Chọn một ảnh', undefined, [
    { text: 'Chụp ảnh...', onPress: () => takePhoto(answer, choice) },
    { text: 'Chọn ảnh từ thư viện...', onPress: () => void choose({ ...choice }, answer) },
    { text: 'Hủy bỏ', style: 'cancel' },
  ]);

/** The opinion form opens with what was just photographed. Who takes no photo goes back to where they came from. */
export const reportPhoto = (navigation: AppNavigation) =>
  takePhoto({
    onPhoto: (file) => navigation.navigate('FeedbackContainer', { groupId: groupIdGopY, type: 'feedback', file }),
    onCancel: () => navigation.canGoBack() && navigation.goBack(),
  });
