/** What people in town report, with the field it belongs to and, where it was handled, the outcome. */
export const reports: [text: string, place: string, field: number, outcome: string][] = [
  [
    'Ổ gà lớn giữa đường, hôm qua có hai xe máy ngã.',
    'Đường Hòa Bình, phường Hòa Phú',
    0,
    'Đã vá mặt đường trong ngày và kiểm tra lại cả tuyến.',
  ],
  [
    'Ba bóng đèn đường liên tiếp không sáng, buổi tối rất khó đi.',
    'Hẻm 12 Bờ Kè, phường Hòa Phú',
    2,
    'Đã thay ba bóng đèn và bộ hẹn giờ.',
  ],
  [
    'Rác tràn ra khỏi thùng từ hai ngày nay, mùi rất nặng.',
    'Sau chợ Phú Lộc',
    1,
    'Đã thu gom và đặt thêm hai thùng rác.',
  ],
  [
    'Xe tải đậu kín lề đường, học sinh phải đi xuống lòng đường.',
    'Đường Trường Học, phường Phú Lộc',
    3,
    'Đã nhắc nhở, lập biên bản hai xe và đặt biển cấm đậu.',
  ],
  ['Nắp cống bị vỡ, rất nguy hiểm khi trời mưa.', 'Ngã tư Cây Điệp', 0, 'Đã thay nắp cống mới.'],
  [
    'Quán ăn để loa lớn sau 22 giờ, nhà có em bé không ngủ được.',
    'Khu phố 3, phường Hòa Phú',
    3,
    'Đã làm việc với chủ quán, quán cam kết tắt loa lúc 21 giờ 30.',
  ],
  [
    'Cây me trước trường bị mục gốc, có thể ngã bất cứ lúc nào.',
    'Trường Tiểu học Hồ Sen',
    1,
    'Đã cắt tỉa và chống đỡ, sẽ trồng thay trong tháng tới.',
  ],
  [
    'Nước đọng lâu ngày sinh nhiều muỗi, mong được phun thuốc.',
    'Kênh Rạch Sen, khu phố 5',
    4,
    'Đã khơi thông nước và phun thuốc cả khu phố.',
  ],
  ['Vạch sang đường trước bệnh viện đã mờ hẳn.', 'Cổng Bệnh viện thị xã', 0, 'Đã sơn lại vạch và thêm biển báo.'],
  ['Dây điện thoại võng thấp ngang tầm đầu người.', 'Đường Bờ Sông', 3, 'Đơn vị viễn thông đã bó gọn và nâng dây.'],
  [
    'Công viên thiếu ghế ngồi cho người lớn tuổi, mong thị xã xem xét.',
    'Công viên Hồ Sen',
    1,
    'Chưa có kinh phí trong năm nay, xin ghi nhận cho kế hoạch năm sau.',
  ],
  ['Nước máy chảy rất yếu vào giờ cao điểm buổi sáng.', 'Khu phố 7, phường Phú Lộc', 5, 'Đã thay đoạn ống bị nghẹt.'],
  ['Đèn tín hiệu chỉ nhấp nháy vàng từ sáng tới giờ.', 'Ngã tư Hòa Bình – Bờ Sông', 0, 'Đã thay bộ điều khiển đèn.'],
  ['Biển tên đường bị cây che, xe giao hàng cứ đi lạc.', 'Đường Trường Học', 0, 'Đã tỉa cành, biển nhìn rõ lại rồi.'],
  ['Gờ giảm tốc bong ra, đinh ốc chĩa lên mặt đường.', 'Trước trường Hồ Sen', 0, 'Đã tháo gờ cũ và lắp gờ cao su mới.'],
  [
    'Vỉa hè lát xong còn để lại đống cát, mưa trôi xuống cống.',
    'Đường Hòa Bình',
    0,
    'Nhà thầu đã dọn sạch trong buổi chiều.',
  ],
  [
    'Xe buýt số 3 bỏ trạm chợ hai lần trong tuần này.',
    'Trạm chợ Phú Lộc',
    0,
    'Đã nhắc đơn vị vận tải, có giám sát tại trạm.',
  ],
  [
    'Cầu gỗ sau khu phố 5 lung lay, trẻ con hay chạy qua.',
    'Rạch Sen, khu phố 5',
    0,
    'Đã gia cố tạm, tháng sau xây cầu bê tông.',
  ],
  ['Cống tràn ngược vào nhà mỗi khi triều lên.', 'Hẻm 12 Bờ Kè', 5, 'Đã lắp van một chiều cho cả hẻm.'],
  [
    'Có người đốt rác nhựa mỗi tối, khói bay khắp xóm.',
    'Bãi đất trống khu phố 3',
    1,
    'Đã lập biên bản và rào bãi đất.',
  ],
  ['Trạm y tế hết thuốc huyết áp, cô chú phải đi xa mua.', 'Trạm Y tế Hòa Phú', 4, 'Đã bổ sung thuốc từ kho thị xã.'],
  ['Đèn công viên tắt lúc 20 giờ, người đi bộ còn đông.', 'Công viên Hồ Sen', 2, 'Đã chỉnh giờ tắt đèn sang 22 giờ.'],
  [
    'Karaoke loa kéo trên vỉa hè suốt chiều chủ nhật.',
    'Đường Bờ Sông',
    3,
    'Đã nhắc nhở, chủ loa cam kết không tái phạm.',
  ],
  [
    'Ống nước vỡ phun lên mặt đường từ 5 giờ sáng.',
    'Trước số 48 Hòa Bình',
    5,
    'Đã khóa van và thay ống trong buổi sáng.',
  ],
];

