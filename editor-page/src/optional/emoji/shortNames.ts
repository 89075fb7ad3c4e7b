// Written by scripts/emoji.mjs, which draws the pictures.
/** What people type for emoji, by category, as emojibase lists it. Those with a "*" come in five tones of skin, too. */
export const shortNames = {
  people: `
grinning=😀 smiley=😃 smile=😄 grin=😁 laughing=😆 sweat_smile=😅 rofl=🤣 joy=😂 slight_smile=🙂 upside_down=🙃 wink=😉 blush=😊 innocent=😇
heart_eyes=😍 kissing_heart=😘 kissing=😗 relaxed=☺️ kissing_closed_eyes=😚 kissing_smiling_eyes=😙 yum=😋 stuck_out_tongue=😛
stuck_out_tongue_winking_eye=😜 stuck_out_tongue_closed_eyes=😝 money_mouth=🤑 hugging=🤗 thinking=🤔 zipper_mouth=🤐 neutral_face=😐
expressionless=😑 no_mouth=😶 smirk=😏 unamused=😒 rolling_eyes=🙄 grimacing=😬 lying_face=🤥 relieved=😌 pensive=😔 sleepy=😪
drooling_face=🤤 sleeping=😴 mask=😷 thermometer_face=🤒 head_bandage=🤕 nauseated_face=🤢 sneezing_face=🤧 dizzy_face=😵 cowboy=🤠
sunglasses=😎 nerd=🤓 confused=😕 worried=😟 slight_frown=🙁 frowning2=☹️ open_mouth=😮 hushed=😯 astonished=😲 flushed=😳 frowning=😦
anguished=😧 fearful=😨 cold_sweat=😰 disappointed_relieved=😥 cry=😢 sob=😭 scream=😱 confounded=😖 persevere=😣 disappointed=😞 sweat=😓
weary=😩 tired_face=😫 triumph=😤 rage=😡 angry=😠 smiling_imp=😈 imp=👿 skull=💀 skull_crossbones=☠️ poop=💩 clown=🤡 japanese_ogre=👹
japanese_goblin=👺 ghost=👻 alien=👽 space_invader=👾 robot=🤖 smiley_cat=😺 smile_cat=😸 joy_cat=😹 heart_eyes_cat=😻 smirk_cat=😼
kissing_cat=😽 scream_cat=🙀 crying_cat_face=😿 pouting_cat=😾 see_no_evil=🙈 hear_no_evil=🙉 speak_no_evil=🙊 love_letter=💌 cupid=💘
gift_heart=💝 sparkling_heart=💖 heartpulse=💗 heartbeat=💓 revolving_hearts=💞 two_hearts=💕 heart_decoration=💟 heart_exclamation=❣️
broken_heart=💔 heart=❤️ yellow_heart=💛 green_heart=💚 blue_heart=💙 purple_heart=💜 black_heart=🖤 kiss=💋 100=💯 anger=💢 boom=💥 dizzy=💫
sweat_drops=💦 dash=💨 hole=🕳️ speech_balloon=💬 eye_in_speech_bubble=👁️‍🗨️ speech_left=🗨️ anger_right=🗯️ thought_balloon=💭 zzz=💤
wave=👋* raised_back_of_hand=🤚* hand_splayed=🖐️* raised_hand=✋* vulcan=🖖* ok_hand=👌* v=✌️* fingers_crossed=🤞* metal=🤘* call_me=🤙*
point_left=👈* point_right=👉* point_up_2=👆* middle_finger=🖕* point_down=👇* point_up=☝️* thumbsup=👍* thumbsdown=👎* fist=✊* punch=👊*
left_facing_fist=🤛* right_facing_fist=🤜* clap=👏* raised_hands=🙌* open_hands=👐* handshake=🤝 pray=🙏* writing_hand=✍️* nail_care=💅*
selfie=🤳* muscle=💪* ear=👂* nose=👃* eyes=👀 eye=👁️ tongue=👅 lips=👄 baby=👶* boy=👦* girl=👧* blond_haired_person=👱* man=👨* woman=👩*
older_man=👴* older_woman=👵* person_frowning=🙍* person_pouting=🙎* person_gesturing_no=🙅* person_gesturing_ok=🙆*
person_tipping_hand=💁* person_raising_hand=🙋* person_bowing=🙇* person_facepalming=🤦* person_shrugging=🤷* police_officer=👮*
detective=🕵️* guard=💂* construction_worker=👷* prince=🤴* princess=👸* person_wearing_turban=👳* man_with_chinese_cap=👲*
person_in_tuxedo=🤵* person_with_veil=👰* pregnant_woman=🤰* angel=👼* santa=🎅* mrs_claus=🤶* person_getting_massage=💆*
person_getting_haircut=💇* person_walking=🚶* person_running=🏃* dancer=💃* man_dancing=🕺* levitate=🕴️*
people_with_bunny_ears_partying=👯 person_fencing=🤺 horse_racing=🏇* skier=⛷️ snowboarder=🏂* person_golfing=🏌️* person_surfing=🏄*
person_rowing_boat=🚣* person_swimming=🏊* person_bouncing_ball=⛹️* person_lifting_weights=🏋️* person_biking=🚴*
person_mountain_biking=🚵* person_doing_cartwheel=🤸* people_wrestling=🤼 person_playing_water_polo=🤽* person_playing_handball=🤾*
person_juggling=🤹* bath=🛀* sleeping_accommodation=🛌* two_women_holding_hands=👭 couple=👫 two_men_holding_hands=👬 couplekiss=💏
kiss_mm=👨‍❤️‍💋‍👨 kiss_ww=👩‍❤️‍💋‍👩 couple_with_heart=💑 couple_mm=👨‍❤️‍👨 couple_ww=👩‍❤️‍👩 family_mwg=👨‍👩‍👧 family_mwgb=👨‍👩‍👧‍👦
family_mwbb=👨‍👩‍👦‍👦 family_mwgg=👨‍👩‍👧‍👧 family_mmb=👨‍👨‍👦 family_mmg=👨‍👨‍👧 family_mmgb=👨‍👨‍👧‍👦 family_mmbb=👨‍👨‍👦‍👦
family_mmgg=👨‍👨‍👧‍👧 family_wwb=👩‍👩‍👦 family_wwg=👩‍👩‍👧 family_wwgb=👩‍👩‍👧‍👦 family_wwbb=👩‍👩‍👦‍👦 family_wwgg=👩‍👩‍👧‍👧 speaking_head=🗣️
bust_in_silhouette=👤 busts_in_silhouette=👥 family=👪 footprints=👣
`,
  nature: `
monkey_face=🐵 monkey=🐒 gorilla=🦍 dog=🐶 dog2=🐕 poodle=🐩 wolf=🐺 fox=🦊 cat=🐱 cat2=🐈 lion_face=🦁 tiger=🐯 tiger2=🐅 leopard=🐆 horse=🐴
racehorse=🐎 unicorn=🦄 deer=🦌 cow=🐮 ox=🐂 water_buffalo=🐃 cow2=🐄 pig=🐷 pig2=🐖 boar=🐗 pig_nose=🐽 ram=🐏 sheep=🐑 goat=🐐
dromedary_camel=🐪 camel=🐫 elephant=🐘 rhino=🦏 mouse=🐭 mouse2=🐁 rat=🐀 hamster=🐹 rabbit=🐰 rabbit2=🐇 chipmunk=🐿️ bat=🦇 bear=🐻 koala=🐨
panda_face=🐼 feet=🐾 turkey=🦃 chicken=🐔 rooster=🐓 hatching_chick=🐣 baby_chick=🐤 hatched_chick=🐥 bird=🐦 penguin=🐧 dove=🕊️ eagle=🦅
duck=🦆 owl=🦉 frog=🐸 crocodile=🐊 turtle=🐢 lizard=🦎 snake=🐍 dragon_face=🐲 dragon=🐉 whale=🐳 whale2=🐋 dolphin=🐬 fish=🐟 tropical_fish=🐠
blowfish=🐡 shark=🦈 octopus=🐙 shell=🐚 crab=🦀 shrimp=🦐 squid=🦑 snail=🐌 butterfly=🦋 bug=🐛 ant=🐜 bee=🐝 lady_beetle=🐞 spider=🕷️
spider_web=🕸️ scorpion=🦂 bouquet=💐 cherry_blossom=🌸 white_flower=💮 rosette=🏵️ rose=🌹 wilted_rose=🥀 hibiscus=🌺 sunflower=🌻
blossom=🌼 tulip=🌷 seedling=🌱 evergreen_tree=🌲 deciduous_tree=🌳 palm_tree=🌴 cactus=🌵 ear_of_rice=🌾 herb=🌿 shamrock=☘️
four_leaf_clover=🍀 maple_leaf=🍁 fallen_leaf=🍂 leaves=🍃 mushroom=🍄
`,
  food: `
grapes=🍇 melon=🍈 watermelon=🍉 tangerine=🍊 lemon=🍋 banana=🍌 pineapple=🍍 apple=🍎 green_apple=🍏 pear=🍐 peach=🍑 cherries=🍒
strawberry=🍓 kiwi=🥝 tomato=🍅 avocado=🥑 eggplant=🍆 potato=🥔 carrot=🥕 corn=🌽 hot_pepper=🌶️ cucumber=🥒 peanuts=🥜 chestnut=🌰 bread=🍞
croissant=🥐 french_bread=🥖 pancakes=🥞 cheese=🧀 meat_on_bone=🍖 poultry_leg=🍗 bacon=🥓 hamburger=🍔 fries=🍟 pizza=🍕 hotdog=🌭 taco=🌮
burrito=🌯 stuffed_flatbread=🥙 egg=🥚 cooking=🍳 shallow_pan_of_food=🥘 stew=🍲 salad=🥗 popcorn=🍿 bento=🍱 rice_cracker=🍘 rice_ball=🍙
rice=🍚 curry=🍛 ramen=🍜 spaghetti=🍝 sweet_potato=🍠 oden=🍢 sushi=🍣 fried_shrimp=🍤 fish_cake=🍥 dango=🍡 icecream=🍦 shaved_ice=🍧
ice_cream=🍨 doughnut=🍩 cookie=🍪 birthday=🎂 cake=🍰 chocolate_bar=🍫 candy=🍬 lollipop=🍭 custard=🍮 honey_pot=🍯 baby_bottle=🍼 milk=🥛
coffee=☕ tea=🍵 sake=🍶 champagne=🍾 wine_glass=🍷 cocktail=🍸 tropical_drink=🍹 beer=🍺 beers=🍻 champagne_glass=🥂 tumbler_glass=🥃
fork_knife_plate=🍽️ fork_and_knife=🍴 spoon=🥄 knife=🔪 amphora=🏺
`,
  activity: `
jack_o_lantern=🎃 christmas_tree=🎄 fireworks=🎆 sparkler=🎇 sparkles=✨ balloon=🎈 tada=🎉 confetti_ball=🎊 tanabata_tree=🎋 bamboo=🎍
dolls=🎎 flags=🎏 wind_chime=🎐 rice_scene=🎑 ribbon=🎀 gift=🎁 reminder_ribbon=🎗️ tickets=🎟️ ticket=🎫 military_medal=🎖️ trophy=🏆
medal=🏅 first_place=🥇 second_place=🥈 third_place=🥉 soccer=⚽ baseball=⚾ basketball=🏀 volleyball=🏐 football=🏈 rugby_football=🏉
tennis=🎾 bowling=🎳 cricket_game=🏏 field_hockey=🏑 hockey=🏒 ping_pong=🏓 badminton=🏸 boxing_glove=🥊 martial_arts_uniform=🥋 goal=🥅
golf=⛳ ice_skate=⛸️ fishing_pole_and_fish=🎣 running_shirt_with_sash=🎽 ski=🎿 dart=🎯 gun=🔫 8ball=🎱 crystal_ball=🔮 video_game=🎮
joystick=🕹️ slot_machine=🎰 game_die=🎲 spades=♠️ hearts=♥️ diamonds=♦️ clubs=♣️ black_joker=🃏 mahjong=🀄 flower_playing_cards=🎴
performing_arts=🎭 frame_photo=🖼️ art=🎨
`,
  travel: `
earth_africa=🌍 earth_americas=🌎 earth_asia=🌏 globe_with_meridians=🌐 map=🗺️ japan=🗾 mountain_snow=🏔️ mountain=⛰️ volcano=🌋
mount_fuji=🗻 camping=🏕️ beach=🏖️ desert=🏜️ island=🏝️ park=🏞️ stadium=🏟️ classical_building=🏛️ construction_site=🏗️ homes=🏘️
house_abandoned=🏚️ house=🏠 house_with_garden=🏡 office=🏢 post_office=🏣 european_post_office=🏤 hospital=🏥 bank=🏦 hotel=🏨
love_hotel=🏩 convenience_store=🏪 school=🏫 department_store=🏬 factory=🏭 japanese_castle=🏯 european_castle=🏰 wedding=💒 tokyo_tower=🗼
statue_of_liberty=🗽 church=⛪ mosque=🕌 synagogue=🕍 shinto_shrine=⛩️ kaaba=🕋 fountain=⛲ tent=⛺ foggy=🌁 night_with_stars=🌃
cityscape=🏙️ sunrise_over_mountains=🌄 sunrise=🌅 city_dusk=🌆 city_sunset=🌇 bridge_at_night=🌉 hotsprings=♨️ carousel_horse=🎠
ferris_wheel=🎡 roller_coaster=🎢 barber=💈 circus_tent=🎪 steam_locomotive=🚂 railway_car=🚃 bullettrain_side=🚄 bullettrain_front=🚅
train2=🚆 metro=🚇 light_rail=🚈 station=🚉 tram=🚊 monorail=🚝 mountain_railway=🚞 train=🚋 bus=🚌 oncoming_bus=🚍 trolleybus=🚎 minibus=🚐
ambulance=🚑 fire_engine=🚒 police_car=🚓 oncoming_police_car=🚔 taxi=🚕 oncoming_taxi=🚖 red_car=🚗 oncoming_automobile=🚘 blue_car=🚙
truck=🚚 articulated_lorry=🚛 tractor=🚜 race_car=🏎️ motorcycle=🏍️ motor_scooter=🛵 bike=🚲 scooter=🛴 busstop=🚏 motorway=🛣️
railway_track=🛤️ oil=🛢️ fuelpump=⛽ rotating_light=🚨 traffic_light=🚥 vertical_traffic_light=🚦 octagonal_sign=🛑 construction=🚧
anchor=⚓ sailboat=⛵ canoe=🛶 speedboat=🚤 cruise_ship=🛳️ ferry=⛴️ motorboat=🛥️ ship=🚢 airplane=✈️ airplane_small=🛩️
airplane_departure=🛫 airplane_arriving=🛬 seat=💺 helicopter=🚁 suspension_railway=🚟 mountain_cableway=🚠 aerial_tramway=🚡
satellite_orbital=🛰️ rocket=🚀 bellhop=🛎️ hourglass=⌛ hourglass_flowing_sand=⏳ watch=⌚ alarm_clock=⏰ stopwatch=⏱️ timer=⏲️ clock=🕰️
clock12=🕛 clock1230=🕧 clock1=🕐 clock130=🕜 clock2=🕑 clock230=🕝 clock3=🕒 clock330=🕞 clock4=🕓 clock430=🕟 clock5=🕔 clock530=🕠 clock6=🕕
clock630=🕡 clock7=🕖 clock730=🕢 clock8=🕗 clock830=🕣 clock9=🕘 clock930=🕤 clock10=🕙 clock1030=🕥 clock11=🕚 clock1130=🕦 new_moon=🌑
waxing_crescent_moon=🌒 first_quarter_moon=🌓 waxing_gibbous_moon=🌔 full_moon=🌕 waning_gibbous_moon=🌖 last_quarter_moon=🌗
waning_crescent_moon=🌘 crescent_moon=🌙 new_moon_with_face=🌚 first_quarter_moon_with_face=🌛 last_quarter_moon_with_face=🌜
thermometer=🌡️ sunny=☀️ full_moon_with_face=🌝 sun_with_face=🌞 star=⭐ star2=🌟 stars=🌠 milky_way=🌌 cloud=☁️ partly_sunny=⛅
thunder_cloud_rain=⛈️ white_sun_small_cloud=🌤️ white_sun_cloud=🌥️ white_sun_rain_cloud=🌦️ cloud_rain=🌧️ cloud_snow=🌨️
cloud_lightning=🌩️ cloud_tornado=🌪️ fog=🌫️ wind_blowing_face=🌬️ cyclone=🌀 rainbow=🌈 closed_umbrella=🌂 umbrella2=☂️ umbrella=☔
beach_umbrella=⛱️ zap=⚡ snowflake=❄️ snowman2=☃️ snowman=⛄ comet=☄️ fire=🔥 droplet=💧 ocean=🌊
`,
  objects: `
eyeglasses=👓 dark_sunglasses=🕶️ necktie=👔 shirt=👕 jeans=👖 dress=👗 kimono=👘 bikini=👙 womans_clothes=👚 purse=👛 handbag=👜 pouch=👝
shopping_bags=🛍️ school_satchel=🎒 mans_shoe=👞 athletic_shoe=👟 high_heel=👠 sandal=👡 boot=👢 crown=👑 womans_hat=👒 tophat=🎩
mortar_board=🎓 helmet_with_cross=⛑️ prayer_beads=📿 lipstick=💄 ring=💍 gem=💎 mute=🔇 speaker=🔈 sound=🔉 loud_sound=🔊 loudspeaker=📢
mega=📣 postal_horn=📯 bell=🔔 no_bell=🔕 musical_score=🎼 musical_note=🎵 notes=🎶 microphone2=🎙️ level_slider=🎚️ control_knobs=🎛️
microphone=🎤 headphones=🎧 radio=📻 saxophone=🎷 trumpet=🎺 guitar=🎸 musical_keyboard=🎹 violin=🎻 drum=🥁 mobile_phone=📱 calling=📲
telephone=☎️ telephone_receiver=📞 pager=📟 fax=📠 battery=🔋 electric_plug=🔌 computer=💻 desktop=🖥️ printer=🖨️ keyboard=⌨️
mouse_three_button=🖱️ trackball=🖲️ minidisc=💽 floppy_disk=💾 cd=💿 dvd=📀 movie_camera=🎥 film_frames=🎞️ projector=📽️ clapper=🎬 tv=📺
camera=📷 camera_with_flash=📸 video_camera=📹 vhs=📼 mag=🔍 mag_right=🔎 candle=🕯️ bulb=💡 flashlight=🔦 izakaya_lantern=🏮
notebook_with_decorative_cover=📔 closed_book=📕 book=📖 green_book=📗 blue_book=📘 orange_book=📙 books=📚 notebook=📓 ledger=📒
page_with_curl=📃 scroll=📜 page_facing_up=📄 newspaper=📰 newspaper2=🗞️ bookmark_tabs=📑 bookmark=🔖 label=🏷️ moneybag=💰 yen=💴 dollar=💵
euro=💶 pound=💷 money_with_wings=💸 credit_card=💳 chart=💹 envelope=✉️ e-mail=📧 incoming_envelope=📨 envelope_with_arrow=📩
outbox_tray=📤 inbox_tray=📥 package=📦 mailbox=📫 mailbox_closed=📪 mailbox_with_mail=📬 mailbox_with_no_mail=📭 postbox=📮 ballot_box=🗳️
pencil2=✏️ black_nib=✒️ pen_fountain=🖋️ pen_ballpoint=🖊️ paintbrush=🖌️ crayon=🖍️ pencil=📝 briefcase=💼 file_folder=📁
open_file_folder=📂 dividers=🗂️ date=📅 calendar=📆 notepad_spiral=🗒️ calendar_spiral=🗓️ card_index=📇 chart_with_upwards_trend=📈
chart_with_downwards_trend=📉 bar_chart=📊 clipboard=📋 pushpin=📌 round_pushpin=📍 paperclip=📎 paperclips=🖇️ straight_ruler=📏
triangular_ruler=📐 scissors=✂️ card_box=🗃️ file_cabinet=🗄️ wastebasket=🗑️ lock=🔒 unlock=🔓 lock_with_ink_pen=🔏
closed_lock_with_key=🔐 key=🔑 key2=🗝️ hammer=🔨 pick=⛏️ hammer_pick=⚒️ tools=🛠️ dagger=🗡️ crossed_swords=⚔️ bomb=💣 bow_and_arrow=🏹
shield=🛡️ wrench=🔧 nut_and_bolt=🔩 gear=⚙️ compression=🗜️ scales=⚖️ link=🔗 chains=⛓️ alembic=⚗️ microscope=🔬 telescope=🔭
satellite=📡 syringe=💉 pill=💊 door=🚪 bed=🛏️ couch=🛋️ toilet=🚽 shower=🚿 bathtub=🛁 shopping_cart=🛒 smoking=🚬 coffin=⚰️ urn=⚱️ moyai=🗿
`,
  symbols: `
atm=🏧 put_litter_in_its_place=🚮 potable_water=🚰 wheelchair=♿ mens=🚹 womens=🚺 restroom=🚻 baby_symbol=🚼 wc=🚾 passport_control=🛂
customs=🛃 baggage_claim=🛄 left_luggage=🛅 warning=⚠️ children_crossing=🚸 no_entry=⛔ no_entry_sign=🚫 no_bicycles=🚳 no_smoking=🚭
do_not_litter=🚯 non-potable_water=🚱 no_pedestrians=🚷 no_mobile_phones=📵 underage=🔞 radioactive=☢️ biohazard=☣️ arrow_up=⬆️
arrow_upper_right=↗️ arrow_right=➡️ arrow_lower_right=↘️ arrow_down=⬇️ arrow_lower_left=↙️ arrow_left=⬅️ arrow_upper_left=↖️
arrow_up_down=↕️ left_right_arrow=↔️ leftwards_arrow_with_hook=↩️ arrow_right_hook=↪️ arrow_heading_up=⤴️ arrow_heading_down=⤵️
arrows_clockwise=🔃 arrows_counterclockwise=🔄 back=🔙 end=🔚 on=🔛 soon=🔜 top=🔝 place_of_worship=🛐 atom=⚛️ om_symbol=🕉️
star_of_david=✡️ wheel_of_dharma=☸️ yin_yang=☯️ cross=✝️ orthodox_cross=☦️ star_and_crescent=☪️ peace=☮️ menorah=🕎
six_pointed_star=🔯 aries=♈ taurus=♉ gemini=♊ cancer=♋ leo=♌ virgo=♍ libra=♎ scorpius=♏ sagittarius=♐ capricorn=♑ aquarius=♒
pisces=♓ ophiuchus=⛎ twisted_rightwards_arrows=🔀 repeat=🔁 repeat_one=🔂 arrow_forward=▶️ fast_forward=⏩ track_next=⏭️ play_pause=⏯️
arrow_backward=◀️ rewind=⏪ track_previous=⏮️ arrow_up_small=🔼 arrow_double_up=⏫ arrow_down_small=🔽 arrow_double_down=⏬
pause_button=⏸️ stop_button=⏹️ record_button=⏺️ eject=⏏️ cinema=🎦 low_brightness=🔅 high_brightness=🔆 signal_strength=📶
vibration_mode=📳 mobile_phone_off=📴 heavy_multiplication_x=✖️ heavy_plus_sign=➕ heavy_minus_sign=➖ heavy_division_sign=➗
bangbang=‼️ interrobang=⁉️ question=❓ grey_question=❔ grey_exclamation=❕ exclamation=❗ wavy_dash=〰️ currency_exchange=💱
heavy_dollar_sign=💲 recycle=♻️ fleur-de-lis=⚜️ trident=🔱 name_badge=📛 beginner=🔰 o=⭕ white_check_mark=✅ ballot_box_with_check=☑️
heavy_check_mark=✔️ x=❌ negative_squared_cross_mark=❎ curly_loop=➰ loop=➿ part_alternation_mark=〽️ eight_spoked_asterisk=✳️
eight_pointed_black_star=✴️ sparkle=❇️ copyright=©️ registered=®️ tm=™️ hash=#️⃣ asterisk=*️⃣ zero=0️⃣ one=1️⃣ two=2️⃣ three=3️⃣
four=4️⃣ five=5️⃣ six=6️⃣ seven=7️⃣ eight=8️⃣ nine=9️⃣ keycap_ten=🔟 capital_abcd=🔠 abcd=🔡 1234=🔢 symbols=🔣 abc=🔤 a=🅰️ ab=🆎 b=🅱️
cl=🆑 cool=🆒 free=🆓 information_source=ℹ️ id=🆔 m=Ⓜ️ new=🆕 ng=🆖 o2=🅾️ ok=🆗 parking=🅿️ sos=🆘 up=🆙 vs=🆚 koko=🈁 sa=🈂️ u6708=🈷️ u6709=🈶
u6307=🈯 ideograph_advantage=🉐 u5272=🈹 u7121=🈚 u7981=🈲 accept=🉑 u7533=🈸 u5408=🈴 u7a7a=🈳 congratulations=㊗️ secret=㊙️ u55b6=🈺
u6e80=🈵 red_circle=🔴 blue_circle=🔵 black_circle=⚫ white_circle=⚪ black_large_square=⬛ white_large_square=⬜ black_medium_square=◼️
white_medium_square=◻️ black_medium_small_square=◾ white_medium_small_square=◽ black_small_square=▪️ white_small_square=▫️
large_orange_diamond=🔶 large_blue_diamond=🔷 small_orange_diamond=🔸 small_blue_diamond=🔹 small_red_triangle=🔺
small_red_triangle_down=🔻 diamond_shape_with_a_dot_inside=💠 radio_button=🔘 white_square_button=🔳 black_square_button=🔲
`,
  flags: `
checkered_flag=🏁 triangular_flag_on_post=🚩 crossed_flags=🎌 flag_black=🏴 flag_white=🏳️ rainbow_flag=🏳️‍🌈 flag_ac=🇦🇨 flag_ad=🇦🇩
flag_ae=🇦🇪 flag_af=🇦🇫 flag_ag=🇦🇬 flag_ai=🇦🇮 flag_al=🇦🇱 flag_am=🇦🇲 flag_ao=🇦🇴 flag_aq=🇦🇶 flag_ar=🇦🇷 flag_as=🇦🇸 flag_at=🇦🇹
flag_au=🇦🇺 flag_aw=🇦🇼 flag_ax=🇦🇽 flag_az=🇦🇿 flag_ba=🇧🇦 flag_bb=🇧🇧 flag_bd=🇧🇩 flag_be=🇧🇪 flag_bf=🇧🇫 flag_bg=🇧🇬 flag_bh=🇧🇭
flag_bi=🇧🇮 flag_bj=🇧🇯 flag_bl=🇧🇱 flag_bm=🇧🇲 flag_bn=🇧🇳 flag_bo=🇧🇴 flag_bq=🇧🇶 flag_br=🇧🇷 flag_bs=🇧🇸 flag_bt=🇧🇹 flag_bv=🇧🇻
flag_bw=🇧🇼 flag_by=🇧🇾 flag_bz=🇧🇿 flag_ca=🇨🇦 flag_cc=🇨🇨 flag_cd=🇨🇩 flag_cf=🇨🇫 flag_cg=🇨🇬 flag_ch=🇨🇭 flag_ci=🇨🇮 flag_ck=🇨🇰
flag_cl=🇨🇱 flag_cm=🇨🇲 flag_cn=🇨🇳 flag_co=🇨🇴 flag_cp=🇨🇵 flag_cr=🇨🇷 flag_cu=🇨🇺 flag_cv=🇨🇻 flag_cw=🇨🇼 flag_cx=🇨🇽 flag_cy=🇨🇾
flag_cz=🇨🇿 flag_de=🇩🇪 flag_dg=🇩🇬 flag_dj=🇩🇯 flag_dk=🇩🇰 flag_dm=🇩🇲 flag_do=🇩🇴 flag_dz=🇩🇿 flag_ea=🇪🇦 flag_ec=🇪🇨 flag_ee=🇪🇪
flag_eg=🇪🇬 flag_eh=🇪🇭 flag_er=🇪🇷 flag_es=🇪🇸 flag_et=🇪🇹 flag_eu=🇪🇺 flag_fi=🇫🇮 flag_fj=🇫🇯 flag_fk=🇫🇰 flag_fm=🇫🇲 flag_fo=🇫🇴
flag_fr=🇫🇷 flag_ga=🇬🇦 flag_gb=🇬🇧 flag_gd=🇬🇩 flag_ge=🇬🇪 flag_gf=🇬🇫 flag_gg=🇬🇬 flag_gh=🇬🇭 flag_gi=🇬🇮 flag_gl=🇬🇱 flag_gm=🇬🇲
flag_gn=🇬🇳 flag_gp=🇬🇵 flag_gq=🇬🇶 flag_gr=🇬🇷 flag_gs=🇬🇸 flag_gt=🇬🇹 flag_gu=🇬🇺 flag_gw=🇬🇼 flag_gy=🇬🇾 flag_hk=🇭🇰 flag_hm=🇭🇲
flag_hn=🇭🇳 flag_hr=🇭🇷 flag_ht=🇭🇹 flag_hu=🇭🇺 flag_ic=🇮🇨 flag_id=🇮🇩 flag_ie=🇮🇪 flag_il=🇮🇱 flag_im=🇮🇲 flag_in=🇮🇳 flag_io=🇮🇴
flag_iq=🇮🇶 flag_ir=🇮🇷 flag_is=🇮🇸 flag_it=🇮🇹 flag_je=🇯🇪 flag_jm=🇯🇲 flag_jo=🇯🇴 flag_jp=🇯🇵 flag_ke=🇰🇪 flag_kg=🇰🇬 flag_kh=🇰🇭
flag_ki=🇰🇮 flag_km=🇰🇲 flag_kn=🇰🇳 flag_kp=🇰🇵 flag_kr=🇰🇷 flag_kw=🇰🇼 flag_ky=🇰🇾 flag_kz=🇰🇿 flag_la=🇱🇦 flag_lb=🇱🇧 flag_lc=🇱🇨
flag_li=🇱🇮 flag_lk=🇱🇰 flag_lr=🇱🇷 flag_ls=🇱🇸 flag_lt=🇱🇹 flag_lu=🇱🇺 flag_lv=🇱🇻 flag_ly=🇱🇾 flag_ma=🇲🇦 flag_mc=🇲🇨 flag_md=🇲🇩
flag_me=🇲🇪 flag_mf=🇲🇫 flag_mg=🇲🇬 flag_mh=🇲🇭 flag_mk=🇲🇰 flag_ml=🇲🇱 flag_mm=🇲🇲 flag_mn=🇲🇳 flag_mo=🇲🇴 flag_mp=🇲🇵 flag_mq=🇲🇶
flag_mr=🇲🇷 flag_ms=🇲🇸 flag_mt=🇲🇹 flag_mu=🇲🇺 flag_mv=🇲🇻 flag_mw=🇲🇼 flag_mx=🇲🇽 flag_my=🇲🇾 flag_mz=🇲🇿 flag_na=🇳🇦 flag_nc=🇳🇨
flag_ne=🇳🇪 flag_nf=🇳🇫 flag_ng=🇳🇬 flag_ni=🇳🇮 flag_nl=🇳🇱 flag_no=🇳🇴 flag_np=🇳🇵 flag_nr=🇳🇷 flag_nu=🇳🇺 flag_nz=🇳🇿 flag_om=🇴🇲
flag_pa=🇵🇦 flag_pe=🇵🇪 flag_pf=🇵🇫 flag_pg=🇵🇬 flag_ph=🇵🇭 flag_pk=🇵🇰 flag_pl=🇵🇱 flag_pm=🇵🇲 flag_pn=🇵🇳 flag_pr=🇵🇷 flag_ps=🇵🇸
flag_pt=🇵🇹 flag_pw=🇵🇼 flag_py=🇵🇾 flag_qa=🇶🇦 flag_re=🇷🇪 flag_ro=🇷🇴 flag_rs=🇷🇸 flag_ru=🇷🇺 flag_rw=🇷🇼 flag_sa=🇸🇦 flag_sb=🇸🇧
flag_sc=🇸🇨 flag_sd=🇸🇩 flag_se=🇸🇪 flag_sg=🇸🇬 flag_sh=🇸🇭 flag_si=🇸🇮 flag_sj=🇸🇯 flag_sk=🇸🇰 flag_sl=🇸🇱 flag_sm=🇸🇲 flag_sn=🇸🇳
flag_so=🇸🇴 flag_sr=🇸🇷 flag_ss=🇸🇸 flag_st=🇸🇹 flag_sv=🇸🇻 flag_sx=🇸🇽 flag_sy=🇸🇾 flag_sz=🇸🇿 flag_ta=🇹🇦 flag_tc=🇹🇨 flag_td=🇹🇩
flag_tf=🇹🇫 flag_tg=🇹🇬 flag_th=🇹🇭 flag_tj=🇹🇯 flag_tk=🇹🇰 flag_tl=🇹🇱 flag_tm=🇹🇲 flag_tn=🇹🇳 flag_to=🇹🇴 flag_tr=🇹🇷 flag_tt=🇹🇹
flag_tv=🇹🇻 flag_tw=🇹🇼 flag_tz=🇹🇿 flag_ua=🇺🇦 flag_ug=🇺🇬 flag_um=🇺🇲 flag_us=🇺🇸 flag_uy=🇺🇾 flag_uz=🇺🇿 flag_va=🇻🇦 flag_vc=🇻🇨
flag_ve=🇻🇪 flag_vg=🇻🇬 flag_vi=🇻🇮 flag_vn=🇻🇳 flag_vu=🇻🇺 flag_wf=🇼🇫 flag_ws=🇼🇸 flag_xk=🇽🇰 flag_ye=🇾🇪 flag_yt=🇾🇹 flag_za=🇿🇦
flag_zm=🇿🇲 flag_zw=🇿🇼
`,
};
