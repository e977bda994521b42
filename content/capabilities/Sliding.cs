namespace HollowHunt;

/// <summary>A chute carries whoever steps into it; down other slopes one slides on one's soles.</summary>
sealed class Sliding : WayAbout
{
    public static readonly SceneRecipe Recipe = new("Loop", () => Yard.Build(new Sliding()));

    const int OnSeat = 8632974, OnSoles = 8632975;

    static readonly Material
        steel = new() { Surface = SurfaceKind.Metal, Color = new(.62f, .64f, .66f), Metal = .7f, Shine = .6f },
        enamel = new() { Surface = SurfaceKind.Metal, Color = new(.14f, .42f, .62f), Shine = .4f, Wear = .4f },
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.76f, .64f, .44f), Size = .6f };

    /// <summary>From the edge down to the ground: metres ahead and up.</summary>
    static readonly (float Ahead, float Up)[] profile = [(0, 0), (.7f, -.12f), (1.6f, -.5f), (8.3f, -3.8f), (9.5f, -4.22f), (11.2f, -4.47f)];

    /// <summary>Metres from a chute's edge down to the ground, and ahead.</summary>
    internal static float High => -profile[^1].Up;

    public override string Name => "Sliding";
    public override string Hint => "Step into the chute; on sand or snow, run and crouch";
    public override Stretch Stretch => Stretch.Slide;

    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("On His Seat", OnSeat, .2f), On("On His Soles", OnSoles, .16f)],
        States =
        [
            new("On His Seat", Clips.OnHisSeat)
            {
                Next = [Off[0], new(Clips.UpFromSeat.Name, .14f, BodyParameter.IsFree)], Softness = .05f
            },
            new(Clips.UpFromSeat.Name, Clips.UpFromSeat) { Next = upFromSeat },
            new("On His Soles", Clips.OnHisSoles) { Next = Off, Softness = .05f },
        ],
    };

    static readonly Transition[] upFromSeat =
        [new("Airborne", .1f, "!OnGround"), new("Grounded", .24f, "Forward > 0.3") { After = .2f }, new("Grounded", .15f) { After = .92f }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        slideSystem way = new()
        {
            behaviorName = Name, actionID = OnSeat, slideStandingActionID = OnSoles, useSlideStandingActionIDOnManualSlide = true,
            canBeActivatedIfOthersBehaviorsActive = true, externalControllerJumpEnabled = true, raycastLayermask = GameLayers.Ground,
            obstacleLayermask = GameLayers.Ground, stopSlideIfObstacleDetected = true, slideActiveRaycastDistance = 2.5f,
            slideSpeed = 5.5f, slideSprintSpeed = 8.5f, slideVerticalSpeed = 1.2f, slideSlowDownSped = 3.5f, slideHorizontalSpeed = .3f,
            horizontalInputAmount = .7f, changeSpeedBasedOnSurfaceAngle = true, minAngleToIncreaseSpeed = 15, speedOnSurfaceAngleMultiplier = .05f,
            stopSlideIfSurfaceAngleTooLow = true, minAngleToStopSlide = 7, impulseOnJump = new(0, 4.6f, .5f),
            adhereToSurfacesEnabled = true, adhereToSurfacesRotationSpeed = 12, disableSlideWhenDisablingAdhereState = false,
            setNewCameraStateOnThirdPerson = true, newCameraStateOnThirdPerson = CameraRig.Slide, setNewAimWeaponCameraState = true,
            setNewCameraStateOnFBA = true, newCameraStateOnFBA = CameraRig.SlideWithin,
        };
        Teach(character, way, freesHands: false);
        character.SceneObject.Add(new SlideDust { slider = way });
    }

    public override void Build(Site at)
    {
        var edge = at.At(0, 0, Trail.ToEdge);
        Chute(edge);
        Lay(edge.At(1.4f, 0, 0), sand, 1.2f, Ground.Gravel);
        Lay(edge.At(1.4f, -.03f, 0), Stuffs.Oak, 1.3f, Ground.Wood);
    }

    /// <summary>The tower with the loop, which stands apart from the playground.</summary>
    public override Corner Corner => new(8, 30, at =>
    {
        float high = -profile[^1].Up;
        at.At(0, 0, 1).Flight(Stuffs.Oak, 1.8f, high, 5, Ground.Wood);
        at.Block(Stuffs.Oak, new(0, high / 2, 7), new(2.4f, high, 2), Ground.Wood);
        // a little above the ground, which nobody should slide on instead
        var edge = at.At(0, high + .04f, 8);
        Chute(edge);
        Loop(edge.At(0, profile[^1].Up, profile[^1].Ahead));
    });

    /// <summary>Once round, a little aside, so that he comes out beside where he went in.</summary>
    static void Loop(Site at)
    {
        const float radius = 2.3f, aside = 1.75f, into = 1.2f, outOf = 4;
        const int parts = 36;
        // unrolled it is a straight way, so nobody has to steer
        float yaw = MathF.Atan(aside / (MathF.Tau * radius)) * Maths.Degrees, part = MathF.Tau * radius / parts / MathF.Cos(yaw * Maths.Radians);
        Board(at.At(0, 0, into / 2), into);
        var round = at.At(0, 0, into).Turned(yaw: -yaw);
        for (int i = 0; i < parts; i++)
        {
            float turned = (i + .5f) * 360 / parts;
            var (sin, cos) = MathF.SinCos(turned * Maths.Radians);
            Board(round.At(aside * turned / 360, radius * (1 - cos), radius * sin).Turned(pitch: -turned).Turned(yaw: yaw), part + .06f);
        }
        var after = round.At(aside, 0, 0).Turned(yaw: yaw);
        Board(after.At(0, 0, outOf / 2), outOf);

        SceneObject ahead = new("Ahead");
        at.Put(new("Round the loop")
        {
            ahead, new slideZoneSystem { slideTransform = ahead.Transform, slideSpeedMultiplier = 1.5f },
            new BoxCollider { IsTrigger = true, Center = new(aside / 2, radius, into), Size = new(aside + 2, radius * 2 + 1, radius * 2 + 4) }
        });
        Holds(at.At(0, 1, .3f), true);
        Holds(after.At(0, 1, 1.6f), false);

        static void Board(Site at, float length)
        {
            const float wide = 1.4f, side = .25f, thick = .06f;
            at.Block(steel, new(0, -thick / 2, 0), new(wide, thick, length), Ground.Metal);
            foreach (int one in (int[])[-1, 1]) at.Block(enamel, new(one * wide / 2, side / 2 - thick, 0), new(thick, side, length), Ground.Metal);
        }

        static void Holds(Site at, bool state) => at.Put(new(state ? "Holds on" : "Lets go")
        {
            new slideZoneSystem { justSetAdhereToSurfacesActiveState = true, adhereToSurfacesActiveState = state, setExitStateActive = false },
            new BoxCollider { IsTrigger = true, Size = new(1.2f, 2, .5f) }
        });
    }

    /// <summary>Down from here.</summary>
    internal static void Chute(Site at)
    {
        const float wide = 1.3f, high = .3f, thick = .06f;
        at.Prepare(SlideDust.Sounds);
        Lay(at, steel, wide, Ground.Metal);
        foreach (int side in (int[])[-1, 1]) Lay(at.At(side * (wide + thick) / 2, high, 0), enamel, thick, Ground.Metal, high);

        var (ahead, up) = profile[^1];
        SceneObject down = new("Down the chute") { Position = new(0, up / 2, ahead / 2) };
        at.Put(new("Chute")
        {
            down, new slideZoneSystem { slideTransform = down.Transform },
            new BoxCollider { IsTrigger = true, Center = new(0, up / 2 + .8f, ahead / 2 + .2f), Size = new(wide - .3f, -up + 2, ahead - .2f) }
        });
    }

    /// <summary>Boards along the profile, with their upper side there.</summary>
    static void Lay(Site at, Material material, float wide, Ground underfoot, float thick = .1f)
    {
        for (int i = 1; i < profile.Length; i++)
        {
            var (from, to) = (profile[i - 1], profile[i]);
            Vector2 way = new(to.Ahead - from.Ahead, to.Up - from.Up);
            at.At(0, (from.Up + to.Up) / 2, (from.Ahead + to.Ahead) / 2).Turned(pitch: -MathF.Atan2(way.Y, way.X) / Maths.Radians)
                .Block(material, new(0, -thick / 2, 0), new(wide, thick, way.Length() + .02f), underfoot);
        }
    }
}