export const notices: [title: string, text: string][] = [
  [
    'Lịch tiếp công dân tháng này',
    'Lãnh đạo thị xã tiếp công dân vào sáng thứ tư hằng tuần, từ 7 giờ 30 đến 11 giờ, tại Trung tâm Hành chính công. Người dân có thể đặt lịch trên ứng dụng để không phải chờ.',
  ],
  [
    'Sửa chữa cầu Rạch Sen',
    'Cầu Rạch Sen đóng một làn từ thứ hai đến hết thứ sáu. Xe tải đi theo đường Bờ Sông. Mong bà con thông cảm và đi chậm qua khu vực thi công.',
  ],
  [
    'Tiêm chủng mở rộng cho trẻ em',
    'Các trạm y tế tiêm chủng miễn phí vào sáng thứ bảy. Phụ huynh nhớ mang theo sổ tiêm của bé.',
  ],
  [
    'Ngày hội đọc sách ở công viên Hồ Sen',
    'Hơn 2.000 đầu sách thiếu nhi, khu trao đổi sách cũ và buổi kể chuyện lúc 16 giờ. Vào cửa tự do.',
  ],
  [
    'Thu gom rác cồng kềnh',
    'Bàn ghế, nệm cũ, đồ điện hỏng được thu gom miễn phí vào chủ nhật. Vui lòng để trước nhà trước 8 giờ.',
  ],
  [
    'Mở đăng ký lớp bơi thiếu nhi',
    'Lớp bơi miễn phí dành cho trẻ từ 6 đến 15 tuổi. Đăng ký tại nhà văn hóa khu phố hoặc trên ứng dụng.',
  ],
  [
    'Trả kết quả hồ sơ tại nhà',
    'Từ tháng này, người cao tuổi và người khuyết tật được trả kết quả hồ sơ tận nhà, không tốn phí.',
  ],
  [
    'Cắt tỉa cây trước mùa mưa',
    'Đội cây xanh làm việc trên các tuyến đường chính từ 8 giờ. Xin không đậu xe dưới tán cây.',
  ],
];

export const alerts: [title: string, text: string][] = [
  [
    'Mưa lớn và ngập cục bộ chiều nay',
    'Dự báo mưa từ 50 đến 80 mm, có nơi ngập 20 cm. Hạn chế đi qua chợ Phú Lộc và cầu Rạch Sen từ 16 giờ đến 19 giờ.',
  ],
  [
    'Cảnh báo giả danh công an qua điện thoại',
    'Công an thị xã không yêu cầu chuyển tiền hay cài ứng dụng qua điện thoại. Nếu nhận cuộc gọi như vậy, hãy tắt máy và gọi 113.',
  ],
  [
    'Tạm ngừng cấp nước khu phố 3 và 5',
    'Ống nước chính bị vỡ. Dự kiến có nước lại trước 20 giờ. Xe bồn cấp nước đứng tại nhà văn hóa khu phố 5.',
  ],
  [
    'Nắng nóng trên 37 độ',
    'Người già và trẻ nhỏ nên ở trong nhà từ 11 giờ đến 15 giờ, uống đủ nước. Trạm y tế trực cả buổi trưa.',
  ],
];

