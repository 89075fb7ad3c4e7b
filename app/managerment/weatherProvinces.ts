import type { WeatherPlace } from './actions';

export interface WeatherProvinceRecord {
  name: string;
  coord: WeatherPlace;
}

const row = (name: string, lat: number, lon: number): WeatherProvinceRecord => ({ name, coord: { lat, lon } });

/** Where the weather of a province is asked for: at its capital. */
export const weatherProvinces = [
  row('Hà Nội', 21.03, 105.85), row('Hồ Chí Minh', 10.78, 106.7), row('Đà Nẵng', 16.07, 108.22), row('Hải Phòng', 20.86, 106.68),
  row('Cần Thơ', 10.03, 105.78), row('An Giang', 10.37, 105.43), row('Bà Rịa - Vũng Tàu', 10.35, 107.08), row('Bạc Liêu', 9.29, 105.72),
  row('Bắc Giang', 21.27, 106.19), row('Bắc Kạn', 22.15, 105.83), row('Bắc Ninh', 21.19, 106.08), row('Bến Tre', 10.24, 106.38),
  row('Bình Dương', 10.98, 106.65), row('Bình Định', 13.78, 109.22), row('Bình Phước', 11.54, 106.89), row('Bình Thuận', 10.93, 108.1),
  row('Cà Mau', 9.18, 105.15), row('Cao Bằng', 22.67, 106.26), row('Đắk Lắk', 12.67, 108.04), row('Đắk Nông', 12, 107.69),
  row('Điện Biên', 21.39, 103.02), row('Đồng Nai', 10.95, 106.82), row('Đồng Tháp', 10.46, 105.63), row('Gia Lai', 13.98, 108),
  row('Hà Giang', 22.82, 104.98), row('Hà Nam', 20.54, 105.92), row('Hà Tĩnh', 18.34, 105.91), row('Hải Dương', 20.94, 106.33),
  row('Hòa Bình', 20.82, 105.34), row('Hưng Yên', 20.65, 106.06), row('Khánh Hòa', 12.24, 109.19), row('Kiên Giang', 10.01, 105.08),
  row('Kon Tum', 14.35, 108), row('Lai Châu', 22.4, 103.46), row('Lâm Đồng', 11.94, 108.44), row('Lạng Sơn', 21.85, 106.76),
  row('Lào Cai', 22.49, 103.97), row('Long An', 10.54, 106.41), row('Nam Định', 20.42, 106.17), row('Nghệ An', 18.67, 105.69),
  row('Ninh Bình', 20.25, 105.97), row('Ninh Thuận', 11.57, 108.99), row('Phú Thọ', 21.32, 105.4), row('Phú Yên', 13.09, 109.3),
  row('Quảng Bình', 17.47, 106.62), row('Quảng Nam', 15.57, 108.47), row('Quảng Ngãi', 15.12, 108.8), row('Quảng Ninh', 20.95, 107.08),
  row('Quảng Trị', 16.82, 107.1), row('Sóc Trăng', 9.6, 105.97), row('Sơn La', 21.33, 103.91), row('Tây Ninh', 11.31, 106.1),
  row('Thái Bình', 20.45, 106.34), row('Thái Nguyên', 21.59, 105.84), row('Thanh Hóa', 19.81, 105.78), row('Thừa Thiên Huế', 16.46, 107.59),
  row('Tiền Giang', 10.36, 106.36), row('Vĩnh Phúc', 21.31, 105.6),
];