/// <summary>What is heard and seen of somebody who slides: cloth on steel, or sand that flies.</summary>
public class SlideDust : Behaviour
{
    static readonly Sound
        hisses = new("sliding on steel", () => Wave.Noise(3, 14).Band(t => 1500 + 250 * MathF.Sin(t * 7), 1.1f).With(Wave.Noise(3, 15).Low(260), .7f)
            .With(Wave.Tone(3, 118, Wave.Saw).Low(300), .12f).Seamless(.4f).Loud(-24).Samples),
        rustles = new("sliding on sand", () => Wave.Noise(3, 16).Band(t => 2600 + 500 * MathF.Sin(t * 11), .8f)
            .Shape(t => .7f + .3f * MathF.Sin(t * 37) * MathF.Sin(t * 23)).With(Wave.Noise(3, 17).Low(190), .8f).Seamless(.4f).Loud(-22).Samples);

    public static Sound[] Sounds => [hisses, rustles];

    public slideSystem slider;

    readonly SoundSource onSteel = new() { Sound = hisses, Loop = true, Volume = 0, NearDistance = 2, FarDistance = 30 },
        onSand = new() { Sound = rustles, Loop = true, Volume = 0, NearDistance = 2, FarDistance = 35 };
    float due;

    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Sliding on steel") { onSteel });
        SceneObject.Add(new SceneObject("Sliding on sand") { onSand });
    }

    protected override void OnFrame()
    {
        float fast = slider.slideActive ? Maths.Share(0, 8, slider.speed) : 0;
        bool isHard = slider.slideHit.SceneObject is { } ground && ground.Get<footStepSurfaceSystem>()?.surfaceName == nameof(Ground.Metal);
        Hear(onSteel, isHard ? fast : 0);
        Hear(onSand, isHard ? 0 : fast);
        due += isHard ? 0 : Time.FrameTime * 60 * fast;
        if (due < 1) return;

        var up = slider.slideHit.Normal;
        Sprays.Dust.Throw((int)due, slider.slideHit.Point + up * .08f, Quaternion.Look(up - slider.heading * .6f), slider.heading * (slider.speed * .3f));
        due %= 1;
    }

    static void Hear(SoundSource source, float loud)
    {
        source.Volume = Maths.MoveTowards(source.Volume, loud, Time.FrameTime * 5);
        source.Pitch = .8f + .4f * loud;
        if (source.Volume > 0 == source.IsPlaying) return;

        if (source.IsPlaying) source.Stop();
        else source.Play();
    }
}