/** By kind: questions, things to share, things to give away. */
export const forum: [title: string, text: string, kind: number][] = [
  [
    'Quán hủ tiếu nào ngon ở chợ Phú Lộc?',
    'Em mới chuyển về thị xã, mong bà con chỉ giúp quán ăn sáng quen thuộc của mình.',
    0,
  ],
  ['Tặng lại sách giáo khoa lớp 5', 'Nhà mình còn đủ bộ sách lớp 5, bạn nào cần thì nhắn mình nhé.', 2],
  ['Hoàng hôn trên sông chiều qua', 'Chụp lúc đi tập thể dục về, đẹp quá nên chia sẻ với mọi người.', 1],
  ['Tìm đội đá bóng cuối tuần', 'Tụi mình thiếu hai người, đá sân cạnh trường Hồ Sen lúc 17 giờ chủ nhật.', 0],
  ['Đường hoa Hồ Sen sáng nay', 'Tám tấm chụp từ cổng chính vòng về cầu gỗ, mời bà con xem.', 1],
  [
    'Mẫu đơn xin giấy phép sửa nhà',
    'Mình vừa làm xong, gửi lại mẫu đã điền thử và danh sách giấy tờ để bà con đỡ mất công.',
    1,
  ],
  ['Ai biết chỗ sửa máy may không?', 'Máy của má mình kêu to quá, thợ cũ đã nghỉ.', 0],
  ['Tặng năm chậu sả và rau thơm', 'Nhà trồng dư, ai ở gần khu phố 3 ghé lấy giúp.', 2],
  ['Bé nhà em học bơi ở đâu tốt?', 'Bé 7 tuổi, hơi nhát nước, em muốn tìm lớp ít bạn.', 0],
  ['Chợ nổi nhỏ dưới cầu Rạch Sen', 'Chỉ họp từ 5 giờ đến 7 giờ thôi, rau củ rẻ mà tươi lắm.', 1],
  ['Cho lại nôi em bé', 'Còn chắc chắn, chỉ trầy sơn một góc. Nhà ở hẻm 12 Bờ Kè.', 2],
];

/** Small groups: what was posted there, and under which of their tags. */
export const gatherings: Record<'market' | 'staffRoom' | 'papers' | 'handbook' | 'neighbours', typeof forum> = {
  market: [
    ['Bánh tét lá cẩm, giao sáng thứ bảy', 'Nhân đậu xanh thịt, 60 ngàn một đòn. Đặt trước thứ sáu giúp em.', 0],
    ['Bán xe đạp mini còn tốt', 'Đã thay xích và ruột xe, giá 700 ngàn, xem xe ở bến xe.', 1],
    ['Cá lóc đồng mới tát đìa', 'Còn khoảng 10 ký, làm sẵn theo yêu cầu.', 0],
    ['Thanh lý bàn ghế quán cà phê', 'Sáu bàn, hai mươi ghế, lấy cả bộ em bớt thêm.', 1],
  ],
  staffRoom: [
    ['Lịch trực cuối tuần', 'Các phòng xem bảng kèm theo, ai cần đổi ca báo trước 16 giờ thứ năm.', 0],
    ['Chuyến về nguồn tháng này', 'Công đoàn đặt hai xe, khởi hành 6 giờ chủ nhật từ sân UBND.', 1],
    ['Nhắc chấm dứt hồ sơ trễ hạn', 'Còn 14 hồ sơ quá hạn, mong các phòng xử lý xong trong tuần.', 0],
  ],
  papers: [
    ['Kế hoạch chống ngập mùa mưa', 'Phân công từng phòng và số điện thoại trực.', 0],
    ['Hướng dẫn tiếp công dân trực tuyến', 'Áp dụng từ đầu tháng, có ví dụ cho từng bước.', 0],
    ['Tổng kết cải cách hành chính', 'Kết quả cả năm và ba việc cần làm tiếp.', 1],
    ['Mẫu biên bản làm việc', 'Dùng chung cho mọi phòng, chỉ điền phần tô vàng.', 2],
  ],
  handbook: [
    [
      'Gọi số nào khi khẩn cấp?',
      'Công an 113, cứu hỏa 114, cấp cứu 115. Nói rõ địa chỉ trước, sau đó mới kể chuyện.',
      0,
    ],
    ['Đuối nước: mười phút đầu tiên', 'Gọi người giúp, ném vật nổi, gọi 115 và ép tim ngay khi nạn nhân không thở.', 0],
    ['Giấy tờ cho trẻ mới sinh', 'Giấy chứng sinh, khai sinh, thẻ bảo hiểm: làm chung một lần tại UBND phường.', 1],
  ],
  neighbours: [['Họp tổ tối thứ sáu', 'Bàn việc lắp camera đầu hẻm, mỗi hộ một người dự.', 0]],
};

