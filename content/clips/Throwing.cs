/*
 * Keyframed clips for a weapon that is aimed, thrown, called back and caught. Drawn gives the
 * upper body, and shared handholds let one clip begin where another stands: RaisedToThrow and
 * ThrowWeapon open on the same pose and hands, and CatchWeapon opens on CallWeapon's pose, left
 * hand and right wrist. LetsGoAfter is both a key time in ThrowWeapon and a public number, so a
 * change moves the pose too, and it has to stay between the neighbouring keys at .2 and .38.
 */
using static HollowHunt.Stances;

namespace HollowHunt;

// a weapon leaves the hand and comes back, whatever the legs do
public static partial class Clips
{
    /// <summary>
    /// Both holds are static fields, which C# fills from top to bottom, so they must stand above
    /// the clips that read them. The wrist of raised is 1.74 high and .06 behind; RaisedToThrow's
    /// second key lowers it to 1.728 and .07 behind.
    /// </summary>
    static readonly Handhold raised = Armed(new(.27f, 1.74f, -.06f), new(.05f, .5f, -1), Right + Forward * .5f),
        aims = Open(new(-.1f, 1.42f, .52f), Left * .6f + Down);

    /// <summary>
    /// Turn and bow are halved between waist and chest: Drawn(30, -8) gives each of them (-4, 15,
    /// 0). Hips and legs stay as in Pose.Standing. In ThrowWeapon the turn winds up to 44 and then
    /// runs through to -42.
    /// </summary>
    static Pose Drawn(float turn, float bow, float shoulder = 16) => Pose.Standing with
    {
        Waist = new(bow * .5f, turn * .5f, 0), Chest = new(bow * .5f, turn * .5f, 0), HeadSteady = 1, RightArm = new() { ShoulderUp = shoulder },
        LeftArm = new() { ShoulderForward = 10 },
    };

    /// <summary>The weapon is up behind the ear, and the other hand points where it shall go.</summary>
    public static readonly Clip RaisedToThrow = new Movement("Raised To Throw", 2.4f, Loops: true)
    {
        Life = new() { Shiver = .2f },
        Keys = [new(0, Drawn(30, -8)) { Right = raised, Left = aims },
            new(1.3f, Drawn(31, -9)) { Right = raised with { Wrist = raised.Wrist + new Vector3(0, -.012f, -.01f) }, Left = aims }],
    };

    /// <summary>Seconds until the weapon has left the hand.</summary>
    public const float LetsGoAfter = .25f;

    /// <summary>The body comes first, then the elbow, then the wrist.</summary>
    public static readonly Clip ThrowWeapon = new Movement("Throw Weapon", .8f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Drawn(30, -8)) { Right = raised, Left = aims },
            new(.12f, Drawn(44, -14, 20)) { Right = Armed(new(.3f, 1.74f, -.18f), new(.05f, .1f, -1), Right + Forward * .6f), Left = aims },
            new(.2f, Drawn(-4, 4, 22))
            {
                Right = Armed(new(.22f, 1.84f, .16f), new(0, 1, -.5f), Right * .6f + Forward), Left = Open(new(-.24f, 1.2f, .34f), Left + Back * .4f)
            },
            new(LetsGoAfter, Drawn(-22, 14, 16))
            {
                Right = Armed(new(.1f, 1.64f, .56f), new(0, 1, .7f), Right * .6f + Down), Left = Open(new(-.3f, 1.08f, .16f), Left + Back * .6f)
            },
            new(.38f, Drawn(-42, 30, 4)) { Right = Open(new(-.14f, 1.02f, .5f), Right + Down * .4f), Left = Open(new(-.36f, 1.02f, -.06f), Left + Back) },
            new(.5f, Drawn(-40, 28, 4)) { Right = Open(new(-.18f, .94f, .4f), Right + Down * .4f), Left = Open(new(-.34f, 1.02f, -.04f), Left + Back) },
            new(.8f, Drawn(0, 4, 0)) { Right = Open(new(.24f, .95f, .2f), Right * .5f + Back), Left = Open(new(-.25f, .92f, .14f), Left * .5f + Back) },
        ],
    };

    /// <summary>
    /// CatchWeapon takes its first wrist from here, so the weapon arrives where the open hand
    /// waits. By .13 that catch has driven the wrist from .58 ahead to .12. It is a field too and
    /// must stay above both clips.
    /// </summary>
    static readonly Handhold calls = new(new(.26f, 1.46f, .58f), Left + Down * .2f, Right * .5f + Down) { Curl = .15f };

    /// <summary>An open hand, held out for what comes.</summary>
    public static readonly Clip CallWeapon = new Movement("Call Weapon", 1.6f, Loops: true)
    {
        Life = new() { Shiver = .3f }, Keys = [new(0, Drawn(-12, 2, 8)) { Right = calls, Left = Open(new(-.26f, .96f, .12f), Left * .5f + Back) }],
    };

    /// <summary>The weight of it drives the hand back.</summary>
    public static readonly Clip CatchWeapon = new Movement("Catch Weapon", .6f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Drawn(-12, 2, 8)) { Right = Armed(calls.Wrist, new(0, 1, .3f), Right * .5f + Down), Left = Open(new(-.26f, .96f, .12f), Left * .5f + Back) },
            new(.13f, Drawn(26, -6, 10))
            {
                Right = Armed(new(.36f, 1.38f, .12f), new(.1f, 1, -.5f), Right + Down * .6f), Left = Open(new(-.22f, 1.06f, .3f), Left * .6f + Down)
            },
            new(.24f, Drawn(22, -3, 8))
            {
                Right = Armed(new(.35f, 1.32f, .14f), new(.1f, 1, -.3f), Right + Down * .6f), Left = Open(new(-.22f, 1.06f, .28f), Left * .6f + Down)
            },
            new(.6f, Pose.Standing) { Right = WeaponReady, Left = FreeHand },
        ],
    };
}
