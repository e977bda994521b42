using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>A sudden step to any side, out of the way of something; in flight a burst.</summary>
sealed class Dashing : Capability
{
    public const int OnGround = 0, InFlight = 1;
    public const string Step = "On his feet";

    public override string Name => "Dashing";
    public override bool IsEverywhere => true;

    public override KeyAction[] Keys =>
    [
        new("Dash", KeyCode.LeftControl, joystickButtons.RightTrigger)
        {
            During = While.OnGround | While.AnyHands & ~While.Blade, OnPad = While.WithBumper | While.AnyHands & ~(While.Blade | While.Gun),
            Pressed = c => new() { c.SceneObject.Get<dashSystem>().inputActivateDashState }
        },
        new("Burst ahead in flight", KeyCode.LeftAlt, joystickButtons.LeftStickClick)
        {
            During = While.Soaring, Pressed = c => new() { c.SceneObject.Get<dashSystem>().inputActivateDashState }
        },
    ];

    static readonly Clip[] clips = [Clips.DashAhead, Clips.DashBack, Clips.DashLeft, Clips.DashRight];

    static readonly Transition[] onwards = [new("Grounded", .14f, "OnGround") { After = .86f }, new("Airborne", .2f) { After = 1 }];

    public override Moves Moves(Creature who) => new()
    {
        States = [.. clips.Select(clip => new State(clip.Name, clip) { Next = onwards })]
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        Rush rush = new();
        character.SceneObject.Add(rush);
        character.SceneObject.Add(new SceneObject("Rush") { Position = new(0, 1, 0), Parts = [rush.heard] });
        character.SceneObject.Add(new dashSystem
        {
            useDashOnThirdPerson = true, useDashCoolDown = true, dashCoolDownTime = .6f, maxTimeBetweenInputPress = .22f,
            dashInfoList =
            [
                new()
                {
                    Name = Step, dashID = OnGround, dashDurationOnThirdPerson = Rush.Lasts, useStamina = true, amountOfStaminaToUse = 14,
                        refillStaminaWaitTime = 1.2f, checkDiagonalInputInStrafeState = false,
                    eventOnDashOnThirdPerson = new() { rush.Turn }, eventOnDashOnThirdPersonForward = new() { { rush.Step, Clips.DashAhead.Name } },
                    eventOnDashOnThirdPersonBackward = new() { { rush.Step, Clips.DashBack.Name } },
                    eventOnDashOnThirdPersonLeft = new() { { rush.Step, Clips.DashLeft.Name } },
                    eventOnDashOnThirdPersonRight = new() { { rush.Step, Clips.DashRight.Name } },
                },
                new()
                {
                    Name = "In flight", dashID = InFlight, dashDurationOnThirdPerson = Rush.Lasts, useDoubleTapToDashOnThirdPersonEnabled = true,
                    useGeneralEventOnDashOnThirdPerson = true, generalEventOnDashOnThirdPerson = new() { rush.Burst },
                },
            ],
        });
    }
}

/// <summary>What carries somebody who dashes.</summary>
public class Rush : Behaviour
{
    /// <summary>Seconds, and metres a second on the ground at first, at its end, and what a flight gains.</summary>
    public const float Lasts = .3f;
    const float First = 11, Last = 4, Gains = 17;
    /// <summary>Degrees by which he turns in a second on the way.</summary>
    const float Turns = 1400;

    public readonly SoundSource heard = new() { Sound = Blows.Swing("Body", 420, .42f), NearDistance = 2, FarDistance = 20 };

    playerController who;
    Vector3 way;
    float since = float.PositiveInfinity, before;
    bool turns;

    protected override void OnStart() => who = Get<playerController>();

    /// <summary>To where he is led, with his face ahead.</summary>
    public void Turn()
    {
        Step(Clips.DashAhead.Name);
        turns = true;
    }

    /// <summary>Without turning round.</summary>
    public void Step(string movement)
    {
        way = Wanted(level: true);
        (since, turns) = (0, false);
        // whoever runs comes out of it as fast as he went in
        before = MathF.Max(0, Vector3.Dot(who.animator.Velocity, way));
        who.playerCrossFadeInFixedTime(movement);
        Tell();
        if (who.playerOnGround) Sprays.Dust.Throw(7, Transform.Position + Vector3.Up * .06f, Quaternion.Look(Vector3.Up * .5f - way));
    }

    public void Burst()
    {
        who.externalForce(Wanted(level: false) * Gains);
        Tell();
    }

    void Tell()
    {
        heard.Play();
        if (!who.usedByAI) who.getPlayerCameraManager()?.setMainCameraFovStartAndEnd(76, who.getPlayerCameraManager().getOriginalCameraFov(), 7);
    }

    Vector3 Wanted(bool level)
    {
        var steered = Get<dashSystem>().dashMovementDirection;
        // who isn't led anywhere goes where he looks
        bool isLed = steered != Vector2.UnitY || who.rawAxisValues != default;
        var view = who.usedByAI || level && !isLed ? Transform : level ? who.playerCameraTransform : who.mainCameraTransform;
        var wanted = view.Forward * steered.Y + view.Right * steered.X;
        return (level ? wanted.OnPlane(Transform.Up) : wanted).Normalized;
    }

    protected override void OnFrame()
    {
        if (since > Lasts) return;

        since += Time.FrameTime;
        if (!who.IsOnHisFeet || !who.canRagdollMove || who.IsHeld)
        {
            since = float.PositiveInfinity;
            return;
        }
        float speed = Maths.Lerp(MathF.Max(First, before * 2.2f), MathF.Max(Last, before), since / Lasts);
        who.momentum = way * MathF.Max(0, speed - Vector3.Dot(who.animator.Velocity, way));
        if (turns) Transform.Rotation = Quaternion.RotateTowards(Transform.Rotation, Quaternion.Look(way, Transform.Up), Turns * Time.FrameTime);
    }
}
