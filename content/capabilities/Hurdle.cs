namespace HollowHunt;

/// <summary>A low wall: whoever runs at it is over it before he has thought about it.</summary>
public class Hurdle : Behaviour
{
    /// <summary>What <see cref="characterActionSystemChecker"/> knows it by.</summary>
    public const string Vault = "Vault";

    /// <summary>Metres a second from which on he goes over, and from where he leaves the ground to where he is back on it.</summary>
    const float Fast = 2.6f, Far = 2.5f;

    const float High = .86f, Thick = .3f;

    static readonly Material
        stone = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .44f, .37f), SecondColor = new(.36f, .32f, .28f), Size = 1.2f, Wear = .6f },
        top = new() { Surface = SurfaceKind.Planks, Color = new(.6f, .2f, .12f), Wear = .4f };

    public actionSystem over;
    public Transform landing;

    /// <summary>Can be taken from both sides.</summary>
    internal static void Put(Site at, float wide)
    {
        at.Block(stone, new(0, High / 2, 0), new(wide, High, Thick)).Box(top, new(0, High + .02f, 0), new(wide + .06f, .05f, Thick + .08f));
        SceneObject landing = new("Landing");
        at.Put(landing);
        actionSystem over = new()
        {
            ignorePlayerList = true, actionsCanBeUsedOnFirstPerson = true, actionInfoList =
            [
                new()
                {
                    Name = Vault, useActionName = true, actionName = Vault, animationDuration = Clips.Vault.Length,
                    actionDurationOnFirstPerson = Clips.Vault.Length,
                    // it waits for somebody who plays it
                    useInteractionButtonToActivateAnimation = true, ignoreAnimationTransitionCheck = true, resumePlayerAfterAction = true,
                    removeActionOnEnd = true, disablePlayerGravity = true, disablePlayerCollider = true, forceRootMotionDuringAction = false,
                    setNoFrictionOnCollider = false, pausePlayerCameraMouseWheel = false, pausePlayerCameraViewChange = false,
                    useMovingPlayerToPositionTarget = true, matchTargetTransform = landing.Transform,
                    // it comes there in a curve, most of which is short
                    movingPlayerToPositionTargetSpeed = Far / 3.4f,
                },
            ],
        };
        at.Put(new("Hurdle")
        {
            Position = new(0, .9f, 0), Parts = [new BoxCollider { IsTrigger = true, Size = new(wide, 1.6f, 2.3f) },
                over, new Hurdle { over = over, landing = landing.Transform }],
        });
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (other.SceneObject.Get<playerController>() is not { usedByAI: false, playerOnGround: true, actionActive: false, crouching: false } who) return;

        var way = Transform.Forward * -MathF.Sign(Transform.ToLocalPoint(who.Transform.Position).Z);
        if (Vector3.Dot(who.mainRigidbody.Velocity, way) < Fast || Vector3.Angle(who.Transform.Forward, way) > 50) return;

        landing.Position = who.Transform.Position + way * Far;
        over.setPlayerActionActive(who.SceneObject);
    }
}
