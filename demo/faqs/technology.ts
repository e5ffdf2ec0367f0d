/*
 * Holds ready answers to questions about computers, accounts, mail, network, printing, phones and
 * meeting rooms, as plain data with nothing computed. The outer keys are topics, and under each
 * stands a list of entries: a title, a group within the topic, the phrasings people may use, and
 * the answer. An answer is either one text or a list of variants, where "to" names whom a text is
 * for: a computer, a phone, a place, a team or a language. The phrasings share one string, divided
 * by bars; the functions in wording.ts reduce such phrases to words and measure how much of them
 * was said. WORKING has the same shape for other topics.
 */
import type { TopicSeeds } from './seeds';

/**
 * Position alone tells the parts of an entry apart, so keep the order of title, group, phrasings
 * and answer. Lists of variants put the particular ones first, and each list here closes with
 * 'else' or with a variant that has no "to". Two conditions share one "to" with a space between
 * them, as in 'place:LIS team:product'. A phrasing must keep its telling words after readWords:
 * 'be somebody’s delegate' shrinks to "somebody" and "delegate", 'print a0' keeps both words, and
 * 'plotter' reaches a coverage of 1 by itself. Texts use the curly ’, which needs no escape
 * between single quotes.
 */
export const TECHNOLOGY: TopicSeeds = {
  Computers: [
    [
      'Connect a second screen',
      'Laptops',
      'connect a second screen | external monitor stays black | screen stays dark | two screens',
      [
        {
          to: 'computer:Macintosh',
          text: 'Plug the cable into the port with the small lightning, then open **System Settings › Displays** and drag the screens into place.',
        },
        {
          to: 'else',
          text: 'Plug the cable in, press **Windows + P** and choose **Extend**. If the screen stays black, try the other port first.',
        },
      ],
    ],
    [
      'Borrow a laptop',
      'Laptops',
      'borrow a laptop | spare laptop | loan computer',
      [
        {
          to: 'place:BER',
          text: 'There are four spare laptops at the help desk on the ground floor. Bring your badge; you can keep one for a week.',
        },
        {
          to: 'place:LIS',
          text: 'Two spare laptops lie in the cupboard beside the gallery stairs. Write your name on the list inside the door.',
        },
        {
          to: 'else',
          text: 'The help desk sends you one. It takes two working days, so tell us early.',
        },
      ],
    ],
    [
      'Install a program',
      'Software',
      'install a program | install software | need admin rights to install',
      'Everything in the software shelf installs itself: no rights needed. What isn’t there, we look at first. Tell us what it is for, and who else needs it.',
    ],
    [
      'Drawing program licence has expired',
      'Software',
      'drawing program licence | licence expired | cad says no licence',
      [
        {
          to: 'team:product',
          text: 'Sign out of the program and in again with your work address. We have 20 places, and it gives yours back after two weeks of rest.',
        },
        {
          to: 'else',
          text: 'The drawing program is for designers and engineers. The free viewer opens all their files, though, and is on the software shelf.',
        },
      ],
    ],
    [
      'Battery is empty after an hour',
      'Laptops',
      'battery is empty quickly | battery does not last | battery drains',
      'Turn the screen down a little and close what renders in the background. If it still lasts less than two hours, it gets a new battery: that takes a morning.',
    ],
    [
      'Spilled coffee on the keyboard',
      'Laptops',
      'spilled coffee | water on my keyboard | tea on laptop',
      'Switch it off **now**, turn it over like a tent, and don’t try it again today. Then come to the help desk. The sooner, the better its chances.',
    ],
    [
      'Back up my files',
      'Laptops',
      'back up my files | backup laptop | where are my files saved',
      'What lies in **Documents** and **Projects** is saved every night. What lies on the desktop isn’t. Films and renderings belong on the studio drive.',
    ],
    [
      'Get a different keyboard layout',
      'Laptops',
      'keyboard layout | keyboard has wrong letters | umlauts on my keyboard',
      'You can have several layouts and change between them. For keys with the right letters printed on them, order a keyboard in the shop.',
    ],
    [
      'Update my computer',
      'Software',
      'update my computer | restart for updates | update keeps asking',
      [
        {
          to: 'computer:Macintosh',
          text: 'Click **Tonight** when it asks, and leave the lid open and the charger in. It is done by six in the morning.',
        },
        {
          to: 'computer:Windows_10',
          text: 'Windows 10 leaves us this year. Don’t update it: come by for a newer one, and bring an hour.',
        },
        {
          to: 'else',
          text: 'Choose **Update and restart** before lunch. It takes twenty minutes and closes all programs.',
        },
      ],
    ],
  ],
  'Accounts and mail': [
    [
      'Get into a shared mailbox',
      'Accounts',
      'shared mailbox | open team mailbox | access info mailbox',
      'Its owner lets you in: look for the name of the mailbox in the directory. It then appears below your own within an hour.',
    ],
    [
      'Change my name everywhere',
      'Accounts',
      'change my name | new last name | name is misspelled',
      'Congratulations, or sorry, whichever fits. Say **change of name** to People first; accounts, badge and mail address follow within a day. The old address goes on working for a year.',
    ],
    [
      'Set an out-of-office message',
      'Accounts',
      'out of office message | automatic reply | abwesenheitsnotiz einrichten',
      [
        {
          to: 'language:de',
          text: 'Im Kalender auf **Abwesend** klicken, Zeitraum wählen, Text schreiben. Nenne bitte jemanden, der hilft, und keine Telefonnummer von zu Hause.',
        },
        {
          text: 'In the calendar choose **Away**, pick the days and write a line. Name a colleague who helps meanwhile.',
        },
      ],
    ],
    [
      'New phone, and the codes are gone',
      'Accounts',
      'new phone codes gone | lost authenticator | second factor on new phone',
      [
        {
          to: 'mobile:iOS',
          text: 'If your old phone was backed up, the codes come along: open the authenticator and choose **Restore**. If not, come to the help desk with your badge.',
        },
        {
          to: 'mobile:Android',
          text: 'Open the authenticator on the *old* phone and choose **Move accounts**. Without the old phone, come to the help desk with your badge.',
        },
        { to: 'else', text: 'Come to the help desk with your badge. We set it up together.' },
      ],
    ],
    [
      'A mail looks strange',
      'Accounts',
      'mail looks strange | phishing mail | suspicious email',
      'Don’t click anything in it, and don’t answer. Press **Report** above the mail: Ravi’s team looks at it. If you did click, tell us at once. Nobody will be cross.',
    ],
    [
      'My calendar shows the wrong time',
      'Accounts',
      'calendar wrong time | meetings one hour late | time zone calendar',
      'Your computer is in one time zone and your calendar in another. In the calendar’s settings choose **Follow my computer**.',
    ],
    [
      'Send a large file to a customer',
      'Accounts',
      'send a large file | file too big for mail | share file outside',
      'Put it into **Projects**, choose **Share with a link**, and let the link end after a week. Drawings that aren’t public yet need a password as well.',
    ],
    [
      'Work as somebody’s delegate',
      'Accounts',
      'act for my manager | delegate access | be somebody’s delegate',
      'Whoever you stand in for names you under **My Profile › Delegate**. You then choose at the top for whom you are working.',
    ],
  ],
  'Network and printing': [
    [
      'Connect to the wireless network',
      'Wireless',
      'connect to the wifi | which wireless network | wifi password | wlan verbinden',
      [
        {
          to: 'place:BER',
          text: 'Choose **Harbour**, and sign in with your work address. Guests take **Harbour Guests**; its word of the day hangs at the front desk.',
        },
        {
          to: 'place:LIS',
          text: 'Choose **Oficina**, and sign in with your work address. Behind the second workbench only the old network **Oficina-2** is strong enough.',
        },
        {
          to: 'place:TYO',
          text: 'Choose **Kuramae**, and sign in with your work address. The landlord’s network is not ours, however strong it is.',
        },
        {
          to: 'else',
          text: 'Choose **Aldermoor**, and sign in with your work address. It is the same in all smaller offices.',
        },
      ],
    ],
    [
      'Guests need the internet',
      'Wireless',
      'guest wifi | visitor needs internet | internet for guests',
      'The front desk gives every visitor a word for the day. For more than ten guests, tell us the evening before.',
    ],
    [
      'Work from home with the tunnel',
      'Remote access',
      'connect to vpn | tunnel from home | vpn does not connect',
      [
        {
          to: 'computer:Macintosh',
          text: 'Click the small key at the top of the screen and choose **Aldermoor**. When it asks for a certificate, choose the one with your name.',
        },
        {
          to: 'else',
          text: 'Click the small key beside the clock and choose **Aldermoor**. If it waits for ever, switch the wireless off and on once.',
        },
      ],
    ],
    [
      'Use the tunnel from another country',
      'Remote access',
      'vpn from another country | tunnel abroad | work abroad vpn',
      'It works from every country in which we have an office. From elsewhere ask two days before: somebody has to open the door for you.',
    ],
    [
      'Print from my laptop',
      'Printing',
      'print from my laptop | add a printer | which printer',
      [
        {
          to: 'place:BER',
          text: 'Choose **Follow me** and hold your badge to any printer: there is one on each floor. The plan shows where.',
          file: 'floor-plan.pdf',
        },
        {
          to: 'else',
          text: 'Choose **Office printer**. It prints on both sides unless you ask it not to.',
        },
      ],
    ],
    [
      'Print a drawing in full size',
      'Printing',
      'print a large drawing | plotter | print a0',
      [
        {
          to: 'place:LIS team:product',
          text: 'The plotter in the Workshop takes rolls of 91 cm. Choose **Plotter** and **Actual size**, and stay until it has begun to cut.',
        },
        {
          text: 'The help desk prints up to A0 by the next morning. Send a PDF, and say how many.',
        },
      ],
    ],
    [
      'The printer wants toner',
      'Printing',
      'printer wants toner | toner empty | printer has stripes',
      'It has told us already. If it still prints, let it: the warning comes two weeks early.',
    ],
    [
      'Use my phone abroad',
      'Phones',
      'phone abroad | roaming | mobile data in another country',
      [
        {
          to: 'place:TOR',
          text: 'Roaming is off until you ask for it. Tell us the country and the days, at best a week before.',
        },
        {
          text: 'In Europe, your contract works as at home. For all other countries, tell us where you are going, and for how long.',
        },
      ],
    ],
    [
      'Keep my number when I leave',
      'Phones',
      'keep my number | take phone number with me | port my number',
      'You can. Tell us four weeks before your last day, and we hand it over to the company that you choose.',
    ],
  ],
  'Meeting rooms': [
    [
      'Book a meeting room',
      'Meeting rooms',
      'book a meeting room | reserve a room | raum buchen',
      [
        {
          to: 'language:de',
          text: 'Lade den Raum im Kalender einfach mit ein. Wer nach zehn Minuten nicht da ist, verliert ihn.',
        },
        {
          text: 'Invite the room to your meeting, like a colleague. If nobody has come after ten minutes, it is free again.',
        },
      ],
    ],
    [
      'Join a video call from a room',
      'Meeting rooms',
      'join video call from room | start the meeting screen | room camera',
      'Tap the meeting on the small screen at the door side of the table. If yours isn’t there, the room wasn’t invited: tap **Join with a number**.',
    ],
    [
      'Nobody hears us in the meeting room',
      'Meeting rooms',
      'nobody hears us | microphone in meeting room | no sound in room',
      'The red ring on the table means that the microphone sleeps. Touch it once. If it stays red, pull its cable for ten seconds.',
    ],
    [
      'Have a room for a whole day',
      'Meeting rooms',
      'room for a whole day | workshop room booking | all day room',
      'The Bench and the Settle can be yours for a day. Ask the front desk; they also bring coffee when you say for how many.',
    ],
    [
      'Show the laptop on the wall',
      'Meeting rooms',
      'show laptop on the wall | projector cable | share screen in room',
      [
        {
          text: 'Take the cable with the green ring. Nothing on the wall? Press **Source** on the remote control that hangs beside it.',
          file: 'view.svg',
        },
      ],
    ],
  ],
};
