export { RichTextViewer } from './RichTextViewer';
