using Qorvel.Audio;

namespace HollowHunt;

/// <summary>Rock is climbed wherever there is hold, round its corners and up its overhangs. One walks or jumps at it.</summary>
sealed class RockClimbing : WayAbout
{
    /// <summary>What hands and feet do on rock: a palm or a sole that takes hold, and a little grit that falls.</summary>
    static readonly Sound[] holds =
    [
        .. Enumerable.Range(0, 5).Select(i => new Sound($"rock is held {i}", () => Wave.Noise(.12f, i + 21).Band(_ => 420 + 70 * i, 1).Struck(.04f)
            .With(Wave.Noise(.3f, i + 4).Band(t => 2600 + 300 * i - 1500 * t, 1.6f).Swell(.03f, .2f), .16f, .03f).Loud(-25).Samples)),
    ];

    static readonly Material
        rock = new() { Surface = SurfaceKind.Concrete, Color = new(.5f, .45f, .4f), SecondColor = new(.36f, .33f, .3f), Size = 1.6f, Wear = .9f },
        stone = new() { Surface = SurfaceKind.Concrete, Color = new(.58f, .52f, .45f), Size = .8f, Wear = .7f },
        slime = new() { Surface = SurfaceKind.WetConcrete, Color = new(.31f, .36f, .25f), SecondColor = new(.2f, .27f, .17f), Size = 1.1f, Wear = .8f };

    public override string Name => "Rock climbing";
    public override string Hint => "Walk or jump at it; leap where you are led";
    public override Stretch Stretch => Stretch.Wall;

    /// <remarks>Walls that can't be climbed still hold somebody by his hands, for whoever has <see cref="Ledges"/>.</remarks>
    public override KeyAction[] Keys =>
    [
        new("Hold on to a wall", KeyCode.G, inputManager.joystickButtons.RightTrigger)
        {
            During = While.InAir, OnPad = While.InAir | While.FreeHands,
            Pressed = c => c.mainClimbLedgeSystem is { } ledges ? new() { Of(c).inputGrabSurface, ledges.inputGrabSurface } : new() { Of(c).inputGrabSurface }
        }
    ];

    static freeClimbSystem Of(playerComponentsManager character) => (freeClimbSystem)character.freeClimbSystemBehavior;

    public override Moves Moves(Creature who) => new()
    {
        FromAny =
        [
            On("On Rock", 5654231, .2f), On("Catches Rock", 5654232, .08f), On("Onto Rock", 5654233, .08f), On("Leaps On Rock", 5654235, .06f),
            new("Over The Edge", .14f, BodyParameter.IsHeld, BodyParameter.Is(MovementNumber.OverTheEdge)) { StartAt = UpperEdge.ToChest / UpperEdge.Seconds },
        ],
        States =
        [
            new("On Rock", Clips.OverRock) { Next = Off, Softness = .08f }, new("Catches Rock", Clips.CatchesRock) { Next = Off },
            new("Onto Rock", Clips.OntoRock) { Next = Off }, new("Leaps On Rock", Clips.LeapsOnRock) { Next = Off },
            new("Over The Edge", Clips.OverTheEdge) { Next = Off },
        ],
    };

    /// <summary>A ball feels the way over the rock for him.</summary>
    public bool HasProbe { get; init; }

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        freeClimbSystem climber = new()
        {
            behaviorName = Name, limbs = Limbs(character), raycastLayermask = GameLayers.Ground, surfaceOffset = .37f, raycastDistance = .55f,
            climbVelocityThirdPerson = .95f, climbVelocityFirstPerson = .95f, climbTurboSpeed = 1.7f, slideDownSpeedThirdPerson = 3.6f,
                SlideDownSpeedFirstPerson = 3.6f,
            climbMovementSpeedThirdPerson = 9, climbMovementSpeedFirstPerson = 9, climbRotationSpeedThirdPerson = 7, climbRotationSpeedFirstPerson = 7,
            abovePlayerRaycastOffset = 1.1f, lowerBodyRaycastOffset = .35f, grabsWhatHeMovesAt = true, leapsAlong = 1.25f, impulseOnJump = new(0, 3.2f, -4),
            canBeActivatedIfOthersBehaviorsActive = true, ignoreRigidbodies = true, activateClimbStateDirectlyOnPressInput = true,
            useRaycastDetectionToClimb = !HasProbe,
            // out of his own eyes he looks where he leaps
            jumpRotationSpeedThirdPerson = 1.7f, jumpRotationSpeedFirstPerson = 0,
        };
        Teach(character, climber);
        if (!HasProbe) return;

