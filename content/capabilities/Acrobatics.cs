/*
 * Adds air jumps, an air dash, a slide and automatic ducking to a character, with a course to try
 * them on. Give sets up the playerController and ties its events to sounds, animations and two
 * behaviours, while Moves supplies the animation states that those events ask for by name. Slide
 * runs between the controller's start and end events and drives the momentum itself. Ducking works
 * from frame to frame and keeps out of the way while a slide lasts.
 */
namespace HollowHunt;

/// <summary>A second jump and a dash in the air, a slide out of a run, and a head that ducks by itself.</summary>
sealed class Acrobatics : Capability
{
    public static readonly SceneRecipe Recipe = new("Acrobatics", () => Yard.Build(new Acrobatics()));

    static readonly Material
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f), Wear = .4f },
        enamel = new() { Surface = SurfaceKind.Metal, Color = new(.72f, .24f, .12f), Shine = .4f, Wear = .3f };

    static readonly Sound dash = Blows.Swing("Body", 420, .42f);

    public override string Name => "Acrobatics";
    public override string Hint => "Jump again in the air, slide out of a run";

    public override KeyAction[] Keys =>
    [
        new("Dash in the air", KeyCode.LeftControl, inputManager.joystickButtons.LeftStickClick)
        {
            // The & binds more tightly than the |, so Blade is taken out of AnyHands before InAir
            // is added.
            During = While.InAir | While.AnyHands & ~While.Blade, Pressed = c => new() { c.mainPlayerController.inputAirDash }
        }
    ];

    public override Moves Moves(Creature who) => new()
    {
        Triggers = [TurnsOver, InPlace, Moving],
        FromAny = [new(TurnsOver, .07f, TurnsOver), new(InPlace, .04f, InPlace), new(Moving, .07f, Moving)],
        States =
        [
            new(Hurdle.Vault, Clips.Vault) { Next = [new("Grounded", .14f) { After = .94f }] },
            new("Sliding", Clips.Slide) { Next = [new("Airborne", .1f, "!OnGround")] },
            new("Dashing", Clips.Dash) { Next = [new("Grounded", .1f, "OnGround"), new("Airborne", .2f) { After = 1 }] },
            new(TurnsOver, Clips.Tuck)
            {
                Next = [new("Landing", .07f, "OnGround", "Jump < -6.5"), new("Grounded", .12f, "OnGround"), new("Airborne", .16f) { After = .9f }]
            },
            Jumped(InPlace, Clips.SpringUp), Jumped(Moving, new Blend("JumpLeg") { { -.05f, Clips.LeapOn }, { .05f, Clips.LeapOnRight } }),
        ]
    };

    /// <summary>
    /// Each name serves as both trigger and state, and is handed to the somersault component in
    /// Give as well. If one differs, the jump has no animation to go to.
    /// </summary>
    const string TurnsOver = "Double Jump", InPlace = "Ground Jump In Place", Moving = "Ground Jump Moving";

    /// <summary>The ground that it begins on doesn't end it.</summary>
    static State Jumped(string name, Motion motion) => new(name, motion)
    {
        Next =
        [
            new("Landing", .07f, "OnGround", "Jump < -6.5", "Forward < 0.3") { After = .3f }, new("Grounded", .12f, "OnGround") { After = .3f },
            new("Airborne", .2f) { After = 1 },
        ]
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var who = character.mainPlayerController;
        who.enabledDoubleJump = true;
        who.maxNumberJumpsInAir = 1;
        // The speed of a fall is removed first, so the second jump lifts as much late in a fall as
        // early.
        who.removeVerticalSpeedOnDoubleJump = true;
        (who.useNewDoubleJumpPower, who.doubleJumpPower) = (true, 4.6f);

        who.airDashEnabled = true;
        who.airDashForce = 12;
        who.minTimeOnAirToUseAirDash = .12f;
        (who.useDashLimit, who.dashLimit) = (true, 1);
        // Gravity rests for .26 seconds, so the dash runs level before he falls on.
        who.resetGravityForceOnDash = who.pauseGravityForce = true;
        who.gravityForcePausedTime = .26f;
        who.changeCameraFovOnDash = true;
        who.cameraFovOnDash = 80;
        who.cameraFovOnDashSpeed = 6;
        who.useEventsOnAirDash = true;
        who.eventOnAirDashThirdPerson.Add(who.playerCrossFadeInFixedTime, "Dashing");
        SoundSource rush = new() { Sound = dash, NearDistance = 2, FarDistance = 20 },
            heels = new() { Sound = Blows.Slide, NearDistance = 2, FarDistance = 20 };
        character.SceneObject.Add(new SceneObject("Rush") { rush });
        character.SceneObject.Add(new SceneObject("Heels") { heels });
        who.eventOnAirDashThirdPerson.Add(rush.Play);
        who.eventOnAirDashFirstPerson.Add(rush.Play);
        who.useEventOnDoubleJump = true;
        if (character.SceneObject.Get<OwnHands>() is { } own) who.eventOnDoubleJump.Add(own.Leap);

        // with a weapon in his hands he just jumps
        doubleJumpAnimationTrigger somersault = new()
        {
            doubleJumpAnimationTriggerName = TurnsOver, groundJumpInPlaceAnimationTriggerName = InPlace, groundJumpMovingAnimationTriggerName = Moving,
            groundJumpAnimationEnabled = true, delayToEnterOnAirStateOnGroundJump = .09f,
        };
        character.Add(somersault);
        // from a standstill it begins with the knees, and has begun when he leaves the ground
        who.eventOnDelayOnGroundJump = new()
        {
            { somersault.setIgnoreGroundJumpAnimationActiveState, false }, somersault.activateGroundJumpAnimation,
            { somersault.setIgnoreGroundJumpAnimationActiveState, true },
        };
        // After a delayed start the animation is already playing and the ignore flag is set, so
        // the first call here does nothing and the second clears the flag for the next jump.
        // Without a delay the flag is still clear, and the first call starts the animation.
        // Turning the two round would start it twice.
        who.useEventOnGroundJump = true;
        who.eventOnGroundJump.Add(somersault.activateGroundJumpAnimation);
        who.eventOnGroundJump.Add(somersault.setIgnoreGroundJumpAnimationActiveState, false);
        character.SceneObject.Add(new Somersault());
        who.eventOnDoubleJump.Add(somersault.activateDoubleJumpAnimation);

        Slide slide = new() { heard = heels };
        (who.crouchSlidingEnabled, who.useCrouchSlidingOnThirdPersonEnabled) = (true, true);
        who.eventOnCrouchSlidingThirdPersonStart.Add(slide.Begin);
        who.eventOnCrouchSlidingThirdPersonEnd.Add(slide.End);
        character.SceneObject.Add(slide);
        character.SceneObject.Add(new Ducking());

        // whoever runs at something low needs no key for it
        var acts = character.SceneObject.Get<playerActionSystem>();
        // Only the vault begins by itself; other detected actions still wait for their key.
        characterActionSystemChecker begins = new() { mainPlayerActionSystem = acts, actionsToPlayAutomaticallyList = [Hurdle.Vault] };
        character.SceneObject.Add(begins);
        acts.useEventOnActionDetected = true;
        acts.eventOnActionDetected.Add(begins.checkToPlayActionAutomatically);
    }

    public override Corner Corner => new(13, 26, at =>
    {
        // under the bars on one's heels, or bent
        for (int i = 0; i < 3; i++) Bar(at.At(-3.5f, 0, 5 + i * 5));
        // and over these without a thought
        foreach (float z in (float[])[19.5f, 23]) Hurdle.Put(at.At(-3.5f, 0, z), 3.4f);
        // a wall that takes two jumps, and a gap that takes a dash
        const float high = 1.8f;
        // The blocks cover 4.5 to 10.5 and 17.5 to 21.5 along z, which leaves a gap of 7 at a
        // height of 1.8.
        at.Block(planks, new(3, high / 2, 7.5f), new(3, high, 6), Ground.Wood).Block(planks, new(3, high / 2, 19.5f), new(3, high, 4), Ground.Wood);
        // Turned about, the flight runs back from 24.1 over 2.6 and so meets the second block at
        // 21.5.
        at.At(3, 0, 24.1f).Turned(180).Flight(planks, 2, high, 2.6f, Ground.Wood);
    });

    static void Bar(Site at)
    {
        // The bar hangs from 1.15 to 1.65. Its posts stand at 1.6 with a width of .2, so their
        // inner faces touch its ends at 1.5.
        const float low = 1.15f, thick = .5f;
        at.Block(enamel, new(0, low + thick / 2, 0), new(3, thick, .2f), Ground.Metal);
        foreach (int side in (int[])[-1, 1]) at.Block(enamel, new(side * 1.6f, (low + thick) / 2, 0), new(.2f, low + thick, .3f), Ground.Metal);
    }
}

