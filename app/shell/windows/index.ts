// All screens of the messenger load together, when the first of them is shown: what two separately loaded ones have in
// common would be put into the first load of the page.
export { ChatbotScreen } from '../../messenger/modules/message/chatbot/ChatbotScreen';
export { ForwardMessage } from '../../messenger/modules/thread/share/ForwardMessage';
export { CameraOpen } from './CameraOpen';
export { ImagePicker } from './ImagePicker';
export { MessageListFrameLayout } from './MessageListFrameLayout';
export { MyShareEx } from './MyShareEx';
export { ThreadListFrameLayout } from './ThreadListFrameLayout';
