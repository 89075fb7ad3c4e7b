import type { ScreenProps } from '../../../../shell/navigation/types';
import { ConversationScreen } from '../conversation/ConversationScreen';

export const ChatbotScreen = ({ route }: ScreenProps<'Conversation'>) => <ConversationScreen threadId={route.params.threadId} />;
