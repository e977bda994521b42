/*
 * Builds looping clips for arms and hands that hold something, close, or go along with speech. The
 * simpler ones write arm angles straight onto Pose.Standing. Weapons, tools and loads give a point
 * and two directions for each hand instead, and Held turns such a pair into a pose through
 * Handhold.Of and lets it sink a little. The clips are made once, when the static fields of Clips
 * are initialised, which goes in textual order within a file; so a pose that several keys share
 * has to stand above the clip that reads it.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// what arms and hands do while the rest of the body does something else
public static partial class Clips
{
    /// <summary>
    /// Arms gives both arms the same values. That is why HoldLamp can take LeftArm, change two or
    /// three angles and write the result back to Arms: both arms sway together. Setting LeftArm
    /// alone there would leave the right one still.
    /// </summary>
    static readonly Pose LampHeld = Pose.Standing with
    {
        Arms = new() { Out = 16, Forward = 44, Elbow = 58, Palm = 10, Wrist = 4, Curl = .85f, ShoulderUp = 4, ShoulderForward = 6, Limp = .4f }
    };

    /// <summary>A lamp or a torch before the body, a little unsteady.</summary>
    public static readonly Clip HoldLamp = new Movement("Hold Lamp", 4, Loops: true)
    {
        Life = new() { Shiver = .25f },
        Keys = [new(0, LampHeld), new(1.7f, LampHeld with { Arms = LampHeld.LeftArm with { Forward = 47, Elbow = 56, Out = 18 } }),
            new(2.9f, LampHeld with { Arms = LampHeld.LeftArm with { Forward = 43, Out = 13 } })],
    };

    /// <summary>
    /// One key is enough for a hold that doesn't change; the 4 seconds only say how long a round
    /// lasts.
    /// </summary>
    public static readonly Clip HoldReady = new Movement("Hold Ready", 4, Loops: true)
    {
        Keys = [new(0, Pose.Standing with
        {
            Arms = new() { Out = 18, Forward = 30, Elbow = 84, Palm = 30, Twist = 26, Curl = .8f, ShoulderUp = 4, ShoulderForward = 10 }
        })],
    };

    /// <summary>
    /// Loose is an arm to copy from here, not the number that Movement takes under the same name in
    /// Talk. Fist and Grip differ only in Curl, and 1.18 shows that Curl may go beyond 1.
    /// </summary>
    public static readonly Clip Fist = new Movement("Fist", 1, Loops: true) { Keys = [new(0, Pose.Standing with { Arms = Loose with { Curl = 1.18f } })] };
    public static readonly Clip Grip = new Movement("Grip", 1, Loops: true) { Keys = [new(0, Pose.Standing with { Arms = Loose with { Curl = .9f } })] };

    /// <summary>
    /// Short names for the directions below, and for the blows in other parts of Clips. They are
    /// properties, so they are read when they are needed: as static fields they could still be zero
    /// when a clip in another part is initialised first.
    /// </summary>
    static Vector3 Right => Vector3.Right;
    static Vector3 Left => Vector3.Left;
    static Vector3 Up => Vector3.Up;
    static Vector3 Down => Vector3.Down;
    static Vector3 Back => Vector3.Back;
    static Vector3 Forward => Vector3.Forward;

    /// <summary>
    /// Held takes the right hand first, then the left. In a point x grows to the right, y is the
    /// height and z goes ahead: a pistol comes up from 1.1 to 1.42 and out from .34 to .47 when it
    /// is readied. The second direction of each hand points down and out to its own side. The sums
    /// aren't of unit length; Right * .5f + Down + Back is 1.5 long. To mirror a hold, turn the
    /// sign of x and swap Left and Right in both directions, as PistolsCarried does with .2 and
    /// -.2.
    /// </summary>
    public static readonly Clip
        PistolCarried = Held("Pistol Carried", new(new(.11f, 1.1f, .34f), Left, Right * .5f + Down + Back),
            new(new(.05f, 1.08f, .31f), Right + Up * .5f, Left + Down)),
        PistolReady = Held("Pistol Ready", new(new(.1f, 1.42f, .47f), Left, Right * .4f + Down),
            new(new(.05f, 1.38f, .42f), Right + Up * .6f, Left * .5f + Down)),
        PistolsCarried = Held("Pistols Carried", new(new(.2f, 1.08f, .32f), Left, Right * .4f + Down + Back),
            new(new(-.2f, 1.08f, .32f), Right, Left * .4f + Down + Back)),
        PistolsReady = Held("Pistols Ready", new(new(.12f, 1.4f, .48f), Left, Right * .4f + Down), new(new(-.12f, 1.4f, .48f), Right, Left * .4f + Down)),
        RifleCarried = Held("Rifle Carried", new(new(.18f, 1.06f, .17f), Left, Right * .5f + Down * .5f + Back),
            new(new(-.1f, 1.22f, .3f), Right + Up, Left * .6f + Down)),
        RifleReady = Held("Rifle Ready", new(new(.12f, 1.34f, .2f), Left, Right + Down * .8f),
            new(new(.07f, 1.36f, .44f), Right * .4f + Up, Left * .3f + Down)),
        ShotgunCarried = Held("Shotgun Carried", new(new(.24f, 1.28f, .1f), Left, Right * .5f + Down * .4f + Back),
            new(new(-.045f, 1.1f, .345f), Right + Up * .6f, Left + Down * .5f)),
        ShotgunReady = Held("Shotgun Ready", new(new(.14f, 1.3f, .18f), Left, Right + Down * .3f),
            new(new(.08f, 1.33f, .43f), Right * .3f + Up, Left * .5f + Down)),
        ShortGunCarried = Held("Short Gun Carried", new(new(.17f, 1.13f, .2f), Left, Right * .5f + Down * .4f + Back),
            new(new(.01f, 1.1f, .36f), Right + Up * .3f, Left + Down * .5f)),
        ShortGunReady = Held("Short Gun Ready", new(new(.12f, 1.34f, .2f), Left, Right + Down * .8f),
            new(new(.09f, 1.34f, .38f), Right + Up * .3f, Left * .3f + Down)),
        LauncherCarried = Held("Launcher Carried", new(new(.2f, 1.42f, .14f), Left, Right * .3f + Down),
            new(new(.1f, 1.4f, .36f), Right + Up * .3f, Left * .6f + Down)),
        LauncherReady = Held("Launcher Ready", new(new(.17f, 1.46f, .3f), Left, Right * .5f + Down),
            new(new(.07f, 1.44f, .4f), Right * .5f + Up, Left * .3f + Down)),
        BladeHeld = Held("Blade Held", new(new(.27f, 1.12f, .3f), Left, Right * .4f + Down + Back * .5f),
            new(new(-.16f, 1.2f, .28f), Right + Back * .3f, Left + Down) { Curl = .55f }),
        LongBladeHeld = Held("Long Blade Held", new(new(.0f, 1.1f, .30f), Left, Right + Down * .7f), new(new(-.01f, 1.0f, .2f), Right, Left + Down * .5f)),
        LoadHeld = Held("Load Held", new(new(.19f, 1.04f, .36f), Left + Up * .6f, Right * .5f + Down + Back * .5f) { Curl = .25f },
            new(new(-.19f, 1.04f, .36f), Right + Up * .6f, Left * .5f + Down + Back * .5f) { Curl = .25f }),
        FistsHeld = Held("Fists Held", Stances.Fist(new(.12f, 1.42f, .28f), Left + Back * .4f, Right * .5f + Down),
            Stances.Fist(new(-.1f, 1.4f, .4f), Right + Back * .4f, Left * .5f + Down)),
        OneHandCarried = Held("One Hand Carried", new(new(.22f, 1.05f, .3f), Left, Right * .3f + Down + Back),
            new(new(-.22f, 1.05f, .3f), Right, Left * .3f + Down + Back)),
        OneHandReady = Held("One Hand Ready", new(new(.13f, 1.41f, .5f), Left, Right * .3f + Down), new(new(-.13f, 1.41f, .5f), Right, Left * .3f + Down)),
        ShieldHeld = Held("Shield Held", new(new(.27f, 1.12f, .3f), Left, Right * .4f + Down + Back * .5f),
            new(new(-.08f, 1.22f, .3f), Back + Down * .3f, Left + Down * .5f)),
        /// <summary>Before a fighter, whose chest is turned to his right and bent.</summary>
        ShieldRaised = Held("Shield Raised", new(new(.27f, 1.12f, .3f), Left, Right * .4f + Down + Back * .5f),
            new(new(-.4f, 1.44f, .34f), Down, Down + Left * .1f) { Bent = 35 });

    /// <summary>Hands that keep something where it is; what is heavy sinks and rises a little with the breath.</summary>
    static Clip Held(string name, Handhold right, Handhold left)
    {
        // Points and directions become arm angles here, once for each clip, so what follows can
        // work on angles alone.
        var held = Handhold.Of(right, left);
        // Takes the same amount off whatever angles the arm has, so two arms that are held
        // differently stay different. An elbow at 84 goes to 82.4. The points of the hold aren't
        // moved along, so the hands leave them slightly at the lowest moment; larger numbers would
        // show as hands sliding on the thing.
        Arm Lower(Arm arm) => arm with { Elbow = arm.Elbow - 1.6f, Forward = arm.Forward - .8f };
        // Down at 1.9 of 3.6 seconds, a little past the middle. No key stands at the end, because
        // the loop comes round to the one at 0.
        return new Movement(name, 3.6f, Loops: true)
        {
            Keys = [new(0, held), new(1.9f, held with { RightArm = Lower(held.RightArm), LeftArm = Lower(held.LeftArm) })]
        };
    }

    /// <summary>
    /// What Talk falls back to: each of its keys starts from this pose and not from the key before,
    /// so a gesture ends as soon as a key doesn't name it.
    /// </summary>
    static readonly Pose Speaking = Pose.Standing with { Waist = new(2, 0, 0), Arms = new() { Out = 12, Forward = 14, Elbow = 70, Palm = 20, Curl = .25f } };

    /// <summary>
    /// The right arm is up at .6 and 1.3, both are at 2.1, and at 3 they are back at Speaking's
    /// elbow of 70 without being mentioned. A gesture writes its arm with new(), so an angle that
    /// it leaves out gets the arm's default and not Speaking's. The last key, at 4.1, leaves 1.1
    /// seconds to come round to the first.
    /// </summary>
    public static readonly Clip Talk = new Movement("Talk", 5.2f, Loops: true)
    {
        Loose = 1.6f,
        Keys =
        [
            new(0, Speaking with { Head = new(3, 0, 0) }),
            new(.6f, Speaking with { Head = new(-3, 4, 3), RightArm = new() { Out = 20, Forward = 30, Elbow = 80, Palm = -40, Curl = .1f } }),
            new(1.3f, Speaking with { Head = new(5, 2, 0), RightArm = new() { Out = 16, Forward = 20, Elbow = 66, Palm = -10, Curl = .2f } }),
            new(2.1f, Speaking with { Head = new(0, -6, -4), Arms = new() { Out = 24, Forward = 26, Elbow = 74, Palm = -50, Curl = .08f, ShoulderUp = 6 } }),
            new(3, Speaking with { Head = new(6, 0, 0), Waist = new(4, 2, 0) }),
            new(4.1f, Speaking with { Head = new(-2, 5, 2), LeftArm = new() { Out = 18, Forward = 34, Elbow = 82, Palm = -30, Curl = .15f } }),
        ],
    };
}
