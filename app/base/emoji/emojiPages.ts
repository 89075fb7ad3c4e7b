export interface Emoji {
  text: string;
  /** For those who can't see it. */
  name: string;
}

interface EmojiPage {
  title: string;
  icon: string;
  emojis: Emoji[];
}

/** A line holds an emoji and its name; digits name themselves. */
const page = (title: string, icon: string, table: string): EmojiPage => ({
  title,
  icon,
  emojis: table.trim().split('\n').map((line) => {
    const [text = '', ...words] = line.split(' ');
    return { text, name: words.join(' ') || text };
  }),
});

/** All emoji that the keyboards offer, in their order. The names are those of the Unicode CLDR, version 49. */
export const emojiPages = {
  people: page('Mặt cười & Mọi người', '😁', `
😁 mặt cười nhe răng và mắt cười
😂 mặt cười với nước mắt vui sướng
😃 mặt cười miệng há với mắt to
😄 mặt cười miệng há mắt cười
😅 mặt cười toát mồ hôi
😆 mặt cười miệng há mắt nhắm chặt
😇 mặt cười có hào quang
😈 mặt cười có sừng
😉 mặt nháy mắt
😊 mặt cười híp mắt
😋 mặt thưởng thức món ngon
😌 mặt nhẹ nhõm
😍 mặt cười mắt hình trái tim
😏 mặt cười khẩy
😒 mặt buồn
😓 mặt chán nản với mồ hôi
😔 mặt trầm ngâm
😖 mặt xấu hổ
😘 mặt đang hôn gió
😚 mặt hôn mắt nhắm
😜 mặt lè lưỡi nháy mắt
😝 mặt thè lưỡi mắt nhắm chặt
😞 mặt thất vọng
😠 mặt giận dữ
😡 mặt hờn dỗi
😢 mặt khóc
😣 mặt kiên nhẫn
😤 mặt có mũi đang phì hơi
😥 mặt thất vọng nhưng nhẹ nhõm
😦 mặt cau miệng há
😧 mặt đau khổ
😨 mặt sợ hãi
😩 mặt kiệt sức
😪 mặt buồn ngủ
😫 mặt mệt mỏi
😭 mặt khóc to
😰 mặt lo lắng và toát mồ hôi
😱 mặt la hét kinh hãi
😲 mặt kinh ngạc
😳 mặt đỏ ửng
😵 mặt chóng mặt
😷 mặt đeo khẩu trang y tế
😸 mặt mèo cười tươi với hai mắt híp lại
😹 mặt mèo có nước mắt vui sướng
😺 mặt mèo cười tươi
😻 mặt mèo cười mắt hình trái tim
😼 mặt mèo cười gượng
😽 mặt mèo hôn mắt nhắm
😾 mặt mèo hờn dỗi
😿 mặt mèo đang khóc
🙀 mặt mèo mệt lử
🙅 người ra hiệu phản đối
🙆 người ra hiệu đồng ý
🙇 người đang cúi đầu
🙈 khỉ không nhìn điều xấu
🙉 khỉ không nghe điều xấu
🙊 khỉ không nói điều xấu
🙋 người giơ cao tay
🙌 hai bàn tay giơ lên
🙍 người đang cau mày
🙎 người đang bĩu môi
🙏 chắp tay
`),
  nature: page('Động vật và thiên nhiên', '🐻', `
🐌 ốc sên
🐍 rắn
🐎 ngựa
🐑 cừu cái
🐒 khỉ
🐔 gà
🐗 lợn rừng
🐘 voi
🐙 bạch tuộc
🐚 vỏ xoắn ốc
🐛 con bọ
🐜 kiến
🐝 ong mật
🐞 bọ rùa
🐟 cá
🐠 cá nhiệt đới
🐡 cá nóc
🐢 rùa
🐣 gà mới nở
🐤 gà con
🐥 mặt trước gà con
🐦 chim
🐧 chim cánh cụt
🐨 gấu túi
🐩 chó xù
🐫 lạc đà hai bướu
🐬 cá heo
🐭 mặt chuột
🐮 mặt bò
🐰 mặt thỏ
🐱 mặt mèo
🐲 mặt rồng
🐳 cá voi đang phun nước
🐴 mặt ngựa
🐼 mặt gấu trúc
🐵 mặt khỉ
🐷 mặt lợn
🐸 ếch
🐹 mặt hamster
🐺 chó sói
🐻 gấu
🐀 chuột cống
🐁 chuột
🐂 bò đực
🐃 trâu nước
🐄 bò cái
🐅 hổ
🐆 báo hoa mai
🐇 thỏ
🐈 mèo
🐉 rồng
🐋 cá voi
🐏 cừu đực
🐐 dê
🐓 gà trống
🐕 chó
🐖 lợn
🐪 lạc đà
`),
  food: page('Thực phẩm & Đồ uống', '🍪', `
🍄 nấm
🍅 cà chua
🍆 cà tím
🍇 chùm nho
🍈 dưa
🍉 dưa hấu
🍊 quýt
🍌 chuối
🍍 dứa
🍎 táo đỏ
🍏 táo xanh
🍑 đào
🍒 anh đào
🍓 dâu tây
🍔 bánh hamburger
🍕 bánh pizza
🍖 thịt bám xương
🍗 đùi gia cầm
🍘 bánh gạo
🍙 cơm nắm
🍚 cơm
🍛 cơm cà ri
🍜 bát mì
🍝 spaghetti
🍞 bánh mì
🍟 khoai tây chiên
🍠 khoai lang nướng
🍡 bánh trôi Nhật Bản
🍢 món oden
🍣 sushi
🍤 tôm chiên
🍥 bánh cá có hình xoắn
🍦 kem mềm
🍧 đá bào
🍨 kem
🍩 bánh rán vòng
🍪 bánh quy
🍫 thanh sô cô la
🍬 kẹo
🍭 kẹo mút
🍮 bánh trứng
🍯 hũ mật ong
🍰 bánh ngọt
🍱 hộp cơm bento
🍲 nồi thức ăn
🍴 dĩa và dao
🍵 tách trà không có quai
🍶 rượu sake
🍷 ly rượu vang
🍸 ly cocktail
🍹 đồ uống nhiệt đới
🍺 cốc bia
🍻 chạm cốc bia
🎀 ruy băng
🎁 gói quà
🎂 bánh sinh nhật
🎃 đèn lồng bí ngô
🎄 cây thông noel
🌰 hạt dẻ
🌱 cây non
🌴 cây cọ
🌵 cây xương rồng
🌷 hoa tulip
🌸 hoa anh đào
🌹 hoa hồng
🌺 hoa dâm bụt
🌻 hoa hướng dương
🌼 hoa
🌽 bắp ngô
🌾 bó lúa
🌿 thảo mộc
🍀 cỏ bốn lá
🍁 lá phong
🍂 lá rụng
🍃 lá rung rinh trong gió
`),
  activity: page('Hoạt động', '⚽', `
🏊 người bơi
🏈 bóng bầu dục Mỹ
🏆 cúp
🏄 người lướt sóng
🏃 người chạy
🏂 người trượt ván tuyết
🏁 cờ ô vuông
🏀 bóng rổ
🎠 ngựa đu quay
🎡 vòng đu quay
🎢 tàu lượn siêu tốc
🎣 cần câu cá
🎤 micrô
🎥 máy quay phim
🎦 rạp chiếu phim
🎧 tai nghe
🎨 bảng màu
🎩 mũ chóp cao
🎪 lều rạp xiếc
🎫 vé
🎬 bảng clapper
🎭 nghệ thuật biểu diễn
🎮 trò chơi điện tử
🎯 trúng đích
🎰 máy giật xèng
🎱 bi-a 8 bóng
🎲 trò xúc xắc
🎳 bowling
🎴 quân bài hình hoa
🎵 nốt nhạc
🎶 các nốt nhạc
🎷 kèn saxophone
🎸 đàn ghi-ta
🎹 phím đàn
🎺 kèn trumpet
🎻 đàn violin
🎼 khuông nhạc
🎽 áo chạy bộ
🎾 quần vợt
🎿 ván trượt tuyết
🌋 núi lửa
🌁 có sương
🌂 ô đã đóng
🌃 đêm có sao
🌊 sóng nước
🌄 bình minh trên núi
🌅 bình minh
🌆 khung cảnh thành phố lúc chạng vạng
🌇 hoàng hôn
🌈 cầu vồng
🌉 cây cầu về đêm
🌌 dải ngân hà
`),
  travel: page('Du lịch & Địa điểm', '🚖', `
🚁 máy bay trực thăng
🚂 đầu máy xe lửa
🚆 tàu hỏa
🚈 tàu điện nhẹ
🚊 xe điện
🚍 xe buýt đang tới
🚎 ô tô điện
🚐 xe buýt nhỏ
🚔 xe cảnh sát đang tới
🚖 taxi đang tới
🚘 ô tô đang tới
🚛 đầu kéo rơ-moóc
🚜 máy kéo
🚝 đường một ray
🚞 đường ray leo núi
🚟 đường sắt trên cao
🚠 cáp treo trên núi
🚡 cáp treo
🚢 tàu thủy
🚣 người chèo thuyền
🚦 đèn giao thông dọc
🚴 người đi xe đạp
🚵 người đi xe đạp leo núi
🚀 tên lửa
🚃 toa tàu
🚄 tàu cao tốc
🚅 tàu viên đạn
🚇 tàu điện ngầm
🚉 ga tàu
🚌 xe buýt
🚏 điểm dừng xe buýt
🚑 xe cứu thương
🚒 xe cứu hỏa
🚓 xe cảnh sát
🚕 taxi
🚗 ô tô
🚙 xe thể thao đa dụng
🚚 xe tải giao hàng
🚤 xuồng cao tốc
🚥 đèn giao thông ngang
🚧 công trường
🚨 đèn xe cảnh sát
🚩 cờ tam giác
🚪 cửa
🚫 bị cấm
🚬 thuốc lá
🚭 cấm hút thuốc
🚲 xe đạp
🚶 người đi bộ
🚹 nhà vệ sinh nam
🚺 nhà vệ sinh nữ
🚻 nhà vệ sinh
🚼 biểu tượng trẻ em
🚽 bồn cầu
🚾 WC
🛀 người đang tắm bồn
🏠 ngôi nhà
🏡 nhà có vườn
🏢 tòa nhà văn phòng
🏣 bưu điện Nhật Bản
🏥 bệnh viện
🏦 ngân hàng
🏧 ký hiệu ATM
🏨 khách sạn
🏩 khách sạn tình yêu
🏪 cửa hàng tiện lợi
🏫 trường học
🏬 cửa hàng bách hóa
🏭 nhà máy
`),
  objects: page('Đối tượng', '💡', `
💢 biểu tượng giận dữ
💣 bom
💤 buồn ngủ
🔋 pin
💥 va chạm
💦 giọt mồ hôi
💧 giọt nước
💨 lao đi
💩 đống phân
💪 bắp tay gập lại
💫 choáng váng
💬 bong bóng lời nói
💮 hoa trắng
💯 100 điểm
💰 túi tiền
💱 đổi tiền
💲 ký hiệu đô la đậm
💳 thẻ tín dụng
💴 tiền giấy yên
💵 tiền giấy đô la
💸 tiền có cánh
💹 biểu đồ đồng yên tăng
💺 cái ghế
💻 máy tính xách tay
💼 cặp tài liệu
💽 đĩa máy tính
💾 đĩa mềm
💿 đĩa quang
📀 dvd
📁 thư mục tệp
📃 trang bị quăn
📅 lịch
📇 chỉ mục thẻ
📉 biểu đồ giảm
📊 biểu đồ thanh
📋 bảng ghi nhớ
📌 đinh ghim
📍 đinh ghim hình tròn
📎 kẹp giấy
📏 thước thẳng
📐 thước tam giác
📑 tab dấu trang
📒 sổ cái
📕 sách đóng
📖 sách đang mở
📚 sách
📛 thẻ tên
📝 sổ ghi nhớ
📞 ống nghe điện thoại bàn
📟 máy nhắn tin
📠 máy fax
📡 ăng-ten vệ tinh
📢 loa phát thanh
📣 loa phóng thanh
📤 khay thư đi
📥 khay thư đến
📦 gói
📧 email
📨 phong bì thư đến
📩 phong bì với mũi tên
📼 băng video
📪 hộp thư được đóng với lá cờ nằm ngang
📫 hộp thư được đóng với lá cờ đứng
📮 hòm thư
📰 báo
📱 điện thoại di động
📲 điện thoại di động có mũi tên
📴 tắt điện thoại di động
🔊 âm lượng loa cao
📳 chế độ rung
📶 vạch ăng-ten
📷 máy ảnh
📹 máy quay video
📺 tivi
📻 radio
🔌 phích cắm điện
`),
  symbols: page('Biểu tượng', '❤', `
💓 trái tim đang đập
💔 trái tim tan vỡ
💕 hai trái tim
💗 trái tim lớn dần
💘 trái tim với mũi tên
💙 trái tim màu lam
💚 trái tim màu lục
💛 trái tim màu vàng
💜 trái tim màu tím
💝 trái tim với ruy băng
💞 trái tim xoay vòng
💟 hình trang trí trái tim
🔯 ngôi sao sáu cánh có dấu chấm
🆔 nút ID
🅰 nút A (nhóm máu)
🅱 nút B (nhóm máu)
🅾 nút O (nhóm máu)
🅿 nút P
🆎 nút AB (nhóm máu)
🆑 nút CL
🆒 nút COOL
🆓 nút FREE
🆕 nút NEW
🆖 nút NG
🆗 nút OK
🆘 nút SOS
🆙 nút UP!
🆚 nút VS
🈁 nút Tiếng Nhật “tại đây”
🈂 nút Tiếng Nhật “phí dịch vụ”
🈚 nút Tiếng Nhật “miễn phí”
🈯 nút Tiếng Nhật “đặt trước”
🈲 nút Tiếng Nhật “bị cấm”
🈳 nút Tiếng Nhật “còn trống”
🈴 nút Tiếng Nhật “vượt cấp”
🈵 nút "hết phòng" bằng tiếng Nhật
🈶 nút Tiếng Nhật “không miễn phí”
🈷 nút Tiếng Nhật “số tiền hàng tháng”
🈸 nút Tiếng Nhật “đơn xin”
🈹 nút Tiếng Nhật “giảm giá”
🈺 nút Tiếng Nhật “mở cửa kinh doanh”
🉐 nút Tiếng Nhật “mặc cả”
🉑 nút Tiếng Nhật “có thể chấp nhận”
🔴 hình tròn màu đỏ
🔵 hình tròn màu lam
🔶 hình thoi lớn màu cam
🔷 hình thoi lớn màu lam
🔸 hình thoi nhỏ màu cam
🔹 hình thoi nhỏ màu lam
🕐 một giờ
🕑 hai giờ
🕒 ba giờ
🕓 bốn giờ
🕔 năm giờ
🕕 sáu giờ
🕖 bảy giờ
🕗 tám giờ
🕘 chín giờ
🕙 mười giờ
🕚 mười một giờ
🕛 mười hai giờ
© bản quyền
® đã đăng ký
‼ hai dấu chấm than
⁉ dấu chấm than và dấu chấm hỏi
Ⓜ chữ M trong vòng tròn
↔ mũi tên trái phải
↕ mũi tên lên xuống
↖ mũi tên lên bên trái
↗ mũi tên lên bên phải
↘ mũi tên xuống bên phải
↙ mũi tên xuống bên trái
↩ mũi tên phải cong sang trái
↪ mũi tên trái cong sang phải
⏩ nút tua đi nhanh
⏪ nút tua lại nhanh
⏫ nút lên nhanh
⏬ nút xuống nhanh
♈ cung Bạch Dương
♉ cung Kim Ngưu
♊ cung Song Tử
♋ cung Cự Giải
♌ cung Sư Tử
♍ cung Xử Nữ
♎ cung Thiên Bình
♏ cung Bọ Cạp
♐ cung Nhân Mã
♑ cung Ma Kết
♒ cung Bảo Bình
♓ cung Song Ngư
♠ bộ bích
♣ bộ nhép
♥ bộ cơ
♦ bộ rô
♨ suối nước nóng
⛎ cung Xà Phu
# dấu thăng
8
9
7
0
6
5
4
3
2
1
`),
};
