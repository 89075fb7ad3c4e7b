import { useState } from 'react';
import { ModalWrapper, TextButton } from '../../../base/components';
import { CreateCollectionForm } from './CreateCollectionForm';

export function CreateCollectionButton() {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <TextButton text="Tạo" hint="Tạo bộ sưu tập mới" fill="#216fdb" onPress={() => setOpen(true)} />
      <ModalWrapper isVisible={isOpen} mode="center" backdropOpacity={0.8} label="Bộ sưu tập mới" onBackdropPress={close} onBackButtonPress={close}>
        <CreateCollectionForm onClose={close} />
      </ModalWrapper>
    </>
  );
}
