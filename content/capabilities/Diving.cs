namespace HollowHunt;

/// <summary>With a gun in his hands he throws himself aside while time is slow, and fires wherever he looks.</summary>
sealed class Diving : WayAbout
{
    const int Dives = 323565, RollsFirst = 323566;

    static readonly Material
        mat = new() { Surface = SurfaceKind.Cloth, Color = new(.2f, .34f, .5f), Size = .6f, Wear = .4f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f), Wear = .4f };

    public override string Name => "Firing dive";
    public override string Hint => "Draw a gun, run, and throw yourself";
    public override Stretch Stretch => Stretch.Dive;

    public override KeyAction[] Keys =>
    [
        // like a dash, it is chosen by the cross of a gamepad
        new("Throw yourself, firing", KeyCode.J)
        {
            During = While.OnGround | While.Gun,
            Pressed = c => new() { c.SceneObject.Get<Diver>().Dive }
        }
    ];

    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("Dives", Dives, .1f), On("Rolls First", RollsFirst, .08f)],
        States =
        [
            new("Dives", Clips.Dives) { Softness = .07f, Next = Off },
            // a whole turn can't be faded out of
            new("Rolls First", Clips.Roll) { Hooks = [new FromWithin.Tumbling()], Next = [new("Dives", 0) { After = .97f }] },
            new(Clips.UpFromDive.Name, Clips.UpFromDive) { Next = up }, new(Clips.UpFromBack.Name, Clips.UpFromBack) { Next = up },
        ],
    };

    static readonly Transition[] up = [new("Airborne", .1f, "!OnGround"), new("Grounded", .15f) { After = .94f }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var who = character.mainPlayerController;
        SoundSource leaps = new() { Sound = Gestures.Leap, NearDistance = 2, FarDistance = 20 };
        character.SceneObject.Add(new SceneObject("Leap") { leaps });
        var dive = character.Add(new bulletTimeFiringSystem
        {
            mainTimeBullet = SlowMotion.Time(character), useOnlyWhenUsingFireWeapons = true, jumpForce = 3.3f,
            pushForce = 5.4f, minWaitToCheckOnGroundState = .25f,
            getUpAfterDelayOnGround = true, delayToGetUpOnGround = 2.6f, delayToResumeAfterGetUp = .85f, useTimeBullet = true, timeBulletScale = .32f,
            useEventsOnTimeBullet = true, timeBulletDuration = 2.2f, bodyWeightLerpSpeed = .2f, eventOnStart = { leaps.Play },
        });
        foreach (var side in (EventList[])[dive.eventOnGetUpForward, dive.eventOnGetUpLeft, dive.eventOnGetUpRight])
            side.Add(who.playerCrossFadeInFixedTime, Clips.UpFromDive.Name);
        dive.eventOnGetUpBackward.Add(who.playerCrossFadeInFixedTime, Clips.UpFromBack.Name);
        who.IKSystemManager.bulletTimeIKComponent = dive;
        character.Add(new Diver());
    }

    /// <summary>Whoever is still drawing his gun throws himself as soon as he has it.</summary>
    sealed class Diver : Behaviour
    {
        public void Dive()
        {
            var dive = Get<bulletTimeFiringSystem>();
            var guns = dive.mainPlayerWeaponsManager;
            if (!dive.movementActive && guns != null && (guns.weaponsAreMoving() || guns.currentWeaponIsMoving()))
                Get<LastWish>()?.Ask(dive.inputSetTimeBullettFiring);
            else dive.inputSetTimeBullettFiring();
        }
    }

    public override void Build(Site at)
    {
        // soft to land on, with something to hit ahead and on both sides
        for (int i = 0; i < 3; i++)
            at.Block(mat, new(0, .04f, 3.2f + i * 2.05f), new(3, .08f, 2), Ground.Grass).Box(planks, new(0, .045f, 2.18f + i * 2.05f), new(3, .1f, .05f));
        ShootingRange.Target(at.At(-.8f, 0, 12));
        ShootingRange.Target(at.At(1.6f, 0, 12.6f).Turned(12));
        ShootingRange.Target(at.At(3.6f, 0, 7).Turned(90));
    }
}