/** What people write on their own pages. */
export const pagePosts = [
  'Sáng nay đi bộ quanh Hồ Sen, gặp lại thầy dạy toán năm lớp 9. Thầy vẫn nhớ tên mình.',
  'Cuối cùng cây khế trước nhà cũng ra trái.',
  'Cảm ơn mọi người đã hỏi thăm, má mình khỏe lại rồi.',
  'Một buổi chiều yên bình trên cầu Rạch Sen.',
  'Tuần này nhà mình thử không dùng túi ni lông. Khó hơn mình tưởng, nhưng làm được!',
];

const styled =
  'Ngày hội sức khỏe\nKhám miễn phí cho người trên 60 tuổi, sáng chủ nhật tại công viên Hồ Sen.\nĐo huyết áp\nTư vấn dinh dưỡng';
const guide = [
  'Chuẩn bị cho mùa mưa',
  'Kiểm tra mái nhà, máng xối và cắt tỉa cành cây sát nhà.',
  'Kê cao đồ điện và giấy tờ quan trọng.',
  'Trữ nước sạch, đèn pin, pin dự phòng và thuốc cho ba ngày.',
  'Lưu số 114 và số của tổ trưởng khu phố.',
  'Khi nước lên, ngắt cầu dao trước khi dọn đồ.',
  'Không đi qua chỗ nước chảy xiết, dù chỉ ngập tới đầu gối.',
].join('\n');
const oldDocument = {
  entityMap: {},
  blocks: [
    {
      key: 'a',
      text: 'Bài đăng từ nhiều năm trước vẫn đọc được.',
      type: 'unstyled',
      depth: 0,
      inlineStyleRanges: [],
      entityRanges: [],
      data: {},
    },
  ],
};

/** Texts with styles, and in the forms in which older clients wrote them. */
export const richTexts: Record<string, unknown>[] = [
  {
    content: styled,
    contentMd: JSON.stringify({
      blocks: [
        { key: 0, type: 'header-one' },
        { key: 2, type: 'unordered-list-item' },
        { key: 3, type: 'unordered-list-item' },
      ],
      inlineStyles: [{ length: 'Khám miễn phí'.length, offset: styled.indexOf('Khám'), style: 'BOLD' }],
    }),
  },
  {
    content: guide.split('\n').slice(0, 3).join('\n'),
    hasDetail: true,
    detail: guide,
    detailMd: JSON.stringify({ blocks: [{ key: 0, type: 'header-two' }] }),
  },
  { content: '## Đổi giờ xe buýt\n\nTuyến **số 3** chạy sớm hơn 15 phút từ thứ hai.', contentMd: '', fVersion: '' },
  { content: encodeURIComponent(JSON.stringify(oldDocument)), contentMd: '', fVersion: '' },
];

