import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import type { AppRouteName, AppRoutes, ScreenProps } from './types';

interface AppRoute {
  name: AppRouteName;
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
  { name: 'Conversation', path: 'messenger/chat/:threadId', load: ({ ChatbotScreen }) => ChatbotScreen },
  { name: 'ForwardMessage', load: ({ ForwardMessage }) => ForwardMessage },
  { name: 'Notifications', path: 'notifications', load: ({ NotificationsScreen }) => NotificationsScreen },
  {
    name: 'BlogApp',
    path: 'blog/:blogId',
    getId: ({ params }) => (params as AppRoutes['BlogApp'] | undefined)?.blogId,
    load: ({ PersonalPage }) => PersonalPage,
  },
  { name: 'CustomAudience', load: ({ CustomAudienceScreen }) => CustomAudienceScreen },
  { name: 'PageKuv', load: ({ OutsidePage }) => OutsidePage },
  { name: 'DetailGroupScreen', path: 'tabList/:groupId', load: ({ GroupDetailScreen }) => GroupDetailScreen },
  { name: 'MemberGroupList', load: ({ MemberGroupList }) => MemberGroupList },
  { name: 'Auth', path: 'Auth/:header', load: ({ Auth }) => Auth },
  { name: 'CallUrgent', path: 'CallUrgent', load: ({ CallUrgent }) => CallUrgent },
  { name: 'AddGroupEntryContainer', load: ({ AddGroupEntryScreen }) => AddGroupEntryScreen },
  { name: 'AddPageEntry', load: ({ AddPageEntryScreen }) => AddPageEntryScreen },
  { name: 'EditEntry', load: ({ EditEntryScreen }) => EditEntryScreen },
  { name: 'CallFeedback', path: 'CallFeedback', load: ({ CallFeedback }) => CallFeedback },
  { name: 'ImageZoomViewer', load: ({ ImageZoomViewer }) => ImageZoomViewer },
  { name: 'ShowImage', load: ({ ShowImage }) => ShowImage },
  {
    name: 'EntryListNavigate',
    path: 'group/:groupId/:hiddenEntryInfo',
    load: ({ PlainEntryListScreen }) => PlainEntryListScreen,
  },
  { name: '_EntryListNavigate', path: 'group/:groupId', load: ({ PlainEntryListScreen }) => PlainEntryListScreen },
  { name: 'EntryListGopYApp', path: 'gopy/:groupId', load: ({ AppFeedbackScreen }) => AppFeedbackScreen },
  { name: 'CommentViewerScreen', load: ({ CommentViewerScreen }) => CommentViewerScreen },
  { name: 'VideoBase', load: ({ VideoBase }) => VideoBase },
  { name: 'NewsContent', path: 'news/:newsId', load: ({ NewsContent }) => NewsContent },
  { name: 'NtfGovernmentScreen', path: 'NtfG/groupId/:groupId', load: ({ NtfGovernmentScreen }) => NtfGovernmentScreen },
  { name: 'FeedDetailScreen', path: 'comment/:groupId/:entryId', load: ({ FeedDetailScreen }) => FeedDetailScreen },
  { name: 'CalendarScreen', load: ({ CalendarScreen }) => CalendarScreen },
  { name: 'WeatherScreen', load: ({ WeatherScreen }) => WeatherScreen },
  { name: 'FeedbackContainer', path: 'Feedback/:groupId/:type', load: ({ ReportFormChooser }) => ReportFormChooser },
  { name: 'GoogleMap', load: ({ PlaceScreen }) => PlaceScreen },
  { name: 'TuviScreen', load: ({ TuviScreen }) => TuviScreen },
  { name: 'PhanAnhNDScreen', path: 'PhanAnhNDScreen', load: ({ PhanAnhNDScreen }) => PhanAnhNDScreen },
  { name: 'KetNoiScreen', path: 'KetNoiScreen/:id', load: ({ KetNoiScreen }) => KetNoiScreen },
  { name: 'BanDoScreen', path: 'BanDoScreen/:tabrouter', load: ({ BanDoScreen }) => BanDoScreen },
  { name: 'ThongKeScreen', path: 'ThongKeScreen', load: ({ ThongKeScreen }) => ThongKeScreen },
  { name: 'NewsScreen', path: 'NewsScreen/:id', load: ({ NewsScreen }) => NewsScreen },
  { name: 'GuideNewScreen', path: 'GuideNewScreen/:id', load: ({ GuideNewScreen }) => GuideNewScreen },
  { name: 'ListApp', load: ({ ListApp }) => ListApp },
  { name: 'ChuyenDoiAmDuong', load: ({ ChuyenDoiAmDuong }) => ChuyenDoiAmDuong },
  { name: 'Translate', path: 'Translate', load: ({ Translate }) => Translate },
  { name: 'PointMapScreen', path: 'PointMap/:groupId', load: ({ PointMapScreen }) => PointMapScreen },
  { name: 'ReadText', load: ({ ReadText }) => ReadText },
  { name: 'PageWebview', load: ({ PageWebview }) => PageWebview },
  // The same map, with its search open.
  { name: 'SearchMapScreen', load: ({ PointMapScreen }) => PointMapScreen },
];
