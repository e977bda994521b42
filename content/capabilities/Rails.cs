/*
 * Adds a way of moving along rails and builds one to ride on. Give makes the railSystem and shares
 * it with a RailSparks component, which reads its speed, brakes and direction in each frame to
 * drive sound and sparks. Build hands curve points to Rail, where one spline serves both as the
 * path in the trigger and as the line along which the steel is laid, so what is seen and what is
 * ridden stay together.
 */
namespace HollowHunt;

/// <summary>Rails are ridden on one's feet, sideways like on a board, with sparks behind.</summary>
sealed class Rails : WayAbout
{
    /// <summary>
    /// Give writes this number to actionID and Moves starts the animation by it, so the two must
    /// stay equal.
    /// </summary>
    const int OnRail = 8632972;

    public override string Name => "Rails";
    public override string Hint => "Jump on; run to hurry, steer against it to turn back";
    public override Stretch Stretch => Stretch.Rail;

    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("On A Rail", OnRail, .14f)], States = [new("On A Rail", Clips.Riding) { Next = Off, Softness = .05f }],
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        railSystem way = new()
        {
            behaviorName = Name, actionID = OnRail, canBeActivatedIfOthersBehaviorsActive = true, externalControllerJumpEnabled = true,
            canChangeDirectionEnabled = true, minWaitToChangeDirection = .6f, delayToReverseDirection = .55f, turboSpeed = 1.5f, speedOnAimMultiplier = 1.5f,
            adjustSpeedBasedOnInclination = true, speedMultiplierOnInclinationDown = .85f, speedMultiplierOnInclinationUp = 1.9f,
            minInclinationDifferenceToAffectSpeed = 6, speedMultiplierOnInclinationLerp = 2, impulseOnJump = new(0, 5, 1), endOfSurfaceImpulse = new(0, .6f,
                -2.4f),
            feet = character.Add(new Footing { animator = character.mainPlayerController.animator }),
        };
        Teach(character, way, freesHands: false);
        character.SceneObject.Add(new RailSparks { rider = way });
    }

    /// <summary>
    /// Points 0, 3, 6 and 9 are the ends of three curves. The handles before and after an inner end
    /// lie in line with it, as (1.6, -.6, 4.5) and (1.6, -3, 9.5) do around (1.6, -1.8, 7);
    /// otherwise the rail would have a kink there.
    /// </summary>
    public override void Build(Site at)
    {
        // from terrace to terrace, in two bends
        Rail(at, 3.2f,
            new(0, .25f, 1.2f), new(0, .25f, 3), new(1.6f, -.6f, 4.5f), new(1.6f, -1.8f, 7), new(1.6f, -3, 9.5f), new(-1.4f, -2.6f, 10.5f), new(-1.4f, -3.2f,
                13),
            new(-1.4f, -3.8f, 15.5f), new(0, -4.75f, 16), new(0, -4.8f, 18.8f));
    }

    /// <param name="seconds">For the whole way.</param>
    /// <param name="points">Ends of its curves, with two handles between one and the next.</param>
    static void Rail(Site at, float seconds, params Vector3[] points)
    {
        const float thick = .045f;
        const int parts = 60;
        at.Prepare(RailSparks.Sounds);
        // The number of points must be 3n + 1 for n curves, with one mode for each end: ten points
        // make three curves and four modes.
        BezierSpline way = new() { points = [.. points], modes = [.. Enumerable.Repeat(BezierSpline.BezierControlPointMode.Free, points.Length / 3 + 1)] };
        // A Bézier curve can't leave the box around its points and handles, so this box holds the
        // whole rail, with 2 m more above it for the rider.
        Vector3 least = points.Aggregate(Vector3.Min) - new Vector3(.8f), most = points.Aggregate(Vector3.Max) + new Vector3(.8f, 2, .8f);
        at.Put(new("Rail")
        {
            way, new railTriggerSystem { railSpline = way, bezierDuration = seconds },
            new BoxCollider { IsTrigger = true, Center = (least + most) / 2, Size = most - least }
        });
        for (int i = 0; i < parts; i++)
        {
            Vector3 from = Place(i), to = Place(i + 1);
            at.Tube(Stuffs.Steel, from, to, thick, sides: 8, closed: i is 0 or parts - 1);
            // Posts stand under pieces 5, 15 and so on up to 55, six in all.
            if (i % 10 != 5) continue;

            // down to the ground
            Vector3 foot = new(from.X, -at.Origin.Y, from.Z);
            at.Rod(Stuffs.Iron, foot, from, .09f).Solid((foot + from) / 2, new(.09f, from.Y - foot.Y - .3f, .09f), Ground.Metal);
        }

        // Turns a piece's number into a point. With three curves, part 30 gives along = 1.5, so
        // the curve starts at point 3 and is halfway through. Part 60 is held just below 3, as a
        // full 3 would read past the last point.
        Vector3 Place(int part)
        {
            float along = MathF.Min((float)part / parts, .9999f) * (points.Length / 3);
            int curve = (int)along * 3;
            return BezierSpline.GetPoint(points[curve], points[curve + 1], points[curve + 2], points[curve + 3], along - curve / 3) - new Vector3(0, thick, 0);
        }
    }
}

