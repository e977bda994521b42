/*
 * Makes five looping poses with the weapon held out ahead, to either side, high or low. HeldOut
 * shapes the body from a turn and a bow, and Kept adds the breath.
 */
using static HollowHunt.Stances;

namespace HollowHunt;

// a blade that is held out to where the next cut begins
public static partial class Clips
{
    /// <summary>
    /// Only a bow forwards lowers the body: 18 gives -.12 - .144 = -.264, while -8 counts as 0 and
    /// leaves -.12. The left hand is the same in all five.
    /// </summary>
    static Clip HeldOut(string name, float turn, float bow, Handhold right) => Kept(name, Swung(new(turn * .002f, -.12f - MathF.Max(bow, 0) * .008f, .02f),
        turn * 1.3f, bow) with { Arms = new() { ShoulderUp = 6, ShoulderForward = 8 } }, right, Open(new(-.2f, 1.16f, .26f), Left + Back * .4f));

    public static readonly Clip
        HeldAhead = HeldOut("Held Ahead", 0, 4, Armed(new(.14f, 1.36f, .46f), new(0, .25f, 1), Right * .6f + Down)),
        HeldRight = HeldOut("Held Right", 34, 2, Armed(new(.4f, 1.42f, .44f), new(.55f, .8f, .35f), Right * .4f + Down)),
        HeldLeft = HeldOut("Held Left", -34, 4, Armed(new(-.26f, 1.42f, .46f), new(-.7f, .7f, .3f), Right * .4f + Down * .6f + Forward * .4f)),
        HeldHigh = HeldOut("Held High", 8, -8, Armed(new(.14f, 1.78f, .36f), new(-.2f, 1, .3f), Right + Up * .2f)),
        HeldLow = HeldOut("Held Low", -8, 18, Armed(new(.06f, .98f, .42f), new(-.1f, -1, .5f), Right * .6f + Back));
}