/// <summary>On one's heels, as far as the run carries.</summary>
public class Slide : Behaviour
{
    /// <summary>Metres a second: what the start adds, and when it is over; and how much it loses in a second.</summary>
    const float Adds = 1.4f, Slowest = 2.4f, Slows = 5.5f;

    public SoundSource heard;

    playerController who;
    /// <summary>
    /// Fixed when the slide begins; he can't steer afterwards.
    /// </summary>
    Vector3 way;
    float speed;
    bool slides;

    /// <summary>
    /// Takes the direction from the input, laid flat on the ground, and the speed from the body,
    /// then crouches him and starts the animation and the sound.
    /// </summary>
    public void Begin()
    {
        who = Get<playerController>();
        way = who.currentMoveInput.OnPlane(Transform.Up).Normalized;
        // Without any input there is no direction to normalise, so he slides the way he faces.
        if (way == Vector3.Zero) way = Transform.Forward;
        speed = who.mainRigidbody.Velocity.Length() + Adds;
        slides = true;
        who.crouchWhereItLies();
        who.playerCrossFadeInFixedTime("Sliding");
        heard.Play();
    }

    /// <summary>Stands up where there is room.</summary>
    public void End()
    {
        // The controller's event and OnFrame can both end the same slide; the second call has
        // nothing left to do.
        if (!slides) return;

        // Cleared before the controller is told, so that an end event raised by that call stops at
        // the check above.
        slides = false;
        heard.Stop();
        who.setSlidindOnThirdPersonActiveState(false);
        bool rises = who.playerCanGetUpFromCrouch();
        if (rises) who.setCrouchState(false);
        // In the air the "Sliding" state goes over to "Airborne" by its own transition, so nothing
        // is faded in here.
        if (who.playerOnGround) who.playerCrossFadeInFixedTime(rises ? "Grounded" : "Crouched");
    }