/// <summary>Soles that grind along steel: they sing, and sparks fly off behind them.</summary>
public class RailSparks : Behaviour
{
    static readonly Sound
        grinds = new("grinding rail", () => Wave.Noise(3, 4).Band(t => 2700 + 500 * MathF.Sin(t * 13) + 300 * MathF.Sin(t * 31), 2.4f)
            .With(Wave.Noise(3, 7).Band(940, 5), .8f).With(Wave.Noise(3, 9).Band(5200, 2).Shape(t => .5f + .5f * MathF.Sin(t * 57)), .35f)
            .With(Wave.Noise(3, 12).Low(220), .5f).Seamless(.4f).Loud(-22).Samples),
        lands = new("onto the rail", 5, i => Knocks.Steel.Struck(5200 + 400 * i, i + 3, 1.4f).With(Knocks.Scrape(2600, .22f, i + 2, 2400),
            .5f).Loud(-20).Samples);

    public static Sound[] Sounds => [grinds, lands];

    public railSystem rider;

    readonly SoundSource heard = new() { Sound = grinds, Loop = true, NearDistance = 2, FarDistance = 45 },
        struck = new() { Sound = lands, NearDistance = 2, FarDistance = 40 };
    float due;

    /// <summary>
    /// Needs rider to be set beforehand, as Give does in the initializer.
    /// </summary>
    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Grinding") { heard });
        SceneObject.Add(new SceneObject("Landing on a rail") { struck });
        rider.eventOnStateEnabled.Add(struck.Play);
        rider.eventOnStateEnabled.Add(heard.Play);
        rider.eventOnStateDisabled.Add(heard.Stop);
    }

    protected override void OnFrame()
    {
        if (!rider.railSystemActive) return;

        float fast = Maths.Share(1, 11, rider.speed);
        heard.Volume = .35f + .65f * MathF.Max(fast, rider.brakes * Maths.Share(0, 3, rider.speed));
        heard.Pitch = .8f + .45f * fast - .12f * rider.brakes;
        // Sparks owed grow with speed and braking. At speed 10 without brakes that is 90 a second,
        // or 1.5 in a frame of 1/60 s: one flies now, and the half is kept for the next frame.
        due += Time.FrameTime * (rider.speed * 9 + 160 * rider.brakes * Maths.Share(0, 3, rider.speed));
        if (due < 1) return;

        var who = rider.mainPlayerController;
        // The spline's direction is turned round when he rides it backwards, so the sparks stay
        // behind him either way.
        var ahead = rider.currentSpline.GetDirection(rider.progress) * (rider.movingForward ? 1 : -1);
        Sprays.Sparks.Throw((int)due, who.Transform.Position - ahead * .28f, Quaternion.Look(Vector3.Up * .5f - ahead), ahead * (rider.speed * .45f));
        due %= 1;
    }
}