/** The other forms of older clients, whose detail only goes on where the beginning ends. */
export const oldTexts: Record<string, unknown>[] = [
  { content: JSON.stringify(oldDocument), contentMd: '', fVersion: '' },
  { content: 'Chữ hơi nhỏ, tăng 20% được không ạ?\nCảm ơn nhiều.', contentMd: '', fVersion: '' },
  {
    content: 'Nhờ [Trần Quốc Bảo](@102) xem giúp: **thông báo** tới trễ',
    hasDetail: true,
    detail: ' cả tiếng.\n\n- Điện thoại đã bật thông báo\n- Mạng vẫn tốt',
    contentMd: '',
    fVersion: '',
  },
];

export const replies = [
  'Cảm ơn anh chị đã phản ánh, chúng tôi đã chuyển cho đơn vị phụ trách.',
  'Chỗ nhà tôi cũng bị y như vậy.',
  'Mong được xử lý sớm ạ.',
  'Hôm nay tôi đi ngang thấy đã có người tới làm rồi.',
  'Hoan nghênh tinh thần của bà con!',
  'Cho tôi hỏi khi nào thì xong vậy?',
  'Dự kiến hoàn thành trong tuần này ạ.',
  'Cảm ơn thị xã, làm rất nhanh 👍',
  'Thông tin rất hữu ích, cảm ơn ạ.',
  'Tôi sẽ báo lại cho bà con trong tổ.',
];

export const articles: [title: string, summary: string, body: string][] = [
  [
    'Bình An có thêm 12 km đường sạch, có vỉa hè',
    'Bảy tuyến đường nội thị được nâng cấp trong chín tháng.',
    'Bảy tuyến đường được trải nhựa mới, lắp đèn tiết kiệm điện và lát vỉa hè cho người đi bộ. Người dân dọc tuyến đã hiến hơn 900 mét vuông đất để mở rộng đường.',
  ],
  [
    'Chợ Phú Lộc bỏ túi ni lông vào mỗi sáng thứ bảy',
    'Tiểu thương và người mua cùng dùng giỏ, lá chuối và túi vải.',
    'Sau hai tháng, lượng túi ni lông ở chợ giảm một nửa. Ban quản lý chợ cho mượn giỏ miễn phí ngay cổng vào.',
  ],
  [
    'Bác sĩ trẻ về trạm y tế phường',
    'Bốn trạm y tế có bác sĩ trực cả cuối tuần.',
    'Người dân khám bệnh thông thường ngay tại phường, không phải lên bệnh viện thị xã. Trạm y tế Hòa Phú đón trung bình 60 lượt mỗi ngày.',
  ],
  [
    'Học sinh trường Hồ Sen làm trạm đo mưa',
    'Số liệu của các em giúp thị xã cảnh báo ngập sớm hơn 30 phút.',
    'Trạm đo làm từ chai nhựa và bảng mạch cũ, gửi số liệu mười phút một lần. Đội phản ứng nhanh của thị xã đã dùng số liệu này trong ba trận mưa vừa qua.',
  ],
  [
    'Làm căn cước chỉ còn một buổi sáng',
    'Đặt lịch trên ứng dụng, tới nơi không phải xếp hàng.',
    'Trung tâm Hành chính công mở thêm hai quầy và làm việc cả sáng thứ bảy. Chín trên mười hồ sơ được nhận ngay lần đầu.',
  ],
  [
    'Cầu Rạch Sen sắp có đèn nghệ thuật',
    'Người dân đã chọn mẫu đèn hoa sen qua bình chọn.',
    'Gần 4.000 người tham gia bình chọn. Hệ thống đèn dùng điện mặt trời và tự giảm sáng sau 23 giờ.',
  ],
  [
    'Vườn rau trên sân thượng của khu phố 5',
    'Hai mươi hộ cùng trồng, cùng ăn, cùng chia.',
    'Từ một mái nhà bỏ trống, bà con đã có hơn mười loại rau. Phần dư được tặng bếp ăn của bệnh viện.',
  ],
  [
    'Đội bóng nữ Bình An vào chung kết tỉnh',
    'Trận cuối diễn ra lúc 17 giờ chủ nhật.',
    'Các cầu thủ phần lớn là công nhân và giáo viên, tập sau giờ làm. Thị xã mở màn hình lớn ở công viên Hồ Sen cho người hâm mộ.',
  ],
];
