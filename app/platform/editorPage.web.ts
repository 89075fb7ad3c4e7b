export const editorPageFolder: string = '/www/editor/';
