/*
 * Builds the base layer, in which a body stands, walks, crouches, falls, climbs, dies or plays an
 * action. Parameters and triggers lead from state to state, and nearly every way ends in
 * "Grounded" again. States that are played by name hang on "Action Active", so whoever plays one
 * has to keep that on for as long as it should last. Capabilities add their own states and
 * transitions through Moves. Transitions find their target by its name, so a renamed state has to
 * be renamed wherever it is a target.
 */
namespace HollowHunt;

/// <summary>The layer that every other one covers: what the whole body does.</summary>
static class WholeBody
{
    /// <summary>Ends what is played by name as soon as nothing asks for it any more.</summary>
    static readonly Transition over = new("Grounded", .25f, "!Action Active");

    /// <summary>
    /// Shared by several states, so a change of time or condition here changes them all.
    /// </summary>
    static readonly Transition fall = new("Airborne", .16f, "!OnGround"), duck = new("Crouched", .34f, "Crouch") { InStep = true };

    /// <summary>
    /// Both need a fast body whose input has ended. Two are needed because speed is read from
    /// "Forward" in ordinary movement, but from "Movement Speed" and "Vertical Strafe" while
    /// strafing.
    /// </summary>
    static readonly Transition[] stops =
    [
        new("Stopping", .08f, "Forward > 1.3", "!Movement Input Active", "!Strafe Mode Active") { StartAt = .1f },
        new("Stopping", .08f, "Movement Speed > 2.5", "Vertical Strafe > 0.5", "!Movement Input Active", "Strafe Mode Active") { StartAt = .1f },
    ];

    /// <summary>
    /// Capabilities join in at three places: FromAny applies whatever is playing, FromGround only
    /// to states on the feet, and States are the targets for both. "Sitting" is entered and left by
    /// opposite conditions on one number, so it can't flicker between the two.
    /// </summary>
    public static AnimationLayer Of(Creature who, Moves[] more) => new("Base")
    {
        FromAny =
        [
            new("Dead", .12f, "Dead"), new("Getting Up From Belly", 0, "Get Up From Belly"), new("Getting Up From Back", 0, "Get Up From Back"),
            new("Climbing", .2f, BodyParameter.IsHeld, BodyParameter.Is(MovementNumber.Climbs)), new("Sitting", .3f, BodyParameter.Is(MovementNumber.Sits)),
            .. more.SelectMany(m => m.FromAny),
        ],
        States =
        [
            .. OnFeet(new(who, more), [fall, .. more.SelectMany(m => m.FromGround)]), .. Falling, .. Down, .. Held, .. ByName(who),
            .. more.SelectMany(m => m.States)
        ],
    };

    /// <summary>
    /// What leads away from the ground stands first in each list, so that falling comes before
    /// crouching, stopping or strafing when several conditions hold at once.
    /// </summary>
    static State[] OnFeet(BodyMotions body, Transition[] away)
    {
        // Without these nothing here leads to "Stopping", so a monster goes straight on with its
        // usual movement.
        var halts = body.IsHuman ? stops : [];
        // The landings out of "Airborne" go from the narrowest condition to the widest, since a
        // fall at -12 meets all the limits on "Jump". So -12 lands hard, -8 while standing still
        // lands, and -8 with "Forward" at 1 runs on in "Grounded".
        return
        [
            new("Grounded", body.Going)
            {
                // or a monster would stand to attention at every corner that it runs round
                Softness = body.IsHuman ? 0 : .16f,
                Next =
                [
                    .. away, duck, .. halts, new("Strafing", .2f, "Strafe Mode Active") { InStep = true },
                    new("Quick Turn Right", .08f, "Quick Turn Right Direction"), new("Quick Turn Left", .08f, "Quick Turn Left Direction"),
                ],
            },
            new("Strafing", body.Strafing) { Next = [.. away, duck, .. halts, new("Grounded", .2f, "!Strafe Mode Active") { InStep = true }] },
            new("Crouched", body.Crouched)
            {
                Next = [.. away, new("Crouched Strafing", .2f, "Strafe Mode Active") { InStep = true }, new("Grounded", .25f, "!Crouch") { InStep = true }]
            },
            new("Crouched Strafing", body.CrouchedStrafing)
            {
                Next = [.. away, new("Crouched", .2f, "!Strafe Mode Active") { InStep = true }, new("Strafing", .25f, "!Crouch") { InStep = true }]
            },
            new("Airborne", body.InAir)
            {
                Softness = .09f,
                Next =
                [
                    new("Landing Hard", .05f, "OnGround", "Jump < -11"), new("Landing", .07f, "OnGround", "Jump < -6.5", "Forward < 0.3"),
                    new("Grounded", .14f, "OnGround"),
                ],
            },
            new("Stopping", Clips.Stop)
            {
                Speed = 1.25f, Hooks = [new RunsOut()],
                Next =
                [
                    .. away, duck, new("Strafing", .1f, "Movement Input Active", "Strafe Mode Active"), new("Grounded", .1f, "Movement Input Active"),
                    new("Strafing", .12f, "Strafe Mode Active") { After = .85f }, new("Grounded", .12f) { After = .85f },
                ]
            },
        ];
    }

