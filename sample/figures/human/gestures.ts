/** What happens to someone who is hit, and how a fight ends for him. */
export const reactions = `
  beating
      2 out x=-9 y=3 lean=-21 head=-16 arm=24 elbow=10 farArm=50 farElbow=10 farFootX=4 footX=-17 stretch=0.97 eyes=0 tell=effect1
      6 out x=-11 lean=-14 head=4 arm=-10 stretch=1
     13 flow stance
  floating1
      3 out spin=-30 y=-6 lean=-24 head=-20 arm=60 elbow=10 blade=30 farArm=90 farElbow=8 footX=14 footY=-8 farFootX=30 farFootY=-22 eyes=0 tell=effect1
     12 flow spin=-72 y=6 lean=-16 head=-8 arm=104 farArm=120 footX=10 footY=-10 farFootX=24 farFootY=-14
     24 flow spin=-84 y=34 lean=-6 head=-14 arm=120 farArm=140
     28 hit lying arm=130 elbow=10 blade=60 farArm=150 stretch=0.95 tell=tostate1
     32 over stretch=1
  floating2
      0 even lying arm=130 elbow=10 farArm=150 y=14 spin=-70
      6 in y=40 spin=-90 stretch=0.94
     10 out y=32 spin=-84 stretch=1
     14 in y=41 spin=-86
     20 flow
  getup
      0 even lying arm=130 elbow=10 farArm=150
      6 flow spin=-44 y=30 lean=22 head=14 arm=-30 elbow=20 farArm=40 footX=-2 footY=-4 farFootX=14 farFootY=-4
     12 flow spin=0 x=0 y=20 lean=30 head=16 arm=0 footX=-10 footY=0 farFootX=14 farFootY=0 eyes=1
     20 over stance
  death
      3 out x=-8 lean=-22 head=-18 arm=40 elbow=20 blade=60 farArm=60
     10 flow x=-4 y=24 lean=14 head=26 arm=10 elbow=10 blade=120 farArm=6 farElbow=10 footX=-18
     20 in lying arm=150 elbow=6 blade=80 farArm=120
     23 out y=36 stretch=0.96
     26 in y=40 stretch=1
     34 flow
     44 flow alpha=0
  victory
      6 out y=13 lean=12 arm=-24 elbow=50 blade=150 stretch=0.94
     12 out proud y=-20 footY=-16 farFootY=-26 stretch=1.05
     18 in proud y=5 stretch=0.96
     24 over y=0 stretch=1
     40 flow y=2 arm=198 head=-3
     56 flow y=0 arm=204 head=-6
  fail
     10 flow y=18 lean=22 head=30 arm=24 elbow=20 blade=170 farArm=20 farElbow=12 footX=-16 farFootX=8
     24 flow y=20 lean=25 head=34
     40 flow y=19 lean=23 head=31
  taunt
      7 out lean=-8 head=-8 farArm=74 farElbow=20 x=-2
     12 flow farElbow=84 head=-2
     17 flow farElbow=24 head=-8
     22 flow farElbow=84 head=-2
     32 flow stance
  bianshen
     10 flow y=15 lean=18 head=18 arm=30 elbow=110 blade=10 farArm=30 farElbow=120 stretch=0.93
     18 even y=16 sound=soundeft1
     22 hit y=-10 footY=-8 farFootY=-12 lean=-14 head=-16 arm=120 elbow=10 blade=40 farArm=-110 farElbow=8 stretch=1.08 tell=effect1
     32 out y=-6 stretch=1.02
     42 flow stance`;
