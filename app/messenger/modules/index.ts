// The messenger's screens load together, when the first of them is shown: what two separately loaded ones have in
// common would be put into the first load of the page.
export { ChatbotScreen } from './message/chatbot/ChatbotScreen';
export { CameraOpen } from './roots/CameraOpen';
export { ImagePicker } from './roots/ImagePicker';
export { MessageListFrameLayout } from './roots/MessageListFrameLayout';
export { ThreadListFrameLayout } from './roots/ThreadListFrameLayout';
export { ForwardMessage } from './thread/share/ForwardMessage';
export { MyShareEx } from './thread/share/MyShareEx';
