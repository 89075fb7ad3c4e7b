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
  /** Loads the screen when it is first shown. Without it the screen isn't part of the program yet. */
  load?: () => Promise<ComponentType<ScreenProps<any>>>; // eslint-disable-line @typescript-eslint/no-explicit-any -- each screen has its own parameters
}

/** Every screen of the running app but its home. Where two paths fit a link, the upper one takes it. */
export const appRoutes: AppRoute[] = [
  {
    name: 'Conversation',
    title: 'Trợ lý hỏi đáp',
    path: 'messenger/chat/:threadId',
    load: async () => (await import('../windows')).ChatbotScreen,
  },
  {
    name: 'ForwardMessage',
    title: 'Chuyển tiếp',
    load: async () => (await import('../windows')).ForwardMessage,
  },
  {
    name: 'Notifications',
    title: 'Thông báo',
    path: 'notifications',
    load: async () => (await import('../windows')).NotificationsScreen,
  },
  {
    name: 'BlogApp',
    title: 'Trang cá nhân',
    path: 'blog/:blogId',
    getId: ({ params }) => (params as AppRoutes['BlogApp'] | undefined)?.blogId,
    load: async () => (await import('../windows')).PersonalPage,
  },
  { name: 'CustomAudience', title: 'Người xem', load: async () => (await import('../windows')).CustomAudienceScreen },
  {
    name: 'PageKuv',
    title: 'Trang web',
    load: async () => (await import('../windows')).OutsidePage,
    options: { presentation: 'transparentModal', animation: 'none' },
  },
  {
    name: 'DetailGroupScreen',
    title: 'Nhóm',
    path: 'tabList/:groupId',
    load: async () => (await import('../windows')).GroupDetailScreen,
  },
  { name: 'MemberGroupList', title: 'Thành viên', load: async () => (await import('../windows')).MemberGroupList },
  { name: 'Auth', title: 'Đăng nhập', load: async () => (await import('../windows')).Auth },
  { name: 'CallUrgent', title: 'Số khẩn cấp', path: 'CallUrgent', load: async () => (await import('../windows')).CallUrgent },
  {
    name: 'AddGroupEntryContainer',
    title: 'Viết bài',
    load: async () => (await import('../windows')).AddGroupEntryScreen,
  },
  { name: 'AddPageEntry', title: 'Viết bài', load: async () => (await import('../windows')).AddPageEntryScreen },
  { name: 'EditEntry', title: 'Sửa bài viết', load: async () => (await import('../windows')).EditEntryScreen },
  { name: 'CallFeedback', title: 'Đường dây nóng', path: 'CallFeedback', load: async () => (await import('../windows')).CallFeedback },
  { name: 'ImageZoomViewer', title: 'Hình ảnh', load: async () => (await import('../windows')).ImageZoomViewer },
  { name: 'ShowImage', title: 'Hình ảnh', load: async () => (await import('../windows')).ShowImage },
  {
    name: 'EntryListNavigate',
    title: 'Bài viết',
    path: 'group/:groupId/:hiddenEntryInfo',
    load: async () => (await import('../windows')).PlainEntryListScreen,
  },
  {
    name: '_EntryListNavigate',
    title: 'Bài viết',
    path: 'group/:groupId',
    load: async () => (await import('../windows')).PlainEntryListScreen,
  },
  {
    name: 'EntryListGopYApp',
    title: 'Góp ý ứng dụng',
    path: 'gopy/:groupId',
    load: async () => (await import('../windows')).AppFeedbackScreen,
  },
  { name: 'CommentViewerScreen', title: 'Bình luận', load: async () => (await import('../windows')).CommentViewerScreen },
  { name: 'VideoBase', title: 'Video', load: async () => (await import('../windows')).VideoBase },
  { name: 'NewsContent', title: 'Tin tức', path: 'news/:newsId', load: async () => (await import('../windows')).NewsContent },
  {
    name: 'NtfGovernmentScreen',
    title: 'Thông báo chính quyền',
    path: 'NtfG/groupId/:groupId',
    load: async () => (await import('../windows')).NtfGovernmentScreen,
  },
  {
    name: 'FeedDetailScreen',
    title: 'Bài viết',
    path: 'comment/:groupId/:entryId',
    load: async () => (await import('../windows')).FeedDetailScreen,
  },
  { name: 'CalendarScreen', title: 'Lịch' },
  { name: 'WeatherScreen', title: 'Thời tiết', load: async () => (await import('../windows')).WeatherScreen },
  {
    name: 'FeedbackContainer',
    title: 'Gửi phản ánh',
    path: 'Feedback/:groupId/:type',
    load: async () => (await import('../windows')).ReportScreen,
  },
  { name: 'GoogleMap', title: 'Chọn địa điểm', load: async () => (await import('../windows')).PlaceScreen },
  { name: 'TuviScreen', title: 'Tử vi' },
  {
    name: 'PhanAnhNDScreen',
    title: 'Phản ánh người dân',
    path: 'PhanAnhNDScreen',
    load: async () => (await import('../windows')).PhanAnhNDScreen,
  },
  { name: 'KetNoiScreen', title: 'Kết nối tư vấn', path: 'KetNoiScreen/:id', load: async () => (await import('../windows')).KetNoiScreen },
  { name: 'BanDoScreen', title: 'Bản đồ lây nhiễm', path: 'BanDoScreen/:tabrouter', load: async () => (await import('../windows')).BanDoScreen },
  { name: 'ThongKeScreen', title: 'Cập nhật dịch bệnh', path: 'ThongKeScreen', load: async () => (await import('../windows')).ThongKeScreen },
  { name: 'NewsScreen', title: 'Điểm tin COVID-19', path: 'NewsScreen/:id', load: async () => (await import('../windows')).NewsScreen },
  { name: 'GuideNewScreen', title: 'Kiến thức', path: 'GuideNewScreen/:id', load: async () => (await import('../windows')).GuideNewScreen },
  { name: 'ListApp', title: 'Ứng dụng', load: async () => (await import('../windows')).ListApp },
  { name: 'ChuyenDoiAmDuong', title: 'Đổi lịch âm dương' },
  { name: 'Translate', title: 'Phiên dịch', path: 'Translate', load: async () => (await import('../windows')).Translate },
  { name: 'PointMapScreen', title: 'Tìm kiếm cơ sở y tế', path: 'PointMap/:groupId', load: async () => (await import('../windows')).PointMapScreen },
  { name: 'ReadText', title: 'Đọc văn bản', load: async () => (await import('../windows')).ReadText },
  { name: 'PageWebview', title: 'Trang web', load: async () => (await import('../windows')).PageWebview },
  // The same map, with its search open.
  { name: 'SearchMapScreen', title: 'Tìm địa điểm', load: async () => (await import('../windows')).PointMapScreen },
];
