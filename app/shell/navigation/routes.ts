import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import type { AppRouteName, AppRoutes, ScreenProps } from './types';

interface AppRoute {
  name: AppRouteName;
  /** What people call the screen. */
  title: string;
  /** Deep links of this form open the screen; ":" marks a parameter. */
  path?: string;
  options?: StackNavigationOptions;
  /** Tells screens of one kind apart: another one opens on top of the first. Without it there is only one of a kind. */
  getId?: (route: { params?: object }) => string | undefined;
  /** Picks the screen from those that are loaded once one of them is shown. */
  load: (windows: typeof import('../windows')) => ComponentType<ScreenProps<any>>; // eslint-disable-line @typescript-eslint/no-explicit-any -- each screen has its own parameters
}

/** Every screen of the running app but its home. Where two paths fit a link, the upper one takes it. */
export const appRoutes: AppRoute[] = [
  { name: 'Conversation', title: 'Trợ lý hỏi đáp', path: 'messenger/chat/:threadId', load: ({ ChatbotScreen }) => ChatbotScreen },
  { name: 'ForwardMessage', title: 'Chuyển tiếp', load: ({ ForwardMessage }) => ForwardMessage },
  { name: 'Notifications', title: 'Thông báo', path: 'notifications', load: ({ NotificationsScreen }) => NotificationsScreen },
  {
    name: 'BlogApp',
    title: 'Trang cá nhân',
    path: 'blog/:blogId',
    getId: ({ params }) => (params as AppRoutes['BlogApp'] | undefined)?.blogId,
    load: ({ PersonalPage }) => PersonalPage,
  },
  { name: 'CustomAudience', title: 'Người xem', load: ({ CustomAudienceScreen }) => CustomAudienceScreen },
  {
    name: 'PageKuv',
    title: 'Trang web',
    load: ({ OutsidePage }) => OutsidePage,
    options: { presentation: 'transparentModal', animation: 'none' },
  },
  { name: 'DetailGroupScreen', title: 'Nhóm', path: 'tabList/:groupId', load: ({ GroupDetailScreen }) => GroupDetailScreen },
  { name: 'MemberGroupList', title: 'Thành viên', load: ({ MemberGroupList }) => MemberGroupList },
  { name: 'Auth', title: 'Đăng nhập', load: ({ Auth }) => Auth },
  { name: 'CallUrgent', title: 'Số khẩn cấp', path: 'CallUrgent', load: ({ CallUrgent }) => CallUrgent },
  { name: 'AddGroupEntryContainer', title: 'Viết bài', load: ({ AddGroupEntryScreen }) => AddGroupEntryScreen },
  { name: 'AddPageEntry', title: 'Viết bài', load: ({ AddPageEntryScreen }) => AddPageEntryScreen },
  { name: 'EditEntry', title: 'Sửa bài viết', load: ({ EditEntryScreen }) => EditEntryScreen },
  { name: 'CallFeedback', title: 'Đường dây nóng', path: 'CallFeedback', load: ({ CallFeedback }) => CallFeedback },
  { name: 'ImageZoomViewer', title: 'Hình ảnh', load: ({ ImageZoomViewer }) => ImageZoomViewer },
  { name: 'ShowImage', title: 'Hình ảnh', load: ({ ShowImage }) => ShowImage },
  {
    name: 'EntryListNavigate',
    title: 'Bài viết',
    path: 'group/:groupId/:hiddenEntryInfo',
    load: ({ PlainEntryListScreen }) => PlainEntryListScreen,
  },
  { name: '_EntryListNavigate', title: 'Bài viết', path: 'group/:groupId', load: ({ PlainEntryListScreen }) => PlainEntryListScreen },
  { name: 'EntryListGopYApp', title: 'Góp ý ứng dụng', path: 'gopy/:groupId', load: ({ AppFeedbackScreen }) => AppFeedbackScreen },
  { name: 'CommentViewerScreen', title: 'Bình luận', load: ({ CommentViewerScreen }) => CommentViewerScreen },
  { name: 'VideoBase', title: 'Video', load: ({ VideoBase }) => VideoBase },
  { name: 'NewsContent', title: 'Tin tức', path: 'news/:newsId', load: ({ NewsContent }) => NewsContent },
  {
    name: 'NtfGovernmentScreen',
    title: 'Thông báo chính quyền',
    path: 'NtfG/groupId/:groupId',
    load: ({ NtfGovernmentScreen }) => NtfGovernmentScreen,
  },
  { name: 'FeedDetailScreen', title: 'Bài viết', path: 'comment/:groupId/:entryId', load: ({ FeedDetailScreen }) => FeedDetailScreen },
  { name: 'CalendarScreen', title: 'Lịch', load: ({ CalendarScreen }) => CalendarScreen },
  { name: 'WeatherScreen', title: 'Thời tiết', load: ({ WeatherScreen }) => WeatherScreen },
  { name: 'FeedbackContainer', title: 'Gửi phản ánh', path: 'Feedback/:groupId/:type', load: ({ ReportScreen }) => ReportScreen },
  { name: 'GoogleMap', title: 'Chọn địa điểm', load: ({ PlaceScreen }) => PlaceScreen },
  { name: 'TuviScreen', title: 'Tử vi', load: ({ TuviScreen }) => TuviScreen },
  { name: 'PhanAnhNDScreen', title: 'Phản ánh người dân', path: 'PhanAnhNDScreen', load: ({ PhanAnhNDScreen }) => PhanAnhNDScreen },
  { name: 'KetNoiScreen', title: 'Kết nối tư vấn', path: 'KetNoiScreen/:id', load: ({ KetNoiScreen }) => KetNoiScreen },
  { name: 'BanDoScreen', title: 'Bản đồ lây nhiễm', path: 'BanDoScreen/:tabrouter', load: ({ BanDoScreen }) => BanDoScreen },
  { name: 'ThongKeScreen', title: 'Cập nhật dịch bệnh', path: 'ThongKeScreen', load: ({ ThongKeScreen }) => ThongKeScreen },
  { name: 'NewsScreen', title: 'Điểm tin COVID-19', path: 'NewsScreen/:id', load: ({ NewsScreen }) => NewsScreen },
  { name: 'GuideNewScreen', title: 'Kiến thức', path: 'GuideNewScreen/:id', load: ({ GuideNewScreen }) => GuideNewScreen },
  { name: 'ListApp', title: 'Ứng dụng', load: ({ ListApp }) => ListApp },
  { name: 'ChuyenDoiAmDuong', title: 'Đổi lịch âm dương', load: ({ ChuyenDoiAmDuong }) => ChuyenDoiAmDuong },
  { name: 'Translate', title: 'Phiên dịch', path: 'Translate', load: ({ Translate }) => Translate },
  { name: 'PointMapScreen', title: 'Tìm kiếm cơ sở y tế', path: 'PointMap/:groupId', load: ({ PointMapScreen }) => PointMapScreen },
  { name: 'ReadText', title: 'Đọc văn bản', load: ({ ReadText }) => ReadText },
  { name: 'PageWebview', title: 'Trang web', load: ({ PageWebview }) => PageWebview },
  // The same map, with its search open.
  { name: 'SearchMapScreen', title: 'Tìm địa điểm', load: ({ PointMapScreen }) => PointMapScreen },
];
