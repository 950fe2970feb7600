import type { Style } from './stances';

/** Attacks by the way in which a weapon is used. */
export const attacks: Record<Style, string> = {
  slash: `
    attack1_1
      5 out gather lean=-12 head=-2 arm=196 elbow=26 blade=-64 farArm=40 farElbow=30
      9 hit lunge lean=20 head=6 arm=62 elbow=4 blade=122 farArm=-44 farElbow=30 blow arc=0
     13 out lean=23 arm=34 blade=146
     20 flow stance
    attack1_2
      5 out gather lean=12 arm=-52 elbow=22 blade=236 farArm=52 farElbow=44
      9 hit lunge x=12 y=4 lean=-4 head=-4 arm=112 elbow=8 blade=38 farArm=-38 blow rise=0
     13 out arm=138 blade=8 lean=-9
     20 flow stance
    attack1_3
      5 out y=15 lean=16 arm=-30 elbow=40 blade=200 stretch=0.94
     11 out leap x=4 y=-42 lean=-14 head=-4 arm=200 elbow=26 blade=-78 farArm=150 farElbow=40
     15 hit lunge x=16 y=17 lean=30 head=4 arm=58 elbow=2 blade=128 farArm=40 farElbow=14 stretch=0.92 blow arc=14
     20 over stretch=1 lean=27 blade=134
     28 flow stance`,
  thrust: `
    attack1_1
      5 out gather lean=-8 arm=-44 elbow=92 blade=86 farArm=56 farElbow=20
      9 hit lunge x=22 lean=19 head=3 arm=76 elbow=4 blade=92 farArm=-40 farElbow=10 blow streak=2
     13 out x=24 lean=21
     20 flow stance
    attack1_2
      6 out gather lean=-16 head=-2 arm=190 elbow=24 blade=-82 farArm=96 farElbow=40
     10 hit lunge lean=20 head=5 arm=56 elbow=8 blade=112 farArm=30 farElbow=20 blow arc=0
     14 out arm=32 blade=142 lean=22
     22 flow stance
    attack1_3
      5 out y=15 lean=14 arm=-20 elbow=50 blade=60 stretch=0.94
     11 out leap x=2 y=-46 lean=-16 arm=120 elbow=70 blade=40 farArm=70
     15 hit lunge x=16 y=13 lean=26 arm=64 elbow=2 blade=118 farArm=-30 stretch=0.93 blow streak=30
     20 over stretch=1 lean=24
     28 flow stance`,
  cast: `
    attack1_1
      6 out x=-5 y=3 lean=-7 head=-3 arm=-8 elbow=120 blade=-34 farArm=30 farElbow=60
     10 hit x=8 y=4 farFootX=20 lean=10 head=3 arm=82 elbow=8 blade=66 farArm=-30 farElbow=30 blow streak=0
     15 out arm=76 blade=84
     22 flow stance
    attack1_2
      6 out y=4 lean=8 arm=20 elbow=30 blade=140 farArm=10 farElbow=90
     11 hit y=-2 lean=-8 head=-6 arm=198 elbow=4 blade=-14 farArm=112 farElbow=16 stretch=1.03 blow rise=0
     16 out arm=206 blade=-28 farArm=120 stretch=1
     24 flow stance
    attack1_3
      8 out y=-12 footY=-12 farFootY=-16 lean=-10 head=-6 arm=202 elbow=4 blade=-24 farArm=140 farElbow=20 stretch=1.04
     14 even y=-16 footY=-16 farFootY=-22
     18 hit y=6 x=6 footY=0 farFootY=0 farFootX=22 lean=16 head=4 arm=70 elbow=4 blade=78 farArm=74 farElbow=4 stretch=0.95 blow arc=0
     23 over stretch=1
     32 flow stance`,
};

/** Longer blows, much alike with any weapon: three skills, the attack that two fight together, and a throw. */
export const skills = `
  skill1
      6 out gather y=11 lean=10 arm=-50 elbow=30 blade=230 farArm=40 farElbow=70
     10 hit lunge lean=8 arm=96 elbow=6 blade=62 farArm=-40 blow rise=-10
     14 out x=8 lean=-14 arm=198 elbow=26 blade=-76 farArm=60
     18 hit x=22 y=11 lean=24 arm=54 elbow=4 blade=130 farArm=-40 blow arc=6
     23 out lean=26 arm=40 blade=146
     32 flow stance
  skill2
      7 out y=20 lean=18 head=8 arm=-40 elbow=40 blade=190 farArm=-30 stretch=0.9
     15 out leap x=6 y=-78 lean=-18 head=-8 arm=202 elbow=26 blade=-90 farArm=156 farElbow=40 footY=-62 farFootY=-88
     18 even y=-82
     22 hit lunge x=18 y=19 lean=34 head=6 arm=60 elbow=0 blade=132 farArm=46 farElbow=10 stretch=0.88 blow arc=18
     30 over stretch=1 lean=28
     40 flow stance
  skill3
      8 out y=9 lean=12 head=10 arm=40 elbow=100 blade=20 farArm=40 farElbow=110
     14 over y=-3 lean=-9 head=-10 arm=200 elbow=-6 blade=-4 farArm=-30 farElbow=20 farFootX=16 stretch=1.05 blow
     26 even y=-5 blade=-10
     30 hit lunge y=11 lean=22 head=4 arm=78 elbow=2 blade=96 farArm=-50 stretch=0.95 blow streak=4
     36 over stretch=1
     46 flow stance
  joint
      8 out gather y=13 lean=14 arm=-56 elbow=30 blade=220 farArm=60 farElbow=80
     16 even x=-10 y=14
     20 hit lunge x=30 lean=26 arm=88 elbow=0 blade=92 farArm=-60 farElbow=8 blow streak=4
     28 out x=32
     38 flow stance
  throw
      6 out x=10 y=12 lean=24 farFootX=24 arm=40 farArm=66 farElbow=10 blow
     14 out x=-2 y=-2 lean=-14 head=-12 arm=198 elbow=4 blade=-18 farArm=166 farElbow=10
     19 hit lunge lean=28 arm=56 blade=110 farArm=48 farElbow=4 blow arc=0
     30 flow stance`;
