export const editorPageFolder = '/www/editor/';
