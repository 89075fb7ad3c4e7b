const VIDEO_MIME_TYPES = ['video/mp4', 'video/webm', 'video/ogg'];

interface File {
  mime: string;
}

export const isPhoto = ({ mime }: File) => mime.startsWith('image/');
export const isVideo = ({ mime }: File) => VIDEO_MIME_TYPES.includes(mime);
/** What can be looked at where it stands; all else is a document. */
export const isMedium = (file: File) => isPhoto(file) || isVideo(file);
