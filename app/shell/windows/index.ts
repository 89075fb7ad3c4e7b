// All screens beyond home load together, when the first of them is shown: what two separately loaded ones have in
// common would be put into the first load of the page.
export { ImageZoomViewer } from '../../base/components/viewers/ImageZoomViewer';
export { ShowImage } from '../../base/components/viewers/ShowImage';
export { VideoBase } from '../../base/components/viewers/VideoBase';
export { BanDoScreen, ThongKeScreen } from '../../corona/components/DashboardScreens';
export { GuideNewScreen } from '../../corona/components/GuideNewScreen';
export { NewsScreen } from '../../corona/components/NewsScreen';
export { NewsContent } from '../../feed/components/article/NewsContent';
export { CustomAudienceScreen } from '../../feed/components/audience/CustomAudienceScreen';
export { CommentViewerScreen } from '../../feed/components/comments/CommentViewerScreen';
export { FeedDetailScreen } from '../../feed/components/FeedDetailScreen';
export { AppFeedbackScreen, PlainEntryListScreen } from '../../feed/components/GroupEntryListScreen';
export { NotificationsScreen } from '../../feed/components/notifications/NotificationsScreen';
export { OutsidePage } from '../../feed/components/notifications/OutsidePage';
export { PersonalPage } from '../../feed/components/page/PersonalPage';
export { ChatbotScreen } from '../../messenger/modules/message/chatbot/ChatbotScreen';
export { ForwardMessage } from '../../messenger/modules/thread/share/ForwardMessage';
export { GroupDetailScreen } from '../../organisation/components/GroupDetailScreen';
export { MemberGroupList } from '../../organisation/components/MemberGroupList';
export { AddGroupEntryScreen, AddPageEntryScreen } from '../../richText/components/AddGroupEntryScreen';
export { EditEntryScreen } from '../../richText/components/EditEntryScreen';
export { Auth } from './Auth';
export { CameraOpen } from './CameraOpen';
export { ImagePicker } from './ImagePicker';
export { MessageListFrameLayout } from './MessageListFrameLayout';
export { MyShareEx } from './MyShareEx';
export { ThreadListFrameLayout } from './ThreadListFrameLayout';
