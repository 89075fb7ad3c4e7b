export const editorPageFolder: string = '/www/editor/';

/** The browser fetches it once in each run: then it opens without a network too, and is the one that this client knows. */
export const editorPageFile = `${editorPageFolder}index.html?${Date.now()}`;
