/** Stored as they stand here; the names are for who can't see them. */
export const threadColors = [
  { color: '#3f51b5', name: 'Xanh chàm' },
  { color: '#27ad20', name: 'Xanh lá' },
  { color: '#ef62e6', name: 'Hồng' },
  { color: '#a058d3', name: 'Tím' },
  { color: '#935c14', name: 'Nâu' },
  { color: '#FFA500', name: 'Cam' },
  { color: '#5bcfd3', name: 'Xanh ngọc' },
  { color: '#5395bc', name: 'Xanh thép' },
  { color: '#8dc948', name: 'Xanh nõn chuối' },
  { color: '#db4141', name: 'Đỏ' },
  { color: '#1b3ff7', name: 'Xanh dương' },
  { color: '#cad345', name: 'Vàng chanh' },
];
