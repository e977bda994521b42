using System.Collections.Concurrent;

namespace HollowHunt;

/// <summary>The state machine of everybody who is moved by a character controller, people and monsters.</summary>
public static class CharacterStates
{
    static readonly ConcurrentDictionary<Creature, StateMachine> usual = [], all = [];

    extension(Creature who)
    {
        /// <summary>Plays its movements as a character controller or an actor tells it.</summary>
        public StateMachine States => usual.GetOrAdd(who, static who => For(who));

        /// <summary>Those of all capabilities as well, for whoever does more than hunt or be hunted.</summary>
        public StateMachine AllStates => all.GetOrAdd(who, static who => For(who, Capability.All));
    }

    /// <summary>With what everybody can do, and with what these capabilities add.</summary>
    public static StateMachine For(Creature who, params Capability[] capabilities)
    {
        Moves[] more = [.. capabilities.Select(c => c.Moves(who))];
        bool human = who.Walk == Gaits.Walk;
        Clip walk = who.Walk, chase = who.Chase;
        Gait sprint = human ? Gaits.Sprint
            : who.Chase with { Name = who.Chase.Name + " Faster", Speed = who.Chase.Speed * 1.25f, Cycle = who.Chase.Cycle * .88f };
        Motion idle = human ? new Blend("Idle ID") { { 0, Clips.Idle }, { 1, Clips.IdleWary }, { 2, Clips.IdleSpent } }.With(more, m => m.Standing)
            // whatever else it can do, it stands like itself, but for a fight
            : capabilities.Length == 0 ? who.Stand : new Blend("Idle ID") { { 0, who.Stand }, { Fighting.Guard, Clips.GuardIdle } };

        // A monster turns, evades and backs off in its own posture.
        Clip Turn(int side) => human ? side > 0 ? Clips.TurnRight : Clips.TurnLeft : who.Walk with { Name = "Turn", Speed = 0, Turning = 90 * side };
        Clip Strafe(int side) =>
            human ? side > 0 ? Clips.StrafeRight : Clips.StrafeLeft : who.Walk with { Name = "Strafe", Speed = 0, Sideways = who.Walk.Speed * side };
        Clip back = human ? Clips.WalkBack : who.Walk with { Name = "Back", Speed = -.7f * who.Walk.Speed };

        // "Forward" is 0.5 at a walk, 1 at a run and 2 at a sprint.
        Blend free = new("Turn", "Forward")
        {
            { 0, 0, idle }, { -1, 0, Turn(-1) }, { 1, 0, Turn(1) },
            { 0, .5f, walk }, { -1, .5f, Clips.Curve(who.Walk, -80, 4) }, { 1, .5f, Clips.Curve(who.Walk, 80, 4) },
            { 0, 1, chase }, { -1, 1, Clips.Curve(who.Chase, -110, 11) }, { 1, 1, Clips.Curve(who.Chase, 110, 11) },
            { 0, 2, sprint },
        };
        if (!human)
            foreach (int side in (int[])[-1, 0, 1]) free.Add(side, who.Temper.Prowl, side == 0 ? who.Prowl : Clips.Curve(who.Prowl, 95 * side, 7));
        Blend Around(Gait ahead, Clip back, Clip backRight, Clip backLeft, Clip right, Clip left)
        {
            const float half = .707f;
            return new("Horizontal Strafe", "Vertical Strafe")
            {
                { 0, 0, idle }, { 0, 1, ahead }, { 0, -1, back }, { 1, 0, right }, { -1, 0, left },
                { half, half, Clips.Aslant(ahead, 1) }, { -half, half, Clips.Aslant(ahead, -1) }, { half, -half, backRight }, { -half, -half, backLeft },
            };
        }
        Blend running = Around(who.Chase, Clips.RunBack, Clips.RunBackRight, Clips.RunBackLeft, Clips.StrafeRunRight, Clips.StrafeRunLeft);
        // at half the pace people walk, instead of taking half the steps of a run
        if (human)
            foreach (var (aside, ahead, gait) in new (float, float, Clip)[] { (0, .5f, walk), (0, -.5f, back), (.5f, 0, Strafe(1)), (-.5f, 0, Strafe(-1)) })
                running.Add(aside, ahead, gait);
        Blend strafe = new("Movement Speed")
        {
            { 1, Around(who.Walk, back, human ? Clips.WalkBackRight : back, human ? Clips.WalkBackLeft : back, Strafe(1), Strafe(-1)) },
            { 2, running },
            { 3, Around(sprint, Clips.RunBack, Clips.RunBackRight, Clips.RunBackLeft, Clips.StrafeRunRight, Clips.StrafeRunLeft) },
        };

        Clip low = human ? Clips.CrouchIdle : Clips.Sniff, sneak = human ? Clips.CrouchWalk : Clips.Crawl;
        Blend crouched = new("Turn", "Forward") { { 0, 0, low }, { 0, .5f, sneak }, { -1, 0, Clips.CrouchTurnLeft }, { 1, 0, Clips.CrouchTurnRight } };
        Motion crouchedStrafe = new Blend("Horizontal Strafe", "Vertical Strafe")
        {
            { 0, 0, low }, { 0, 1, sneak }, { 0, -1, Clips.CrouchWalkBack }, { 1, 0, Clips.CrouchStrafeRight }, { -1, 0, Clips.CrouchStrafeLeft },
        };
        if (human)
        {
            static Clip Armed(Gait gait) => gait with { Name = gait.Name + " Armed", Posture = Poses.CrouchedArmed };
            Clip stalk = Armed(Clips.CrouchWalk), still = Clips.CrouchIdleArmed;
            more = [.. more,
                new()
                {
                    Crouching = [new(Holds.LowWithGun, new Blend("Turn", "Forward")
                    {
                        { 0, 0, still }, { 0, .5f, stalk }, { -1, 0, Armed(Clips.CrouchTurnLeft) }, { 1, 0, Armed(Clips.CrouchTurnRight) }
                    })]
                }];
            crouchedStrafe = new Blend("Crouch ID")
            {
                { 0, crouchedStrafe },
                {
                    Holds.LowWithGun, new Blend("Horizontal Strafe", "Vertical Strafe")
                    {
                        { 0, 0, still }, { 0, 1, stalk }, { 0, -1, Armed(Clips.CrouchWalkBack) }, { 1, 0, Armed(Clips.CrouchStrafeRight) },
                        { -1, 0, Armed(Clips.CrouchStrafeLeft) },
                    }
                },
            };
        }

        // Steered like a tank, under a camera that stands still: the stick turns, and backwards is backwards.
        Blend tank = new("Horizontal", "Vertical")
        {
            { 0, 0, idle }, { -1, 0, Turn(-1) }, { 1, 0, Turn(1) }, { 0, -1, back }, { 0, .5f, walk }, { 0, 1, chase }, { 0, 2, sprint }
        };
        Blend crouchedTank = new("Horizontal", "Vertical")
        {
            { 0, 0, low }, { -1, 0, Clips.CrouchTurnLeft }, { 1, 0, Clips.CrouchTurnRight }, { 0, -1, Clips.CrouchWalkBack }, { 0, .5f, sneak }
        };
        Motion Steered(Blend usual, Blend tank) => human ? new Blend("Player Mode ID") { { 0, usual }, { 1, tank }, { 2, usual } } : usual;

        // "Air ID" is -1 in an ordinary jump or fall, for which "Jump" is the speed upwards.
        Blend leap = new("JumpLeg") { { -.05f, Clips.LeapDown }, { .05f, Clips.LeapDownRight } }, jumps = new("Forward")
        {
            { .2f, new Blend("Jump") { { -12, Clips.Fall }, { -3.5f, Clips.JumpDown }, { .5f, Clips.JumpTop }, { 3.5f, Clips.JumpUp } } },
            { .7f, new Blend("Jump") { { -12, Clips.Fall }, { -3.5f, leap }, { 1, Clips.JumpRise } } },
        };
        Blend air = new Blend("Air ID")
        {
            { -1, human ? jumps : new Blend("Jump") { { -5, Clips.Fall }, { 2, Clips.JumpRise } } },
            { 0, new Blend("Input Amount") { { 0, Clips.TreadWater }, { 1, Clips.Swim } } },
            { 1, Clips.Hang }, { 2, Clips.Hover }, { 3, new Blend("Air Speed") { { 1, Clips.FreeFall }, { 2, Clips.HeadFirst } } },
            { 4, new Blend("Input Amount") { { 0, Clips.Hover }, { 1, Clips.Fly } } },
        }.With(more, m => m.InAir);

        Transition over = new("Grounded", .25f, "!Action Active");
        Transition fall = new("Airborne", .16f, "!OnGround"), duck = new("Crouched", .34f, "Crouch") { InStep = true };
        Holding[] holds = [.. Holds.All, .. more.SelectMany(m => m.Holds)];
        Transition[] fromGround = [fall, .. more.SelectMany(m => m.FromGround)], stops = !human ? [] :
            [
                new("Stopping", .08f, "Forward > 1.3", "!Movement Input Active", "!Strafe Mode Active") { StartAt = .1f },
                new("Stopping", .08f, "Movement Speed > 2.5", "Vertical Strafe > 0.5", "!Movement Input Active", "Strafe Mode Active") { StartAt = .1f },
            ];
        StateMachine machine = new()
        {
            Parameters =
            {
                // written by the character controller
                "Forward", "Turn", "Horizontal", "Vertical", "Horizontal Strafe", "Vertical Strafe", { "OnGround", 1 }, "Crouch", "Moving", "Jump", "JumpLeg",
                "Strafe Mode Active", "Movement Input Active", "Movement Relative To Camera", "Movement ID", "Player Mode ID", { "Movement Speed", 1 },
                "Last Time Input Pressed",
                "Carrying Weapon", "Aiming Mode Active", "Player Status ID", "Idle ID", "Strafe ID", "Crouch ID", "Air ID", { "Air Speed", 1 },
                "Quick Turn Direction ID", "Shield Active", "Input Amount", "Use Strafe Landing", "Weapon ID", "Right Arm ID", "Left Arm ID",
                "Time On Air", "FBA Active",

                // written by what the character does
                "Action Active", "Action Active Upper Body", "Action ID", "Horizontal Action", "Vertical Action", "Raw Horizontal Action",
                "Raw Vertical Action", "Last Horizontal Direction", "Last Vertical Direction", "Disable Has Exit Time State", "External Behavior Active",
                "Attack ID", "Right Hand Grabbing ID", "Left Hand Grabbing ID", "Dead", IKSystem.LowHands, IKSystem.Burden,
            },
            Triggers = { "Quick Turn Right Direction", "Quick Turn Left Direction", "Get Up From Belly", "Get Up From Back" },
            Layers =
            [
                new("Base")
                {
                    FromAny =
                    [
                        new("Dead", .12f, "Dead"),
                        new("Getting Up From Belly", 0, "Get Up From Belly"),
                        new("Getting Up From Back", 0, "Get Up From Back"),
                        new("Climbing", .2f, "External Behavior Active", "Action ID = 8632946"),
                        new("Sitting", .3f, "Action ID = 666778"),
                        .. more.SelectMany(m => m.FromAny),
                    ],
                    States =
                    [
                        new("Grounded", Variants("Player Status ID", Steered(free, tank), m => m.Going))
                        {
                            // or a monster would stand to attention at every corner that it runs round
                            Softness = human ? 0 : .16f,
                            Next =
                            [
                                .. fromGround, duck, .. stops, new("Strafing", .2f, "Strafe Mode Active") { InStep = true },
                                new("Quick Turn Right", .08f, "Quick Turn Right Direction"), new("Quick Turn Left", .08f, "Quick Turn Left Direction"),
                            ],
                        },
                        new("Strafing", Variants("Strafe ID", strafe, m => m.Strafing))
                        {
                            Next = [.. fromGround, duck, .. stops, new("Grounded", .2f, "!Strafe Mode Active") { InStep = true }]
                        },
                        new("Crouched", Variants("Crouch ID", Steered(crouched, crouchedTank), m => m.Crouching))
                        {
                            Next = [.. fromGround, new("Crouched Strafing", .2f, "Strafe Mode Active") { InStep = true },
                                new("Grounded", .25f, "!Crouch") { InStep = true }]
                        },
                        new("Crouched Strafing", crouchedStrafe)
                        {
                            Next = [.. fromGround, new("Crouched", .2f, "!Strafe Mode Active") { InStep = true },
                                new("Strafing", .25f, "!Crouch") { InStep = true }]
                        },

                        new("Airborne", air)
                        {
                            Softness = .09f,
                            Next =
                            [
                                new("Landing Hard", .05f, "OnGround", "Jump < -11"),
                                new("Landing", .07f, "OnGround", "Jump < -6.5", "Forward < 0.3"),
                                new("Grounded", .14f, "OnGround"),
                            ],
                        },
                        new("Landing", Clips.Land) { Next = [fall, new("Grounded", .2f, "Forward > 0.3"), new("Grounded", .15f) { After = .8f }] },
                        new("Landing Hard", Clips.LandHard) { Next = [fall, new("Grounded", .25f) { After = .8f }] },
                        new("Quick Turn Right", Clips.TurnBackRight) { Speed = 1.15f, Next = [fall, new("Grounded", .12f) { After = .85f }] },
                        new("Quick Turn Left", Clips.TurnBackLeft) { Speed = 1.15f, Next = [fall, new("Grounded", .12f) { After = .85f }] },
                        new("Stopping", Clips.Stop)
                        {
                            Speed = 1.25f, Hooks = [new RunsOut()],
                            Next =
                            [
                                .. fromGround, duck, new("Strafing", .1f, "Movement Input Active", "Strafe Mode Active"),
                                new("Grounded", .1f, "Movement Input Active"),
                                new("Strafing", .12f, "Strafe Mode Active") { After = .85f }, new("Grounded", .12f) { After = .85f },
                            ]
                        },
                        new("Gathering", Clips.Gather) { Next = [new("Airborne", .08f, "!OnGround"), new("Grounded", .15f) { After = 2 }] },

                        new("Dead", Clips.DieForward) { Next = [new("Grounded", .3f, "!Dead")] },
                        new("Getting Up From Belly", Clips.GetUpFromBelly) { Speed = 1.9f, Next = [new("Grounded", .2f) { After = .95f }] },
                        new("Getting Up From Back", Clips.GetUpFromBack) { Speed = 1.9f, Next = [new("Grounded", .2f) { After = .95f }] },

                        // "Horizontal Action" is how fast a ladder or rope is climbed, below 0 downwards
                        new("Climbing", Clips.Climb) { SpeedBy = "Horizontal Action", Next = [new("Grounded", .2f, "!External Behavior Active")] },
                        new("Free Climb", Clips.Climb) { SpeedBy = "Input Amount", Next = [new("Grounded", .2f, "!External Behavior Active")] },
                        new("Sitting", Clips.Sit) { Next = [new("Grounded", .3f, "Action ID != 666778")] },

                        // played by name
                        new("Idle", who.Stand),
                        new("Walk", walk),
                        new("Run", chase),
                        new("Greet", who.Greet) { Next = [over, new("Grounded", .25f) { After = .92f }] },
                        .. who.Kills.Select(kill => new State(kill.State, who.Beast == null ? kill.Clip(who.Rhythm) : who.Attack) { Next = [over] }),
                        new("Kneel", who.Kneels ?? Clips.Kneel) { Next = [over, new("Grounded", .45f, "Forward > 0.3")] },
                        new("Ram", who.Rams) { Next = [over, new("Grounded", .12f) { After = .95f }] },
                        new("Stagger", Clips.HitFront) { Next = [over, new("Grounded", .2f) { After = .7f }] },
                        new("Stagger Forward", Clips.HitBack) { Next = [over, new("Grounded", .2f) { After = .7f }] },
                        .. more.SelectMany(m => m.States),
                    ],
                },
                bending,
                Holds.Layer("Arms", BodyParts.Arms, holds), Holds.Layer("Right Arm", Holding.Right, holds), Holds.Layer("Left Arm", Holding.Left, holds),
                Held("Right Hand", BodyParts.RightFingers, Clips.Grip, "Right Hand Grabbing ID"),
                Held("Left Hand", BodyParts.LeftFingers, Clips.Grip, "Left Hand Grabbing ID"),
                // on the way, whatever the legs do
                new("Meanwhile")
                {
                    Parts = BodyParts.UpperBody,
                    States =
                    [
                        new("Nothing"),
                        new("Flinch", Clips.HitFront) { Next = [new("Nothing", .2f) { After = .65f }] },
                        new("Flinch Forward", Clips.HitBack) { Next = [new("Nothing", .2f) { After = .65f }] },
                        new("Strike", who.Attack) { Next = [new("Nothing", .2f) { After = .85f }] },
                        new("Peer", who.LooksIn) { Next = [new("Nothing", .2f, "Forward > 0.3"), new("Nothing", .3f) { After = .9f }] },
                        .. more.SelectMany(m => m.Meanwhile),
                    ],
                },
                new(Landing.Layer)
                {
                    Weight = 0, Adds = true, States = [new("Even"), new("Giving Way", Clips.GiveWay) { Next = [new("Even", 0) { After = 1 }] }]
                },
                new("Dialogue") { Weight = 0, Parts = BodyParts.UpperBody, States = [new("Talking", Clips.Talk)] },
                new("Death") { Weight = 0, States = [new("Lying", Clips.LyingOnBack)] },
                .. more.SelectMany(m => m.Layers),
            ],
        };
        foreach (string name in more.SelectMany(m => m.Parameters)) machine.Parameters.Add(name);
        foreach (string name in more.SelectMany(m => m.Triggers)) machine.Triggers.Add(name);
        return machine;

        Motion Variants(string parameter, Motion usual, Func<Moves, Variant[]> added) =>
            more.Any(m => added(m).Length > 0) ? new Blend(parameter) { { 0, usual } }.With(more, added) : usual;
    }

