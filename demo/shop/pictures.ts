import {
  box,
  CREAM,
  dot,
  INK,
  line,
  MOSS,
  OAK,
  oval,
  PAPER,
  ROSE,
  row,
  RUST,
  shape,
  SKY,
  STEEL,
  SUN,
  turn,
  WALNUT,
} from './brush';

/** Draws a thing in its main colour, where it comes in several. */
type Drawing = (colour?: string) => string;

const PICTURES = {
  chair: (wood = OAK) =>
    line('M168 392 180 262M312 392 300 262M196 372 200 270M284 372 280 270', wood, 13) +
    line('M180 262 172 118M300 262 308 118', wood, 14) +
    line('M176 150Q240 128 304 150M178 186Q240 164 302 186', wood, 16) +
    shape('M158 252Q240 232 322 252L330 282Q240 296 150 282Z', wood) +
    shape('M170 254Q240 238 310 254L314 268Q240 278 166 268Z', CREAM),
  stool: (wood = OAK) =>
    line('M190 260 164 392M290 260 316 392M240 262 240 376', wood, 14) +
    line('M180 326H300', wood, 9) +
    oval(240, 250, 96, 24, wood) +
    oval(240, 242, 96, 22, '#e3c292'),
  armchair: (cloth = MOSS) =>
    line('M150 360 140 396M330 360 340 396', OAK, 13) +
    shape('M150 170Q150 116 240 116T330 170V330H150Z', cloth) +
    box(116, 226, 62, 142, cloth, 28) +
    box(302, 226, 62, 142, cloth, 28) +
    box(164, 284, 152, 84, cloth, 18) +
    shape('M172 296Q240 278 308 296V322Q240 312 172 322Z', '#ffffff33') +
    line('M178 262H302', '#00000022', 5),
  desk: (wood = OAK) =>
    line('M104 246 92 392M376 246 388 392', wood, 13) +
    box(70, 226, 340, 22, wood, 7) +
    box(252, 248, 130, 44, '#b98d58', 5) +
    dot(317, 270, 5, CREAM) +
    line('M124 224V168M124 168 160 140', INK, 6) +
    shape('M146 126 190 138 172 166Z', RUST) +
    box(212, 214, 74, 12, SKY, 3) +
    box(220, 204, 60, 10, CREAM, 3),
  standingDesk: (wood = OAK) =>
    box(138, 216, 20, 172, STEEL, 3) +
    box(322, 216, 20, 172, STEEL, 3) +
    line('M108 390H188M292 390H372', INK, 12) +
    box(66, 192, 348, 24, wood, 7) +
    box(176, 96, 128, 78, INK, 7) +
    box(184, 104, 112, 62, SKY, 3) +
    box(232, 174, 16, 18, INK, 2) +
    line('M404 300V252M392 264 404 250 416 264M404 320V368M392 356 404 370 416 356', MOSS, 6),
  table: (wood = OAK) =>
    line('M126 254 92 392M160 254 194 392M320 254 286 392M354 254 388 392', wood, 12) +
    line('M112 324H174M306 324H368', wood, 8) +
    box(56, 230, 368, 24, wood, 7) +
    shape('M214 230 206 184H254L246 230Z', CREAM) +
    line('M230 184Q222 150 204 138M230 184Q234 146 256 128', MOSS, 6) +
    oval(202, 134, 12, 7, MOSS) +
    oval(260, 124, 13, 7, MOSS),
  deskLamp: (metal = SUN) =>
    oval(188, 384, 66, 12, INK) +
    line('M188 378 150 252 262 150', INK, 9) +
    dot(150, 252, 11, metal) +
    shape('M236 122 312 172 262 226Q222 194 226 148Z', metal) +
    shape('M312 172 262 226 362 300Z', '#fff3c455') +
    dot(290, 202, 15, CREAM),
  floorLamp: (shade = CREAM) =>
    oval(240, 394, 58, 10, INK) +
    line('M240 388V196', OAK, 10) +
    shape('M186 96H294L324 210H156Z', shade) +
    shape('M156 210H324L312 222H168Z', '#e8d9b5') +
    line('M272 222V254', STEEL, 4) +
    dot(272, 258, 5, STEEL),
  bookshelf: (wood = OAK) =>
    box(132, 92, 216, 304, wood, 7) +
    row(3, (step) => box(146, 106 + step * 96, 188, 84, '#8a6236', 3)) +
    row(5, (step) => box(156 + step * 20, 122, 15, 68, [RUST, CREAM, MOSS, SKY, SUN][step]!, 2)) +
    turn(12, box(270, 124, 15, 66, INK, 2), 277, 190) +
    shape('M252 286 244 246H292L284 286Z', CREAM) +
    line('M268 246V226M268 240 252 228M268 236 286 222', MOSS, 6) +
    row(4, (step) =>
      box(160, 274 - step * 9, 64 - step * 5, 8, [SKY, RUST, CREAM, SUN][step]!, 2),
    ) +
    row(6, (step) =>
      box(190 + step * 22, 314, 17, 68, [MOSS, SUN, CREAM, RUST, INK, SKY][step]!, 2),
    ),
  drawers: (paint = MOSS) =>
    box(154, 150, 172, 236, paint, 10) +
    row(3, (step) => box(166, 164 + step * 72, 148, 62, '#ffffff26', 5)) +
    row(3, (step) => line(`M220 ${194 + step * 72}H260`, CREAM, 7)) +
    dot(178, 394, 9, INK) +
    dot(302, 394, 9, INK) +
    box(176, 132, 84, 18, CREAM, 3),
  whiteboard: () =>
    line('M142 312 122 392M338 312 358 392M132 352H348', STEEL, 10) +
    box(88, 104, 304, 212, STEEL, 8) +
    box(98, 114, 284, 192, PAPER, 4) +
    line('M134 250 174 204 208 226 256 166', MOSS, 7) +
    line('M284 158H348M284 184H330M284 210H342', INK, 5) +
    box(302, 306, 44, 8, RUST, 4) +
    dot(122, 396, 9, INK) +
    dot(358, 396, 9, INK),
  screenArm: () =>
    box(96, 368, 118, 16, OAK, 4) +
    box(140, 344, 30, 28, INK, 4) +
    line('M155 348V246L252 186', STEEL, 17) +
    dot(155, 246, 16, INK) +
    dot(252, 186, 14, INK) +
    turn(-4, box(256, 106, 28, 156, INK, 6) + box(284, 100, 10, 168, SKY, 4), 270, 184),

  laptop: (metal = STEEL) =>
    box(120, 132, 240, 170, metal, 13) +
    box(131, 143, 218, 146, INK, 6) +
    shape('M137 283V240Q190 180 240 222T343 186V283Z', MOSS) +
    dot(292, 182, 15, SUN) +
    shape('M84 302H396L412 334Q412 344 400 344H80Q68 344 68 334Z', metal) +
    shape('M210 302H270L264 312H216Z', '#00000030') +
    line('M84 334H396', '#00000018', 4),
  bigLaptop: (metal = '#5a686b') =>
    box(94, 108, 292, 200, metal, 14) +
    box(106, 120, 268, 174, INK, 6) +
    line('M134 262 184 172 236 232 282 156 344 262Z', SKY, 6) +
    dot(318, 156, 13, SUN) +
    shape('M56 308H424L440 342Q440 352 428 352H52Q40 352 40 342Z', metal) +
    shape('M206 308H274L268 319H212Z', '#00000040'),
  screen: () =>
    box(76, 112, 328, 196, INK, 12) +
    box(88, 124, 304, 166, SKY, 4) +
    shape('M88 290V236Q152 188 222 232T392 208V290Z', MOSS) +
    dot(320, 172, 18, CREAM) +
    shape('M222 308H258L266 372H214Z', STEEL) +
    box(168, 370, 144, 14, STEEL, 7),
  wideScreen: () =>
    shape('M40 136Q240 108 440 136V292Q240 272 40 292Z', INK) +
    shape('M52 148Q240 122 428 148V278Q240 260 52 278Z', ROSE) +
    shape('M52 278V234Q140 176 240 222T428 202V278Q240 260 52 278Z', RUST) +
    dot(118, 180, 16, CREAM) +
    shape('M224 278H256L262 366H218Z', STEEL) +
    line('M166 380 240 362 314 380', STEEL, 13),
  drawingTablet: () =>
    turn(
      -8,
      box(92, 132, 296, 208, INK, 18) +
        box(132, 150, 238, 172, CREAM, 5) +
        row(4, (step) => dot(112, 190 + step * 30, 6, STEEL)) +
        line('M166 276Q190 186 230 236T318 194', MOSS, 7),
    ) + turn(34, box(330, 120, 14, 158, INK, 7) + shape('M330 272H344L337 296Z', STEEL), 337, 210),
  workstation: () =>
    box(96, 138, 104, 236, INK, 10) +
    box(110, 154, 76, 8, MOSS, 4) +
    row(6, (step) => line(`M116 ${262 + step * 15}H180`, '#52645f', 6)) +
    box(222, 156, 190, 128, STEEL, 8) +
    box(231, 165, 172, 108, SKY, 3) +
    line('M252 250 286 200 314 232 348 186 382 250Z', PAPER, 5) +
    box(306, 284, 22, 56, STEEL, 2) +
    box(262, 338, 110, 12, STEEL, 6) +
    box(226, 362, 140, 14, CREAM, 5) +
    oval(394, 368, 14, 9, CREAM),
  keyboard: (frame = STEEL) =>
    turn(
      -7,
      box(62, 180, 356, 132, frame, 15) +
        row(4, (line_) =>
          row(10, (step) =>
            box(
              77 + step * 33,
              193 + line_ * 27,
              28,
              22,
              step === 9 && line_ === 1 ? RUST : line_ === 0 && step === 0 ? MOSS : PAPER,
              5,
            ),
          ),
        ) +
        box(143, 274, 160, 22, PAPER, 5),
    ),
  mouse: (shell = INK) =>
    line('M240 132Q240 84 300 84T392 60', STEEL, 7) +
    turn(
      8,
      box(170, 128, 140, 238, shell, 70) +
        line('M172 226H308M240 130V226', '#ffffff33', 5) +
        box(231, 160, 18, 42, MOSS, 9) +
        oval(240, 318, 34, 26, '#ffffff12'),
    ),
  printer: () =>
    shape('M160 112H320V204H160Z', PAPER) +
    line('M184 140H296M184 162H270', STEEL, 6) +
    box(104, 196, 272, 128, STEEL, 14) +
    box(104, 196, 272, 42, '#8f9da0', 14) +
    dot(346, 217, 7, MOSS) +
    box(148, 278, 184, 14, INK, 5) +
    shape('M160 288H320L336 372H144Z', PAPER) +
    shape('M186 306H294L302 352H178Z', SKY),
  projector: () =>
    shape('M256 214 60 96V318Z', '#fff3c44d') +
    box(196, 196, 222, 118, CREAM, 20) +
    dot(254, 254, 40, INK) +
    dot(254, 254, 26, SKY) +
    dot(246, 246, 8, PAPER) +
    row(4, (step) => line(`M${332 + step * 17} 236V274`, STEEL, 6)) +
    line('M232 314 226 332M384 314 390 332', INK, 10),

  phone: (shell = MOSS) =>
    turn(
      -10,
      box(150, 104, 126, 266, shell, 23) +
        box(164, 118, 42, 66, '#00000030', 15) +
        dot(185, 138, 12, INK) +
        dot(185, 165, 12, INK) +
        dot(238, 134, 6, CREAM),
    ) +
    turn(
      7,
      box(236, 112, 126, 266, INK, 23) +
        box(244, 120, 110, 250, CREAM, 16) +
        shape('M244 318Q282 270 312 296T354 276V354Q354 370 338 370H260Q244 370 244 354Z', shell) +
        box(280, 128, 38, 9, INK, 5) +
        line('M276 186H322', INK, 9) +
        line('M284 208H314', STEEL, 6),
    ),
  headset: (pad = INK) =>
    line('M138 276V238Q138 124 240 124T342 238V276', STEEL, 16) +
    box(112, 244, 56, 98, pad, 22) +
    box(312, 244, 56, 98, pad, 22) +
    line('M146 334Q152 384 226 380', STEEL, 8) +
    box(218, 368, 44, 22, RUST, 11),
  headphones: (pad = MOSS) =>
    line('M130 278V242Q130 112 240 112T350 242V278', INK, 22) +
    oval(140, 300, 40, 58, pad) +
    oval(340, 300, 40, 58, pad) +
    oval(150, 300, 22, 42, '#00000030') +
    oval(330, 300, 22, 42, '#00000030'),
  conferencePhone: () =>
    shape(
      'M240 148Q280 148 296 190L388 326Q404 366 362 366L240 346 118 366Q76 366 92 326L184 190Q200 148 240 148Z',
      INK,
    ) +
    dot(240, 268, 54, '#41544e') +
    row(3, (step) =>
      row(3, (place) =>
        dot(214 + place * 26, 244 + step * 24, 8, place + step === 4 ? RUST : CREAM),
      ),
    ) +
    box(222, 172, 36, 12, MOSS, 6),
  microphone: () =>
    line('M240 300V372M190 380H290', INK, 13) +
    line('M158 210Q158 298 240 298T322 210', STEEL, 11) +
    box(196, 96, 88, 174, SUN, 44) +
    row(4, (step) => line(`M206 ${138 + step * 24}H274`, '#a9782a', 5)),
  simCard: (colour = SKY) =>
    turn(
      -9,
      shape('M152 116H268L328 176V348Q328 364 312 364H168Q152 364 152 348Z', colour) +
        box(190, 216, 100, 104, SUN, 13) +
        line('M240 216V320M190 250H222M258 250H290M190 286H222M258 286H290', '#a9782a', 5),
    ),

  backpack: (cloth = OAK) =>
    line('M200 132Q200 88 240 88T280 132', WALNUT, 12) +
    shape('M146 198Q146 122 240 122T334 198V354Q334 386 302 386H178Q146 386 146 354Z', cloth) +
    shape('M146 198Q146 122 240 122T334 198V238Q240 266 146 238Z', WALNUT) +
    box(176, 284, 128, 82, '#00000022', 12) +
    box(228, 236, 24, 46, SUN, 5) +
    line('M176 310H304', CREAM, 4),
  sleeve: (felt = STEEL) =>
    turn(
      -6,
      box(92, 150, 296, 204, felt, 13) +
        shape('M92 164Q92 150 106 150H374Q388 150 388 164V206L240 262 92 206Z', '#00000022') +
        dot(240, 250, 9, SUN) +
        box(318, 316, 48, 18, WALNUT, 3),
    ),
  hub: () =>
    line('M96 168Q150 150 160 216', INK, 13) +
    box(76, 148, 34, 34, STEEL, 5) +
    turn(
      -8,
      box(140, 214, 236, 84, STEEL, 15) +
        box(168, 244, 34, 14, INK, 4) +
        box(216, 244, 34, 14, INK, 4) +
        box(264, 240, 44, 22, INK, 3) +
        dot(340, 252, 10, INK),
    ),
  charger: () =>
    line('M242 302Q240 384 320 374T392 300', CREAM, 11) +
    box(380, 262, 24, 42, STEEL, 5) +
    box(166, 158, 148, 150, CREAM, 24) +
    box(204, 108, 15, 54, STEEL, 4) +
    box(260, 108, 15, 54, STEEL, 4) +
    shape('M248 192 212 244H236L228 278 266 226H242Z', MOSS),
  powerStrip: () =>
    line('M120 298Q64 318 76 366T176 382', INK, 11) +
    turn(
      -14,
      box(104, 206, 296, 84, CREAM, 17) +
        row(3, (step) => dot(156 + step * 76, 248, 28, '#e6dbc3')) +
        row(3, (step) => dot(146 + step * 76, 248, 5, INK) + dot(166 + step * 76, 248, 5, INK)) +
        box(362, 234, 22, 28, RUST, 5),
    ),
  webcam: () =>
    shape('M194 292H286L310 372H170Z', STEEL) +
    box(112, 156, 256, 138, INK, 66) +
    dot(240, 225, 50, '#4c5f59') +
    dot(240, 225, 32, SKY) +
    dot(229, 214, 10, PAPER) +
    dot(330, 225, 7, MOSS),
  drive: () =>
    turn(
      -12,
      box(144, 146, 190, 212, MOSS, 22) +
        box(160, 162, 158, 180, '#ffffff1f', 13) +
        box(206, 310, 66, 8, CREAM, 4) +
        line('M239 146V112', INK, 13) +
        box(226, 82, 26, 34, STEEL, 4),
    ),

  pencils: () =>
    row(5, (step) =>
      turn(
        (step - 2) * 9,
        box(229, 118, 22, 150, [SUN, MOSS, RUST, SKY, INK][step]!, 2) +
          shape('M229 120H251L240 88Z', CREAM) +
          shape('M236 100H244L240 88Z', INK),
        240,
        380,
      ),
    ) +
    shape('M172 248H308L296 388H184Z', OAK) +
    line('M176 284H304', WALNUT, 6),
  pens: () =>
    row(4, (step) =>
      turn(
        -32,
        box(136 + step * 56, 122, 24, 206, [INK, RUST, MOSS, SKY][step]!, 10) +
          box(136 + step * 56, 122, 24, 74, CREAM, 10) +
          shape(`M${140 + step * 56} 326H${156 + step * 56}L${148 + step * 56} 356Z`, STEEL),
      ),
    ),
  sketchbook: (cover = RUST) =>
    turn(
      -8,
      box(138, 104, 216, 280, '#e8dcc4', 6) +
        box(130, 98, 216, 280, cover, 8) +
        row(9, (step) => line(`M122 ${122 + step * 29}H144`, INK, 6)) +
        box(178, 158, 124, 68, CREAM, 4) +
        line('M198 184H282M198 202H254', INK, 5),
    ),
  paperRoll: () =>
    shape('M104 188H344V336Q290 354 224 336T104 348Z', '#ffffffcc') +
    line('M142 296Q184 214 232 274T316 236', MOSS, 6) +
    box(92, 142, 284, 56, CREAM, 28) +
    oval(374, 170, 17, 28, '#d8cbae') +
    oval(374, 170, 7, 12, INK),
  stickyNotes: () =>
    turn(9, box(180, 176, 176, 176, ROSE, 3)) +
    turn(-3, box(158, 158, 176, 176, SKY, 3)) +
    turn(
      -11,
      box(132, 142, 176, 176, SUN, 3) + line('M162 194H262M162 222H240M162 250H254', INK, 6),
    ),
  envelopes: () =>
    turn(8, box(124, 170, 252, 168, '#e6d8bb', 6)) +
    turn(
      -5,
      box(106, 156, 252, 168, CREAM, 6) +
        line('M112 164 232 252 352 164', '#cdbf9f', 6) +
        dot(232, 254, 17, RUST),
    ),
  markers: () =>
    row(4, (step) =>
      turn(
        -4 + step * 3,
        box(120 + step * 62, 148, 46, 212, PAPER, 9) +
          box(120 + step * 62, 148, 46, 74, [INK, RUST, MOSS, SKY][step]!, 9) +
          box(120 + step * 62, 340, 46, 20, [INK, RUST, MOSS, SKY][step]!, 7),
      ),
    ),

  mug: (glaze = MOSS) =>
    line('M310 206Q376 200 374 258T304 310', glaze, 22) +
    shape('M144 166H318V312Q318 366 264 366H198Q144 366 144 312Z', glaze) +
    oval(231, 166, 87, 18, '#00000030') +
    oval(231, 169, 74, 12, WALNUT) +
    line('M208 216V272H252M252 240V308M208 240V308M208 288H252', CREAM, 8) +
    line('M206 128Q194 112 206 96M252 128Q240 112 252 96', '#ffffffaa', 7),
  hat: (wool = RUST) =>
    dot(240, 126, 34, CREAM) +
    shape('M132 296Q126 148 240 148T348 296Z', wool) +
    row(5, (step) => line(`M${170 + step * 35} ${step === 2 ? 168 : 188}V284`, '#00000018', 7)) +
    box(118, 280, 244, 66, wool, 20) +
    box(118, 280, 244, 66, '#ffffff2e', 20) +
    box(204, 296, 72, 34, CREAM, 4),
  tshirt: (cotton = CREAM) =>
    shape('M188 112Q240 152 292 112L390 164 358 232 322 214V376H158V214L122 232 90 164Z', cotton) +
    line('M188 112Q240 152 292 112', '#00000022', 8) +
    line('M216 208V260H264M264 232V300M216 232V300M216 278H264', MOSS, 9),
  jacket: (cloth = SKY) =>
    shape(
      'M184 106H296L376 146 396 344 344 352 332 226V388H148V226L136 352 84 344 104 146Z',
      cloth,
    ) +
    shape('M184 106 240 168 296 106 272 98H208Z', WALNUT) +
    line('M240 168V388', '#00000030', 5) +
    row(4, (step) => dot(254, 206 + step * 46, 6, CREAM)) +
    box(168, 286, 54, 58, '#00000018', 5) +
    box(268, 286, 48, 58, '#00000018', 5),
  stickers: () =>
    turn(-12, dot(176, 196, 74, CREAM) + dot(176, 196, 64, MOSS)) +
    line('M156 164V204H194M194 186V232M156 186V232M156 218H194', CREAM, 8) +
    turn(10, box(236, 140, 142, 100, CREAM, 15) + box(246, 150, 122, 80, SUN, 9)) +
    dot(292, 324, 62, CREAM) +
    dot(292, 324, 52, RUST) +
    line('M268 330Q292 356 316 330', CREAM, 8) +
    dot(274, 308, 6, CREAM) +
    dot(310, 308, 6, CREAM) +
    line('M272 194 298 178 318 200 344 182', INK, 8),
  keyring: () =>
    `<circle cx="206" cy="158" r="52" fill="none" stroke="${STEEL}" stroke-width="13"/>` +
    turn(-24, box(214, 200, 74, 168, OAK, 36) + dot(251, 234, 12, '#8a6236')) +
    line('M190 208 158 316M158 316 184 326M166 290 188 298', SUN, 13),

  dumbbell: () =>
    turn(
      -18,
      box(140, 226, 200, 26, STEEL, 8) +
        box(104, 172, 40, 134, INK, 13) +
        box(76, 196, 32, 86, MOSS, 11) +
        box(336, 172, 40, 134, INK, 13) +
        box(372, 196, 32, 86, MOSS, 11),
    ),
  yogaMat: () =>
    shape('M110 318 322 262 388 340 172 396Z', ROSE) +
    dot(142, 332, 42, '#c77f6d') +
    dot(142, 332, 28, ROSE) +
    dot(142, 332, 12, '#c77f6d') +
    dot(286, 152, 22, WALNUT) +
    line(
      'M286 180V244M286 196 244 160M286 196 328 160M286 244 234 272 296 284M286 244 338 272',
      INK,
      15,
    ),
  lunch: () =>
    dot(240, 254, 112, PAPER) +
    dot(240, 254, 80, '#eee6d5') +
    shape('M186 254Q186 208 240 208T294 254Z', MOSS) +
    shape('M190 262H290Q284 306 240 306T190 262Z', SUN) +
    dot(220, 232, 10, RUST) +
    dot(254, 226, 10, RUST) +
    line('M96 172V224M80 172V208Q80 224 96 224T112 208V172M96 224V348', STEEL, 8) +
    line('M384 172Q360 206 376 254V348', STEEL, 12),
  rescue: () =>
    box(124, 158, 232, 190, STEEL, 17) +
    dot(232, 254, 66, '#8f9da0') +
    dot(232, 254, 18, INK) +
    line('M316 188 250 250', INK, 11) +
    dot(334, 332, 56, MOSS) +
    line('M334 302V362M304 332H364', CREAM, 15),
  cake: () =>
    box(224, 354, 32, 30, STEEL, 4) +
    oval(240, 352, 138, 17, CREAM) +
    shape('M142 246H338V344H142Z', '#e9c9a2') +
    shape(
      'M142 240Q142 210 172 210H308Q338 210 338 240V270Q322 292 306 270 290 250 273 274 257 296 240 272 224 250 207 274 190 296 174 270 158 252 142 272Z',
      ROSE,
    ) +
    row(
      3,
      (step) =>
        line(`M${192 + step * 48} 208V166`, [SKY, SUN, MOSS][step]!, 10) +
        oval(192 + step * 48, 150, 7, 12, SUN),
    ),
  welding: () =>
    shape('M150 142Q240 86 330 142L322 316Q240 392 158 316Z', INK) +
    box(178, 186, 124, 62, MOSS, 8) +
    box(188, 196, 104, 42, '#7ccab5', 4) +
    line('M366 356 336 326M388 316 352 308M336 384 326 348', SUN, 8) +
    dot(330, 318, 13, CREAM),
  speech: () =>
    shape(
      'M100 130H288Q312 130 312 154V246Q312 270 288 270H176L130 312V270H100Q76 270 76 246V154Q76 130 100 130Z',
      MOSS,
    ) +
    line('M122 178H264M122 214H226', CREAM, 11) +
    shape(
      'M222 232H380Q404 232 404 256V328Q404 352 380 352H372V388L332 352H222Q198 352 198 328V256Q198 232 222 232Z',
      SUN,
    ) +
    line('M236 276H364M236 308H318', INK, 10),
  mentor: () =>
    dot(184, 166, 42, WALNUT) +
    shape('M108 372Q108 226 184 226T260 372Z', MOSS) +
    dot(316, 214, 34, ROSE) +
    shape('M252 372Q252 262 316 262T380 372Z', SUN) +
    line('M226 268Q258 244 288 280', CREAM, 12),
  letter: () =>
    turn(
      4,
      box(142, 96, 200, 278, PAPER, 6) +
        line('M172 144H254M172 184H312M172 212H312M172 240H284', STEEL, 7) +
        dot(288, 318, 29, RUST) +
        shape('M272 338 266 378 288 364 310 378 304 338Z', RUST) +
        line('M172 322Q192 300 204 322T236 318', INK, 5),
    ),

  brushApp: (colour = ROSE) =>
    drawApp(colour) +
    turn(38, box(228, 126, 26, 130, OAK, 8) + box(226, 248, 30, 30, STEEL, 3)) +
    shape('M168 316Q160 268 196 272 222 284 200 312 186 330 152 326 166 326 168 316Z', INK),
  swatchApp: (colour = INK) =>
    drawApp(colour) +
    row(5, (step) =>
      turn(
        -40 + step * 20,
        box(216, 140, 48, 158, [RUST, SUN, CREAM, SKY, MOSS][step]!, 8),
        240,
        300,
      ),
    ) +
    dot(240, 288, 9, INK),
  codeApp: (colour = INK) =>
    drawApp(colour) +
    line('M196 188 146 240 196 292M284 188 334 240 284 292M262 168 218 312', CREAM, 17),
  officeApp: (colour = MOSS) =>
    drawApp(colour) +
    box(166, 152, 148, 182, PAPER, 8) +
    line('M190 188H290M190 214H290M190 240H250', STEEL, 8) +
    box(190, 286, 18, 26, RUST, 2) +
    box(216, 272, 18, 40, SUN, 2) +
    box(242, 260, 18, 52, MOSS, 2),
  boardApp: (colour = SUN) =>
    drawApp(colour) +
    row(3, (step) => box(148 + step * 64, 156, 54, 170, '#ffffff55', 8)) +
    box(155, 166, 40, 34, PAPER, 5) +
    box(155, 208, 40, 34, PAPER, 5) +
    box(219, 166, 40, 34, PAPER, 5) +
    box(283, 166, 40, 34, RUST, 5) +
    box(283, 208, 40, 34, PAPER, 5) +
    box(283, 250, 40, 34, PAPER, 5),
  callApp: (colour = SKY) =>
    drawApp(colour) +
    box(140, 182, 138, 116, PAPER, 22) +
    shape('M290 220 342 188V292L290 260Z', PAPER),
} as const satisfies Record<string, Drawing>;

export type PictureName = keyof typeof PICTURES;

function drawApp(colour: string): string {
  return box(104, 108, 272, 272, '#00000018', 62) + box(104, 100, 272, 272, colour, 62);
}

interface Picture {
  readonly name: PictureName;
  readonly colour?: string;
  /** What the wall behind it is painted in. */
  readonly wall: string;
}

/** A thing in its place; from near, its middle alone. */
export function drawPicture({ name, colour, wall }: Picture, isNear = false): string {
  const view = isNear ? '120 110 230 230' : '0 0 480 480';
  const ground = isStanding(name) ? oval(240, 398, 158, 15, '#00000014') : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}" width="480" height="480"><defs><radialGradient id="l" cx=".35" cy=".25" r=".9"><stop stop-color="#fff" stop-opacity=".55"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><rect width="480" height="480" fill="${wall}"/><rect width="480" height="480" fill="url(#l)"/>${ground}${PICTURES[name](colour)}</svg>`;
}

/** Apps hang in the air. */
function isStanding(name: PictureName): boolean {
  return !name.endsWith('App');
}
