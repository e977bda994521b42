/*
 * Describes one creature as data: its proportions, clips, kills, voice and temper, with a Shape
 * callback that models its body when it is called. The callback dresses the body first and then
 * works on the head, adding skull, nose and ears before it carves the holes out of them. Its
 * temper and its gaits hang together through the speeds, so change them with an eye on each other.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>He lets everybody in, and nobody out.</summary>
public static class Doorman
{
    /// <summary>
    /// Notices asks for a speed above 4.5, so one who walks at 2 goes unnoticed and one who runs at
    /// 5 does not. The chase is a copy of the march with its own name, speed and cycle; at 5.2 it
    /// is faster than the speed that wakes him.
    /// </summary>
    public static readonly Creature Creature = new("The Doorman")
    {
        Description = "He minds nobody who walks. Whoever runs has taken something.",
        Rarity = RareType.Rare,
        Proportions = new() { Size = 1.06f, Neck = .14f, Fingers = .12f },
        Stand = Clips.Await, Walk = Prowls.March, Chase = Prowls.March with { Name = "Hurry", Speed = 5.2f, Cycle = .52f, Ground = .4f, Halting = 0 },
        Greet = Clips.Bow, Attack = Clips.Slash,
        Kills =
        [
            new(Catch.FromBehind, Clips.Feel) { Looks = new(0, 160, 0) },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.Peekaboo) { Over = 180, Ends = .92f },
            new(Catch.Anywhere, Clips.Inspect),
        ],
        Rhythm = new() { Cocks = .2f, Comes = [.7f, 1], Takes = .1f },
        Voice = new() { Pitch = 95, Breath = .3f, Calls = "e - c - -", Stays = Nearby.Counts, Hums = "E - C - G - - -3", Beat = .5f, Cry = Screams.Gasped },
        Tread = Treads.Leather,
        Temper = new() { Sight = 34, Vague = 14, Rage = .2f, Notices = static him => him.Speed > 4.5f },
        Shape = body =>
        {
            Clay skin = new(new(.62f, .56f, .48f)) { Wet = .4f, Blend = .012f }, patent = new(new(.03f, .03f, .035f)) { Wet = 1, Blend = .01f };
            var uniform = Clothes.Cloth(new(.32f, .03f, .05f));
            body.Shoes(patent);
            body.Trousers(uniform);
            body.Shirt(uniform);
            body.Throat(skin);
            body.BothSides(side => side.Hand(skin, skin, .5f));

            // a face in which everything is open, so that nothing is said
            var head = body.At(Bone.Head).In(.2f);
            head.Skull(skin, .5f);
            head.Nose(skin, .7f);
            head.BothSides(side => side.Ear(skin));
            Clay hollow = new(new(.02f, .01f, .01f)) { Blend = .015f };
            // One eye is given, at x = -.17, and BothSides makes the pair; the mouth below lies at
            // x = 0 and is carved once.
            head.BothSides(side => side.Carve(hollow, Ball(new(-.17f, .42f, .46f), new Vector3(.09f, .13f, .2f))));
            head.Carve(hollow, Ball(new(0, -.05f, .5f), new Vector3(.12f, .16f, .22f)));
            // The copy changes only how sharply the cap meets the head; the cloth of the suit
            // keeps its own blend.
            head.Add(uniform with { Blend = .004f }, Tube(new(0, .75f, -.03f), new(0, 1.02f, -.03f), .36f, .38f, .03f));
        },
    };
}
