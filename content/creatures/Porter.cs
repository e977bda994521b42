using static Engine.Shape;

namespace HollowHunt;

public static class Porter
{
    /// <summary>Degrees by which the cupboard leans back from him: he walks bent.</summary>
    const float Leans = -8;

    // it stands on the small of his back, and nothing of it is inside him
    static readonly Vector3 back = new(0, .36f, -.48f), hinge = new(-.33f, .02f, .22f), guest = new(-.165f, .27f, .03f);
    static readonly Quaternion leans = Quaternion.Euler(Leans, 0, 0);

    static Vector3 InCupboard(Vector3 place) => back + Vector3.Transform(place, leans);

    static readonly Face guestsFace = new(Bone.UpperChest, InCupboard(guest + new Vector3(0, .09f, .07f)), .2f) { Turn = new(Leans, 0, 0) };

    /// <summary>Short steps, as under any load.</summary>
    static readonly Gait charge = Prowls.Haul with { Name = "Charge", Speed = 4.6f, Cycle = .54f, Ground = .44f, Halting = 0 };

    public static readonly Creature Creature = new("The Porter")
    {
        Description = "He can't see you. What he carries can, but only ahead.",
        Portrait = 1.2f,
        Rarity = RareType.Legendary,
        Proportions = new()
        {
            Size = 1.02f, UpperLeg = .4f, LowerLeg = .4f, ShoulderWidth = .42f, HipWidth = .22f, UpperArm = .33f, LowerArm = .31f, Palm = .11f, Fingers = .1f,
            EyesOn = Bone.UpperChest
        },
        Stand = Clips.Bear, Walk = Prowls.Haul, Chase = charge,
        Prowl = Prowls.Searching(Prowls.Haul, charge, .75f) with { Speed = 2.32f, Cycle = .74f },
        Greet = Clips.Unload, Attack = Clips.Topple, Rams = Clips.Batter,
        Hangs = [new(Bone.UpperChest, .9f, 7)],
        Load = InCupboard(new(0, .7f, .15f)), LooksIn = Clips.HandOver, LooksWith = guestsFace, LooksFrom = .8f, Kneels = Clips.Squat,
        Kills =
        [
            new(Catch.FromBehind, Clips.Feel) { Looks = new(0, -160, 0) },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.Deliver) { Shows = guestsFace },
            new(Catch.Anywhere, Clips.Listen),
        ],
        // he listens for longer than one can hold one's breath
        Rhythm = new() { Cocks = .14f, Comes = [1.1f], Takes = .07f },
        Stirs = () => [new Flapping(Bone.LeftEye, InCupboard(hinge), leans.Up, 34, 50), new Watching(Bone.RightEye, InCupboard(guest), leans.Forward)],
        Voice = new()
        {
            Pitch = 55, Rough = .8f, Breath = .5f, Length = 1.2f, Second = 5.1f, Open = .3f, Front = 0,
            Hums = "A3 - G -2 A2 F3 -4", Runs = Chases.Hauled, Calls = "A3 -2 A4", Stays = Nearby.SetsDown, Cry = Screams.Doubled
        },
        Tread = Treads.Chains,
        Temper = new() { Sight = 34, View = 60, Notices = static him => him.Aside < 32, Vague = 10, Patience = 5, Rage = .2f, Gathers = 1.3f, Arm = .8f },
        Shape = body =>
        {
            body.Corners = 48000;
            body.Hollows = new(.06f, .04f, .03f, .6f);
            body.Ridges = new(.5f, .36f, .26f, .35f);
            Clay skin = new(new(.6f, .5f, .42f)) { Blend = .03f, Spots = new(.42f, .3f, .26f, .5f), SpotSize = .03f, Wet = .35f };
            Clay nail = new(new(.3f, .24f, .18f)) { Wet = .4f };
            Clay leather = new(new(.2f, .11f, .06f)) { Blend = .012f, Wet = .4f, Spots = new(.1f, .05f, .03f, .6f), SpotSize = .05f };
            var coat = Clothes.Cloth(new(.2f, .2f, .17f), .009f);

            body.Shirt(coat, 2, .03f);
            body.Trousers(Clothes.Cloth(new(.13f, .11f, .1f), .008f), 1.6f);
            body.Shoes(leather, 1.25f);
            body.Throat(skin, 1.2f);
            body.BothSides(side => side.Hand(skin, nail, 1.3f));

            var cupboard = body.At(Bone.UpperChest).From(back).Turned(pitch: Leans);
            Clay wood = new(new(.27f, .16f, .09f)) { Stuff = Stuff.Wood, Blend = .012f, Wet = .1f, Spots = new(.16f, .09f, .05f, .5f), SpotSize = .16f };
            cupboard.Add(wood, Block(default, new Vector3(.74f, 1.3f, .42f), .02f), Block(new(0, .67f, .01f), new Vector3(.84f, .07f, .5f), .03f),
                Block(new(0, -.64f, .01f), new Vector3(.8f, .08f, .47f), .03f));
            cupboard.Carve(new(new(.07f, .04f, .018f)) { Blend = .004f, Glow = .35f }, Block(new(-.17f, .02f, .2f), new Vector3(.28f, 1.12f, .32f)));
            // Somebody is in there.
            Clay pale = new(new(.62f, .6f, .56f)) { Blend = .02f, Wet = .5f };
            var guest = cupboard.From(Porter.guest).Turned(yaw: 6, roll: -14).Finely().In(.2f).Loose(Bone.RightEye);
            guest.Skull(pale with { Blend = .1f }, .1f);
            guest.BothSides(side => side.Eye(pale, new(new(.95f, .9f, .7f)) { Wet = 1, Glow = .7f },
                new(new(.9f, .8f, .5f)) { Wet = 1, Glow = .5f }, .07f, 1.2f, .4f));
            guest.Mouth(pale, .17f, .012f, .04f);
            Clay brass = new(new(.3f, .22f, .1f)) { Blend = .003f, Wet = .8f };
            cupboard.Add(brass, Ball(new(.045f, .02f, .222f), .018f));
            // One door stands ajar.
            var door = cupboard.From(hinge).Turned(yaw: -34).Loose(Bone.LeftEye);
            door.Add(wood, Block(new(.15f, 0, .0f), new Vector3(.3f, 1.1f, .04f), .016f));
            door.Add(brass, Ball(new(.26f, 0, .03f), .018f));

            for (int i = 0; i < 4; i++)
                cupboard.Add(pale with { Blend = .004f }, Strand([new(-.08f, .1f - i * .028f, .12f), new(-.04f, .105f - i * .03f, .2f),
                    new(-.025f, .1f - i * .031f, .245f), new(.035f, .09f - i * .033f, .248f)], .011f, .008f));

            var head = body.At(Bone.Head).In(.21f);
            var face = skin with { SpotSize = .14f };
            head.Skull(face, .5f);
            head.Nose(face, 1.25f);
            head.BothSides(side => side.Ear(face, 1.3f));
            head.Roughen(face with { Relief = .014f, Grain = new(.3f, .07f, .3f), Folds = .7f, Blend = .1f },
                Ball(new(0, .72f, .35f), new Vector3(.25f, .12f, .2f)));
            head.Mouth(face with { Color = new(.42f, .26f, .22f) }, .11f, .02f, -.05f, .07f, .07f, new(new(.5f, .42f, .25f)) { Wet = .8f });
            // Stubble.
            head.Paint(new(new(.3f, .26f, .23f, .45f)) { Blend = .08f }, Ball(new(0, .0f, .3f), new Vector3(.3f, .14f, .25f)));
            // The strap that bears the weight lies across his eyes.
            head.Add(leather with { Blend = .02f }, Tube(new(0, .38f, .02f), new(0, .56f, .0f), .41f, .405f, .05f).Wide(.93f, 1.13f));
            head.BothSides(side => side.Add(leather with { Blend = .02f },
                Strand([new(-.36f, .47f, -.1f), new(-.4f, .5f, -.4f), new(-.4f, .52f, -.75f)], .035f, .035f)));
        },
    };
}