    /// <summary>
    /// Sets the momentum anew each frame. What the animator already moves him along the way is
    /// subtracted, so the two add up to the speed and don't count double.
    /// </summary>
    protected override void OnFrame()
    {
        if (!slides) return;

        // A run at 6 starts the slide at 7.4, which falls to 2.4 after 5 / 5.5, or about .9
        // seconds.
        speed -= Slows * Time.FrameTime;
        // Something is in the way if he makes less than a third of the speed he should have: at 6
        // that is anything under 2.
        bool stopped = Vector3.Dot(who.mainRigidbody.Velocity, way) < speed / 3;
        // the run that it came from still fades out
        who.momentum = way * MathF.Max(0, speed - Vector3.Dot(who.animator.Velocity, way));
        if (speed < Slowest || stopped || !who.playerOnGround || who.isDead) End();
    }
}

/// <summary>Bends under what hangs low, and stands up behind it, unless somebody has crouched by himself.</summary>
public class Ducking : Behaviour
{
    const float Ahead = .75f;

    playerController who;
    /// <summary>
    /// True only if the crouch came from here; one that he chose himself is never undone.
    /// </summary>
    bool ducked;

    protected override void OnStart()
    {
        who = Get<playerController>();
        // With the offset of .6 the ray runs 1.55 above his origin, which meets a bar hanging from
        // 1.15 to 1.65.
        SceneObject eyes = new("Ducking") { Position = new(0, .95f, 0) };
        SceneObject.Add(eyes);
        (who.autoCrouchRayPosition, who.secondRaycastOffset) = (eyes.Transform, new(0, .6f, 0));
        (who.layerToCrouch, who.raycastDistanceToAutoCrouch) = (GameLayers.Ground, Ahead);
    }

    protected override void OnFrame()
    {
        // A slide crouches him as well, and standing up in the middle of it would break it off.
        if (who.slidindOnThirdPersonActive || !who.playerOnGround || !who.canMove) return;

        if (!who.crouching)
        {
            ducked = false;
            if (!who.isMoving) return;

            who.updateAutoCrouchCheck();
            // The check may or may not have crouched him, so the result is read back from the
            // controller.
            ducked = who.crouching;
        }
        else if (ducked && who.playerCanGetUpFromCrouch() && !IsLowAhead()) who.crouch();
    }

    /// <summary>
    /// Looks along the same height and distance that the controller was given in OnStart. Room
    /// overhead alone isn't enough: between two low things he would rise and duck again at once.
    /// </summary>
    bool IsLowAhead() =>
        Physics.Ray(who.autoCrouchRayPosition.Position + who.secondRaycastOffset, Transform.Forward, Ahead, GameLayers.Ground, triggers: false);
}
