/** What the town's doctors tell about the epidemic. The first topic whose words are asked for answers. */
export const epidemicTopics = [
  {
    words: ['trieu chung khi nhiem'],
    question: 'Người nhiễm bệnh có triệu chứng gì?',
    answer: 'Thường là sốt, ho, mệt mỏi, đau họng, mất vị giác hoặc khứu giác. Nếu khó thở, hãy gọi 115 ngay.',
  },
  {
    words: ['virus corona chung moi la gi'],
    question: 'Virus corona chủng mới là gì?',
    answer: 'Là loại virus gây bệnh COVID-19, chủ yếu ở đường hô hấp. Phần lớn người mắc bệnh nhẹ, người già và người có bệnh nền dễ bị nặng.',
  },
  {
    words: ['u benh'],
    question: 'Thời gian ủ bệnh là bao lâu?',
    answer: 'Từ 2 đến 14 ngày, phần lớn khoảng 5 ngày.',
  },
  {
    words: ['ngan dich'],
    question: 'Các bệnh viện làm gì để ngăn dịch?',
    answer: 'Bệnh viện đón người có triệu chứng ở lối riêng, khử khuẩn thường xuyên và hạn chế người thăm nuôi.',
  },
  {
    words: ['lay lan', 'lay qua'],
    question: 'Virus lây lan thế nào?',
    answer: 'Chủ yếu qua giọt bắn khi người bệnh ho, hắt hơi hoặc nói chuyện. Trong phòng kín, ít thoáng khí, virus còn có thể lây qua không khí.',
  },
  {
    words: ['xet nghiem'],
    question: 'Khi nào cần xét nghiệm?',
    answer: 'Khi bạn sốt, ho, khó thở hoặc vừa tiếp xúc với người bệnh. Hãy gọi trạm y tế phường trước khi đến.',
  },
  {
    words: ['tiep xuc'],
    question: 'Tiếp xúc với người nhiễm bệnh thì làm gì?',
    answer: 'Bạn ở nhà, đeo khẩu trang, báo cho trạm y tế phường và theo dõi sức khỏe trong 14 ngày.',
  },
  {
    words: ['den benh vien'],
    question: 'Có nên đến bệnh viện lúc này không?',
    answer: 'Cấp cứu thì bạn đến ngay. Bệnh nhẹ thì nên gọi trạm y tế phường để được tư vấn trước.',
  },
  {
    words: ['sars', 'mers'],
    question: 'Virus này có giống SARS hay MERS không?',
    answer: 'Cùng họ virus corona với SARS và MERS, nhưng là một loại khác.',
  },
  {
    words: ['mien dich'],
    question: 'Tăng cường miễn dịch thế nào?',
    answer: 'Ngủ đủ giấc, ăn nhiều rau quả, vận động mỗi ngày và tiêm chủng đầy đủ.',
  },
];