    /// <summary>The movement carries the body though nobody asks for it any more.</summary>
    sealed class RunsOut : StateHook
    {
        public override void OnEnter(Animator animator, int layer) => Set(animator, true);
        public override void OnExit(Animator animator, int layer) => Set(animator, false);

        static void Set(Animator animator, bool state)
        {
            if (animator.Get<playerController>() is { } who) who.runsOut = state;
        }
    }

    static Blend With(this Blend blend, Moves[] more, Func<Moves, Variant[]> added)
    {
        foreach (var (id, motion) in more.SelectMany(added)) blend.Add(id, motion);
        return blend;
    }

    /// <summary>The body bends for what its hands reach for, and against what they carry, whatever the legs do.</summary>
    static readonly AnimationLayer bending = new("Bending")
    {
        Adds = true, Parts = BodyParts.All & ~BodyParts.Arms,
        States =
        [
            new("Upright") { Next = [new("Bent", 0, IKSystem.LowHands + " > 0"), new("Bent", 0, IKSystem.Burden + " > 0")] },
            new("Bent", new Blend(IKSystem.LowHands, IKSystem.Burden)
            {
                { 0, 0, Clips.UprightWithLoad }, { .5f, 0, Clips.BentOverTable }, { 1, 0, Clips.DownToGround }, { 0, 1, Clips.LeansBack }
            }) { Next = [new("Upright", 0, IKSystem.LowHands + " = 0", IKSystem.Burden + " = 0")] },
        ],
    };

    /// <summary>A part of the body that holds something while a parameter isn't 0.</summary>
    static AnimationLayer Held(string name, BodyParts parts, Clip holding, string parameter) => new(name)
    {
        Parts = parts,
        States =
        [
            new("Free") { Next = [new("Closed", .2f, parameter + " > 1"), new("Holding", .2f, parameter)] },
            new("Holding", holding) { Next = [new("Free", .25f, "!" + parameter), new("Closed", .2f, parameter + " > 1")] },
            // round something thin
            new("Closed", Clips.Fist) { Next = [new("Free", .25f, "!" + parameter)] },
        ],
    };
}