        var who = character.mainPlayerController;
        Body body = new() { UseGravity = false, IsKinematic = true, Mass = 1, Locks = Locks.Rotation };
        SphereCollider ball = new() { Radius = .35f, Enabled = false };
        climber.mainClimbDetectionCollisionSystem = new()
        {
            mainFreeClimbSystem = climber, mainRigidbody = body, mainCollider = ball, mainPlayerCollider = who.mainCollider,
            mainCameraTransform = who.playerCameraTransform, maxClimbSpeed = 1, maxBoostClimbSpeed = 1.8f, stairsMask = 0, climbMask = GameLayers.Ground,
        };
        player.Add(new SceneObject("Ball") { Layer = GameLayers.Feet, Parts = [body, ball, climber.mainClimbDetectionCollisionSystem] });
    }

    /// <summary>Those with which he holds on to rock and to edges.</summary>
    internal static freeClimbSystemIK Limbs(playerComponentsManager character) =>
        character.SceneObject.Get<freeClimbSystemIK>() ?? character.Add(new freeClimbSystemIK
        {
            animator = character.mainPlayerController.animator, layerMask = GameLayers.Ground, loudness = .5f, armsLast = 22,
            holdSounds = [.. holds.Select(sound => new AudioElement { clip = sound })]
        });

    public override void Build(Site at)
    {
        at.Prepare(holds);
        const float high = Trail.OnWall, half = 3, deep = 1, out1 = 1, out2 = .75f, under = 1.45f, above = 2.6f;
        var face = at.At(0, 0, Trail.ToEdge);
        // what lies behind the layers that one sees
        face.Block(rock, new(0, high / 2, deep / 2 + .1f), new(2 * half - .2f, high - .02f, deep - .2f))
            .Block(rock, new(-2, high / 2, -out1 / 2 + .1f), new(1.8f, high - .02f, out1))
            .Block(rock, new(2, (above + high) / 2, -out2 / 2 + .1f), new(1.96f, high - above - .02f, out2));
        // and below the bulge, as one sees from its side
        const int shelves = 6;
        for (int i = 1; i < shelves; i++)
        {
            float tall = (above - under) / shelves, stands = out2 * i / shelves;
            face.Box(rock, new(2, under + tall * (i + .5f), -stands / 2 + .05f), new(1.96f, tall, stands));
        }

        // straight up in the middle, a pillar on the left with corners in and out, a bulge on the right
        Layers(face, 2, high);
        Layers(face.At(-2, 0, -out1), 2, high);
        Layers(face.At(-1, 0, -out1 / 2).Turned(-90), out1, high);
        Layers(face.At(-half, 0, (deep - out1) / 2).Turned(90), out1 + deep, high);
        Layers(face.At(2, 0, 0), 2, under);
        float slope = MathF.Atan2(out2, above - under);
        Layers(face.At(2, under, 0).Turned(pitch: -slope * Maths.Degrees), 2, MathF.Sqrt(out2 * out2 + (above - under) * (above - under)));
        Layers(face.At(2, above, -out2), 2, high - above);
        Layers(face.At(half, 0, deep / 2).Turned(-90), deep, high);

        // down the side, where water runs over it, nobody finds hold: the quick way to the ground
        Vector3 middle = new(half + .07f, high / 2 - .03f, 2.6f), size = new(.14f, high - .06f, 2);
        const int runs = 7;
        for (int i = 0; i < runs; i++)
        {
            // it has run down to different heights
            float wide = size.Z / runs, ends = face.Luck(0, .8f, i) * MathF.Abs(i - runs / 2) / 2, thick = size.X - face.Luck(0, .07f, i + 9);
            face.Box(slime, new(half + thick / 2, (high - .06f + ends) / 2, middle.Z + (i - runs / 2) * wide), new(thick, high - .06f - ends, wide));
        }
        face.Put(new("Slippery")
        {
            new BoxCollider { Center = middle, Size = size }, new freeClimbZoneSystem { activateAutoSlideDownOnSurface = true }
        });

        face.Put(new("Near the rock")
        {
            new freeClimbZoneSystem { stopClimbOnTriggerExit = true },
            new BoxCollider { IsTrigger = true, Center = new(0, high / 2 + .5f, .6f), Size = new(2 * half + 4, high + 2.5f, 6.6f) },
        });
    }

    /// <summary>Rock as it lies, in layers whose edges give hold, with its face here.</summary>
    static void Layers(Site at, float wide, float high)
    {
        int rows = Math.Max(1, (int)MathF.Round(high / .46f));
        for (int row = 0; row < rows; row++)
        {
            float from = -wide / 2, low = high * row / rows, tall = high / rows;
            for (int i = 0; from < wide / 2 - .01f; i++)
            {
                var here = at.At(from, low, 0);
                float length = MathF.Min(here.Luck(.55f, 1.1f, i), wide / 2 - from);
                if (wide / 2 - from - length < .35f) length = wide / 2 - from;
                float stands = here.Luck(0, .13f, i + 9), thick = .3f + stands;
                here.Block(here.Luck(i + 5) < .4f ? stone : rock, new(length / 2, tall / 2, thick / 2 - stands), new(length, tall, thick));
                from += length;
            }
        }
    }
}