    /// <summary>
    /// All but "Gathering" put the fall first, so a body that slips off an edge while it lands or
    /// turns falls at once. "Gathering" waits for the feet to leave the ground, and its second way
    /// out is for a jump that never does.
    /// </summary>
    static State[] Falling =>
    [
        new("Landing", Clips.Land) { Next = [fall, new("Grounded", .2f, "Forward > 0.3"), new("Grounded", .15f) { After = .8f }] },
        new("Landing Hard", Clips.LandHard) { Next = [fall, new("Grounded", .25f) { After = .8f }] },
        new("Quick Turn Right", Clips.TurnBackRight) { Speed = 1.15f, Next = [fall, new("Grounded", .12f) { After = .85f }] },
        new("Quick Turn Left", Clips.TurnBackLeft) { Speed = 1.15f, Next = [fall, new("Grounded", .12f) { After = .85f }] },
        new("Gathering", Clips.Gather) { Next = [new("Airborne", .08f, "!OnGround"), new("Grounded", .15f) { After = 2 }] },
    ];

    /// <summary>
    /// "Dead" has no end by time: it lasts until the parameter is off.
    /// </summary>
    static State[] Down =>
    [
        new("Dead", Clips.DieForward) { Next = [new("Grounded", .3f, "!Dead")] },
        new("Getting Up From Belly", Clips.GetUpFromBelly) { Speed = 1.9f, Next = [new("Grounded", .2f) { After = .95f }] },
        new("Getting Up From Back", Clips.GetUpFromBack) { Speed = 1.9f, Next = [new("Grounded", .2f) { After = .95f }] },
    ];

    /// <summary>By a ladder, a rock or a seat. "Horizontal Action" is how fast a ladder or rope is climbed, below 0 downwards.</summary>
    static State[] Held =>
    [
        new("Climbing", Clips.Climb) { SpeedBy = "Horizontal Action", Next = [new("Grounded", .2f, BodyParameter.IsFree)] },
        new("Free Climb", Clips.Climb) { SpeedBy = "Input Amount", Next = [new("Grounded", .2f, BodyParameter.IsFree)] },
        new("Sitting", Clips.Sit) { Next = [new("Grounded", .3f, BodyParameter.IsNot(MovementNumber.Sits))] },
    ];

    /// <summary>
    /// No transition here leads to these. The kills have only the way out through "Action Active"
    /// and hold until that is off; the greeting, the ram and the staggers also end by themselves. A
    /// beast kills with its own attack, as the clips of the kills are for the others.
    /// </summary>
    static State[] ByName(Creature who) =>
    [
        new("Idle", who.Stand), new("Walk", who.Walk), new("Run", who.Chase),
        new("Greet", who.Greet)
        {
            Hooks = [new animatorTriggerEvent { useRemoteAnimatorTriggerEventSystem = true, RemoteAnimatorTriggerEventName = Actions.Greet }],
            Next = [over, new("Grounded", .25f) { After = .92f }]
        },
        .. who.Kills.Select(kill => new State(kill.State, who.Beast == null ? kill.Clip(who.Rhythm) : who.Attack) { Next = [over] }),
        new("Kneel", who.Kneels ?? Clips.Kneel) { Next = [over, new("Grounded", .45f, "Forward > 0.3")] },
        new("Ram", who.Rams) { Next = [over, new("Grounded", .12f) { After = .95f }] },
        new("Stagger", Clips.HitFront) { Next = [over, new("Grounded", .2f) { After = .7f }] },
        new("Stagger Forward", Clips.HitBack) { Next = [over, new("Grounded", .2f) { After = .7f }] },
    ];

    /// <summary>The movement carries the body though nobody asks for it any more.</summary>
    sealed class RunsOut : StateHook
    {
        /// <summary>
        /// Set on entering and taken back on leaving, so it can't outlast the state, whichever
        /// transition ends it.
        /// </summary>
        public override void OnEnter(Animator animator, int layer) => Set(animator, true);
        public override void OnExit(Animator animator, int layer) => Set(animator, false);

        static void Set(Animator animator, bool state)
        {
            // Bodies without a playerController play the same state, and nothing is set for them.
            if (animator.Get<playerController>() is { } who) who.runsOut = state;
        }
    }
}
