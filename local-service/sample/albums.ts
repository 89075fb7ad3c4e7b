/**
 * Sample posts for the walkers' club, each a text with photos, documents or both. A photo is given
 * by its width and height alone, in that order, and the named sizes let one album mix proportions.
 * The list covers different counts and mixtures, so a change to one album also changes which
 * layout it stands for.
 */
type Size = readonly [width: number, height: number];

interface Album {
  content: string;
  /**
   * Sizes in the order of the pictures; the same size twice means two pictures.
   */
  photos?: readonly Size[];
  /** Older clients sent pictures without their size. */
  isUnmeasured?: boolean;
  /**
   * Short names of sample documents, such as film, pdf and text, not paths.
   */
  documents?: string[];
}

/**
 * Three to two. Keep both sides at 2000 or less, since the photo route answers 404 beyond that.
 */
const LANDSCAPE: Size = [1200, 800];
const PORTRAIT: Size = [900, 1200];
const SQUARE: Size = [1000, 1000];
/**
 * The widest here, more than two and a half times as wide as high.
 */
const PANORAMA: Size = [1600, 600];
/**
 * The tallest, two and a half times as high as wide.
 */
const TOWER: Size = [600, 1500];

/** What the walkers bring home, the newest first: pictures of all proportions, from one to seven. */
export const albums: Album[] = [
  { content: 'Sáu giờ sáng, sương còn trên mặt hồ.', photos: [LANDSCAPE] },
  { content: 'Bảy tấm của buổi đi hôm qua, mời cô chú xem.', photos: [PORTRAIT, LANDSCAPE, SQUARE, TOWER, PANORAMA, LANDSCAPE, PORTRAIT] },
  { content: 'Quay một vòng từ cầu gỗ, nhớ bật tiếng nhé.', documents: ['film'] },
  { content: 'Lịch đi bộ tháng này và danh sách nhóm.', documents: ['pdf', 'text'] },
  { content: 'Hai góc của cùng một con đường.', photos: [TOWER, TOWER] },
  { content: 'Bờ hồ nhìn từ hai phía.', photos: [PANORAMA, PANORAMA] },
  { content: 'Cây gáo trước cổng đã ra hoa.', photos: [TOWER, LANDSCAPE, SQUARE] },
  { content: 'Ba chặng nghỉ chân.', photos: [LANDSCAPE, PORTRAIT, SQUARE] },
  { content: 'Bốn mùa ở công viên.', photos: [SQUARE, LANDSCAPE, PORTRAIT, LANDSCAPE] },
  { content: 'Ảnh và phim của ngày hội, có cả lịch tháng sau.', photos: [LANDSCAPE, PORTRAIT], documents: ['film', 'pdf'] },
  { content: 'Tấm này chụp bằng máy cũ.', photos: [PORTRAIT], isUnmeasured: true },
  { content: 'Năm người đến sớm nhất.', photos: [SQUARE, SQUARE, PORTRAIT, LANDSCAPE, SQUARE] },
  { content: 'Cổng công viên, chụp thẳng đứng.', photos: [TOWER] },
  { content: 'Huy hiệu của câu lạc bộ.', photos: [[240, 240]] },
];
