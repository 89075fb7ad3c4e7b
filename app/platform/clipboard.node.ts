/** What a phone would have copied, for tests. */
export const copiedTexts: string[] = [];

export const copyText = async (text: string): Promise<void> => void copiedTexts.push(text);
